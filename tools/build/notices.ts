import { readdir, readFile } from 'node:fs/promises';
import { join } from 'node:path';

export const NOTICES_FILE = 'THIRD-PARTY-NOTICES.txt';

/** three carries copies of these in its add-ons, and the model loader uses them. */
const INSIDE_THREE = ['fflate', 'meshoptimizer'];
/** Fonts are development packages, but their letters ship inside images. */
const FONT = /^@expo-google-fonts\//;
/** Packages with nothing but type declarations. */
const TYPES = /^@types\/|\/types$/;

interface Manifest {
  version: string;
  license: string;
  dependencies?: Record<string, string>;
  devDependencies?: Record<string, string>;
}

const manifestIn = async (folder: string): Promise<Manifest> =>
  JSON.parse(await readFile(join(folder, 'package.json'), 'utf8'));

/** Returns the licence texts of all libraries and fonts that can be in the web root. */
export async function thirdPartyNotices(): Promise<string> {
  const { dependencies = {}, devDependencies = {} } = await manifestIn('.');
  const fonts = Object.keys(devDependencies).filter((name) => FONT.test(name));
  const names = new Set([...Object.keys(dependencies), ...INSIDE_THREE, ...fonts]);
  const notices = ['This app contains the following third-party libraries and fonts, or parts of them.'];
  // The set grows while it is walked: dependencies of dependencies are added at its end.
  for (const name of names) {
    if (TYPES.test(name)) continue;
    const folder = join('node_modules', name);
    const manifest = await manifestIn(folder);
    for (const inner of Object.keys(manifest.dependencies ?? {})) names.add(inner);
    const files = (await readdir(folder)).filter((file) => /^(licen[cs]e|notice)/i.test(file));
    if (!files.length) throw new Error(`${name} has no licence file`);
    const texts = await Promise.all(files.map((file) => readFile(join(folder, file), 'utf8')));
    notices.push([`${name} ${manifest.version} (${manifest.license})`, ...texts].join('\n\n').trim());
  }
  return `${notices.join(`\n\n${'='.repeat(80)}\n\n`)}\n`;
}
