import type { ComponentData, NodeExtras } from '#engine/scene/schema';
import { unpack } from './unpack';

/** What a game looks up on a node. */
export interface Need {
  clips?: string[];
  /** Components that must be on the node itself. */
  has?: ComponentData['type'][];
  /** How many children, at least. */
  children?: number;
}

/**
 * What a game's code asks of its 3D files, so that a renamed node fails the build and not the player. Kept in
 * `games/<game>/content/needs.ts`: by file, then by node. "Scene/Platform/Box" is a Box somewhere below a Platform
 * somewhere below a Scene.
 */
export type Needs = Record<string, Record<string, Need>>;

interface FileJson {
  nodes?: { name?: string; children?: number[]; extras?: NodeExtras }[];
  scenes: { nodes?: number[] }[];
}

/** One line for everything that is missing in a glTF binary. */
export function missingIn(file: Uint8Array, needs: Needs[string]): string[] {
  const { nodes = [], scenes } = readJson(file);
  const below = (places: number[]): number[] => places.flatMap((i) => [i, ...below(nodes[i].children ?? [])]);
  const everything = below(scenes[0].nodes ?? []);
  const find = (path: string[]): number[] =>
    path.reduce<number[] | null>((tops, name) => {
      const among = tops ? tops.flatMap((top) => below(nodes[top].children ?? [])) : everything;
      return among.filter((i) => nodes[i].name === name);
    }, null) ?? [];

  return Object.entries(needs).flatMap(([path, need]) => {
    const found = find(path.split('/'));
    if (!found.length) return [`no node ${path}`];
    return found.flatMap((i) => lacking(nodes[i], need).map((what) => `${path} has no ${what}`));
  });
}

function lacking(
  node: { children?: number[]; extras?: NodeExtras },
  { clips = [], has = [], children = 0 }: Need,
) {
  const { components = [] } = node.extras ?? {};
  const known = components.flatMap((one) =>
    one.type === 'animator' ? one.clips.map(({ name }) => name) : [],
  );
  return [
    ...clips.filter((name) => !known.includes(name)).map((name) => `clip "${name}"`),
    ...has.filter((type) => !components.some((one) => one.type === type)),
    ...((node.children?.length ?? 0) < children ? [`${children} children`] : []),
  ];
}

/** The first chunk of a glTF binary; its length stands in front of it. */
export function readJson(packed: Uint8Array): FileJson {
  const file = unpack(packed);
  const length = new DataView(file.buffer, file.byteOffset).getUint32(12, true);
  return JSON.parse(new TextDecoder().decode(file.subarray(20, 20 + length)));
}
