import { existsSync } from 'node:fs';
import { readFile } from 'node:fs/promises';
import { join } from 'node:path';
import type { LayoutFile, PackageFile } from '#engine/layout/schema';
import { nodesOf } from '../../content/layout/proofread';
import { readJson } from '../../content/model/needs';
import type { GameFolder } from '../games';
import { filesIn, isLayout } from './checkContent';

/** `okBtn!: Button;`, `declare shopBtn: Node;` */
const FIELD = /^ {2}(?:declare (?:readonly )?(\w+)[!?]?|(?:readonly )?(\w+)!):/gm;
/** `child('open')`, `find(`Item0${skin}`)`, `at('Level/Spawn')` */
const LOOK_UP = /\.(?:child|find|at)\((['"`])([^'"`]+)\1\)/g;

/**
 * Compares layouts with the code that uses them. Each field that a screen's class declares must be a node or a timeline of its
 * layout, and each name that code looks up must be the name of a 2D or 3D node. Returns one line for each that is missing.
 */
export async function checkLayouts(root: string, game: GameFolder): Promise<string[]> {
  const folder = join(root, game.folder);
  const source = `games/${game.source}`;
  const files = await filesIn(folder);
  const layouts = await layoutsIn(folder, files);
  const names = new Set(
    layouts.flatMap(([, layout]) => nodesOf(layout).flatMap(({ props }) => props?.name || [])),
  );
  for (const path of files.filter((file) => /\.l[sh]$/.test(file)))
    for (const { name } of readJson(await readFile(join(folder, path))).nodes ?? [])
      if (name) names.add(name);

  const missing: string[] = [];
  for (const [path, layout] of layouts) {
    const code = join(source, `${layout.props?.runtime}.ts`);
    if (!existsSync(code)) continue;
    for (const field of emptyFields(layout, await readFile(code, 'utf8')))
      missing.push(`${path} has no "${field}", which ${code} declares`);
  }
  for (const path of await filesIn(source)) {
    if (!/^(?!content\/).*(?<!\.test)\.ts$/.test(path)) continue;
    const code = join(source, path);
    for (const name of unknownNames(await readFile(code, 'utf8'), names))
      missing.push(`no node is called "${name}", which ${code} looks up`);
  }
  return missing;
}

/** Fields that a screen's class declares, and its layout doesn't fill. */
function emptyFields(layout: LayoutFile, code: string): string[] {
  const filled = [
    ...nodesOf(layout).flatMap(({ props }) => props?.var ?? []),
    ...Object.keys(layout.animations ?? {}),
  ];
  const declared = [...code.matchAll(FIELD)].map(([, one, other]) => one ?? other);
  return declared.filter((field) => !filled.includes(field));
}

function unknownNames(code: string, names: Set<string>): string[] {
  const lookedUp = [...code.matchAll(LOOK_UP)].flatMap(([, , path]) => path.split('/'));
  return lookedUp.filter((name) => !isKnown(name, names));
}

/** Single layouts and those of packages, by their path. */
async function layoutsIn(folder: string, files: string[]): Promise<[path: string, layout: LayoutFile][]> {
  const found: [string, LayoutFile][] = [];
  for (const path of files.filter(isLayout)) {
    const file: LayoutFile | PackageFile = JSON.parse(await readFile(join(folder, path), 'utf8'));
    if ('layouts' in file)
      for (const [name, layout] of Object.entries(file.layouts)) found.push([`${path}: ${name}`, layout]);
    else found.push([path, file]);
  }
  return found;
}

/** Where code fills something in ("blood${number}"), anything may stand. */
function isKnown(name: string, names: Set<string>): boolean {
  if (!name.includes('${')) return names.has(name);
  const pattern = name.split(/\$\{[^}]*\}/).map((text) => text.replace(/[^\w ]/g, '\\$&'));
  return [...names].some((known) => new RegExp(`^${pattern.join('.+')}$`).test(known));
}
