import { addFileKind } from '../load/kinds';
import { type LoadOptions, loader } from '../load/loader';
import type { LayoutFile, LayoutNode } from './schema';

/** Enough for a hiccup of the network. More would keep a player waiting who has pressed a button. */
const TRIES = 3;

/** Animated things (".sk", ".ani") are layouts like any other. */
addFileKind<LayoutFile>('layout', ['sk', 'ani'], { open: (response) => response.json() });

/** "UIPanel/Hello", "UIPanel/Hello.scene" and "UIPanel/Hello.json" are the same file. */
export function layoutPath(path: string): string {
  return /\.(sk|ani|json)$/.test(path) ? path : `${path.replace(/\.scene$/, '')}.json`;
}

/** A layout that has been loaded before. */
export function layoutFile(path: string): LayoutFile | null {
  return loader.get<LayoutFile>(layoutPath(path));
}

interface LayoutOptions extends LoadOptions {
  /** Returns null as well when a picture or an embedded layout is missing. */
  complete?: boolean;
}

/**
 * Loads a layout and all it shows: embedded layouts, animations and pictures. So it appears in one piece.
 * null if the layout itself is missing; a missing picture leaves a gap and a log line, unless the layout must be `complete`.
 */
export async function loadLayout(
  path: string,
  { tries = TRIES, complete = false }: LayoutOptions = {},
): Promise<LayoutFile | null> {
  const file = await loader.load<LayoutFile>(layoutPath(path), { tries });
  if (!file) return null;
  const pictures = new Set<string>();
  const layouts = new Set<string>();
  collect(file, pictures, layouts);
  for (const skin of laterSkins(file)) if (skin) pictures.add(String(skin));
  layouts.delete(path);
  const parts = await Promise.all([
    loader.load([...pictures], { tries }),
    ...[...layouts].map((layout) => loadLayout(layout, { tries, complete })),
  ]);
  return complete && parts.flat().includes(null) ? null : file;
}

/** What animations and pages put on. */
function* laterSkins({ animations = {}, pages = {} }: LayoutFile): Generator<unknown> {
  for (const { tracks } of Object.values(animations))
    for (const { property, keys } of tracks) if (property === 'skin') yield* keys.map(({ value }) => value);
  for (const { sets } of Object.values(pages))
    for (const { property, values } of sets) if (property === 'skin') yield* values;
}

function collect(node: LayoutNode, pictures: Set<string>, layouts: Set<string>): void {
  const { skin, selectedSkin, bar, knob, src, source } = node.props ?? {};
  for (const picture of [skin, selectedSkin, bar, knob])
    if (typeof picture === 'string' && picture) pictures.add(picture);
  if (node.kind === 'Embed' && src) layouts.add(src);
  if (node.kind === 'Player' && typeof source === 'string' && source) layouts.add(source);
  for (const child of node.children ?? []) collect(child, pictures, layouts);
}
