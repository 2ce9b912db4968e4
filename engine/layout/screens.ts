import { guarded } from '../events/report';
import { stage } from '../stage/stage';
import { buildLayout } from './build';
import { layoutPath, loadLayout } from './files';
import { Screen } from './Screen';
import type { LayoutFile } from './schema';

export interface OpenOptions {
  /** Closes all other screens, once this one is there. */
  closeOthers?: boolean;
  /** Handed to the screen's `onOpened`. */
  param?: unknown;
  /** How often to try for its files; `Infinity` for a screen without which the game can't go on. Default 3. */
  tries?: number;
  /** Asked once its files are there: the player may have gone on meanwhile. */
  isWanted?: () => boolean;
}

/** Those on the stage, the lowest first. */
export function openScreens(): Screen[] {
  return stage.children.filter((node): node is Screen => node instanceof Screen);
}

/**
 * Lays a screen over the others. One that is open already stays as it is. null = it or one of its pictures could not be
 * loaded, or it isn't wanted any more.
 */
export async function openScreen(path: string, options: OpenOptions = {}): Promise<Screen | null> {
  const { tries, isWanted = () => true } = options;
  // Without its pictures it would have invisible buttons.
  const file = await loadLayout(path, { tries, complete: true });
  if (!file || !isWanted()) return null;
  return (
    openScreens().find((screen) => layoutPath(screen.path) === layoutPath(path)) ?? show(path, file, options)
  );
}

function show(path: string, file: LayoutFile, { closeOthers, param }: OpenOptions): Screen {
  const built = buildLayout(file);
  const screen = built instanceof Screen ? built : new Screen();
  if (screen !== built) {
    console.error(`${path} is not a screen: its root's class must be one`);
    screen.add(built);
  }
  screen.path = path;
  // Phones are taller than the design.
  Object.assign(screen, { left: 0, right: 0, top: 0, bottom: 0 });
  const others = closeOthers ? openScreens().filter(({ staysOpen }) => !staysOpen) : [];
  stage.add(screen);
  for (const other of others) other.close();
  if (!screen.destroyed) guarded(() => screen.onOpened(param));
  return screen;
}

export function closeScreen(screen: string | Screen): void {
  if (typeof screen !== 'string') screen.close();
  else for (const one of openScreens()) if (layoutPath(one.path) === layoutPath(screen)) one.close();
}
