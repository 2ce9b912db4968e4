import { createHash, randomUUID } from 'node:crypto';
import { cpSync, existsSync, readFileSync } from 'node:fs';
import { mkdir, readdir, rename, rm, writeFile } from 'node:fs/promises';
import { availableParallelism } from 'node:os';
import { basename, join } from 'node:path';
import { build } from 'esbuild';
import { UsageError } from '../arguments';
import { gamesIn, WEB_ROOT } from '../games';
import { writeAtlasMap } from './atlasMap';
import { writePrefabLists } from './prefabLists';
import { runMake } from './runMake';

/** Holds what was made, by what it was made from. */
export const CACHE = '.cache/content';

interface Job {
  source: string;
  /** Folders of the web root that get the files. */
  folders: string[];
}

/** Runs every make file whose sources changed and lays all made files into the web root. */
export async function makeContent(
  wanted: { games?: string[]; only?: string; root?: string } = {},
): Promise<void> {
  const { root = WEB_ROOT } = wanted;
  const jobs = (await findJobs(wanted.games)).filter(
    (job) => !wanted.only || job.source.includes(wanted.only),
  );
  if (wanted.only && !jobs.length) throw new UsageError(`No make file's path contains "${wanted.only}"`);
  const started = Date.now();
  let made = 0;
  const failed: string[] = [];
  const foldersMade = new Map<string, string[]>();
  const next = async (): Promise<void> => {
    for (let job = jobs.shift(); job; job = jobs.shift()) {
      try {
        const { folder, fresh } = await madeFiles(job.source);
        if (fresh) made++;
        for (const target of job.folders) {
          // In one go: two copies side by side would trip over a folder that both want to make.
          cpSync(folder, join(root, target), { recursive: true });
          foldersMade.set(target, [...(foldersMade.get(target) ?? []), folder]);
        }
      } catch (error) {
        failed.push(`${job.source}: ${(error as Error).message}`);
      }
    }
  };
  const total = jobs.length;
  // One core is left to whoever else works on this machine.
  await Promise.all(Array.from({ length: Math.max(1, availableParallelism() - 1) }, next));
  for (const [target, made] of foldersMade) {
    await writeAtlasMap(join(root, target), made, wanted.only !== undefined);
    await writePrefabLists(join(root, target));
  }
  if (failed.length) throw new Error(`Content could not be made:\n${failed.join('\n')}`);
  console.log(`Content: ${total} makes, ${made} anew, ${((Date.now() - started) / 1000).toFixed(1)} s`);
}

async function findJobs(games?: string[]): Promise<Job[]> {
  const jobs: Job[] = [];
  const chosen = gamesIn(games);
  // The longest makes are those of the later games: whoever begins last should be short.
  for (const { source, folder } of chosen.toReversed()) {
    for await (const file of findMakes(`games/${source}/content`))
      jobs.push({ source: file, folders: [folder] });
  }
  const sdkFolders = chosen.filter((one) => one.sdk).map((one) => one.folder);
  if (sdkFolders.length) {
    for await (const file of findMakes('SDK/content')) jobs.push({ source: file, folders: sdkFolders });
  }
  return jobs;
}

async function* findMakes(folder: string): AsyncGenerator<string> {
  if (!existsSync(folder)) return;
  for (const entry of await readdir(folder, { recursive: true })) {
    if (entry.endsWith('.make.ts')) yield join(folder, entry);
  }
}

/** The folder with the make's files; made now if its bundled source or an installed package is new. */
export async function madeFiles(source: string): Promise<{ folder: string; fresh: boolean }> {
  const { outputFiles } = await build({
    entryPoints: [source],
    bundle: true,
    write: false,
    outfile: join(CACHE, 'make.mjs'),
    // For traces that name our own files. Apart from the code: a moved line alone makes nothing anew.
    sourcemap: 'external',
    platform: 'node',
    format: 'esm',
    target: 'node20',
    packages: 'external',
    loader: { '.svg': 'text' },
    logLevel: 'silent',
  });
  const [map, code] = outputFiles.map(({ text }) => text);
  // Packages stay outside the bundle, so their versions come from the lock file.
  const packages = readFileSync('package-lock.json');
  const key = createHash('sha256').update(code).update(packages).digest('hex').slice(0, 20);
  const folder = join(CACHE, key);
  if (existsSync(folder)) return { folder, fresh: false };
  // Others may make the same thing at the same time: another build, or the server for another file of the page.
  const id = randomUUID();
  const draft = `${folder}.draft-${id}`;
  await mkdir(draft, { recursive: true });
  const script = join(CACHE, `${key}-${id}.mjs`);
  await writeFile(`${script}.map`, map);
  await writeFile(script, `${code}\n//# sourceMappingURL=${basename(script)}.map\n`);
  try {
    await runMake(script, draft, source);
    await rename(draft, folder).catch((error) => {
      if (!existsSync(folder)) throw error;
    });
  } finally {
    for (const file of [script, `${script}.map`]) await rm(file, { force: true });
    await rm(draft, { recursive: true, force: true });
  }
  return { folder, fresh: true };
}
