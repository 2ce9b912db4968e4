import { guarded } from '../events/report';
import { stage } from '../stage/stage';
import { buildLayout } from './build';
import { layoutPath, loadLayout } from './files';
import { Screen } from './Screen';

export interface OpenOptions {
  /** Closes all other screens, once this one is there. */
  closeOthers?: boolean;
  /** Handed to the screen's `onOpened`. */
  param?: unknown;
  /** How often to try for its files; `Infinity` for a screen without which the game can't go on. Default 3. */
  tries?: number;
}

const opening = new Map<string, Promise<Screen | null>>();

/** Those on the stage, the lowest first. */
export function openScreens(): Screen[] {
  return stage.children.filter((node): node is Screen => node instanceof Screen);
}

/** Lays a screen over the others. One that is open already stays as it is. null = it or one of its pictures could not be loaded. */
export async function openScreen(path: string, options: OpenOptions = {}): Promise<Screen | null> {
  const key = layoutPath(path);
  const present = openScreens().find((screen) => layoutPath(screen.path) === key);
  if (present) return present;
  const underWay = opening.get(key) ?? open(path, options);
  opening.set(key, underWay);
  try {
    return await underWay;
  } finally {
    opening.delete(key);
  }
}

async function open(path: string, { closeOthers, param, tries }: OpenOptions): Promise<Screen | null> {
  // Without its pictures it would have invisible buttons.
  const file = await loadLayout(path, { tries, complete: true });
  if (!file) return null;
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
