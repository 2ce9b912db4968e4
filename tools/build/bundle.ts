import { mkdir, writeFile } from 'node:fs/promises';
import { basename, dirname, join } from 'node:path';
import { build, type Rollup } from 'vite';

export interface BundledFile {
  /** Relative to the folder of the wished output. */
  path: string;
  content: string | Uint8Array;
}

/**
 * Packs a TypeScript entry with all it imports into one plain script, plus the binary files it refers to. A plain
 * script, not a module, because the pages' loaders run their scripts strictly one after the other.
 */
export async function bundle(entry: string, output: string, { minify = true } = {}): Promise<BundledFile[]> {
  const folder = dirname(output) === '.' ? '' : `${dirname(output)}/`;
  const result = (await build({
    configFile: 'vite.config.ts',
    logLevel: 'error',
    base: './',
    publicDir: false,
    build: {
      write: false,
      target: ['chrome103', 'safari16'], // the oldest web views that we support
      minify,
      sourcemap: minify ? false : 'inline',
      assetsInlineLimit: 0,
      modulePreload: false,
      reportCompressedSize: false,
      rolldownOptions: {
        input: entry,
        checks: { emptyImportMeta: false },
        // Physics is larger than all else: games that never start it must not carry it.
        treeshake: {
          moduleSideEffects: [{ test: /\/engine\/physics\/startPhysics/, sideEffects: false }],
        },
        output: {
          format: 'iife',
          codeSplitting: false,
          entryFileNames: `${folder}${basename(output)}`,
          assetFileNames: `${folder}[name][extname]`,
        },
      },
    },
  })) as Rollup.RollupOutput | Rollup.RollupOutput[];
  const files = Array.isArray(result) ? result.flatMap((one) => one.output) : result.output;
  const code = files.find((file) => file.type === 'chunk')?.code ?? '';
  return (
    files
      // Files of modules that were left out in the end are still handed over.
      .filter((file) => file.type === 'chunk' || code.includes(basename(file.fileName)))
      .map((file) => ({ path: file.fileName, content: file.type === 'chunk' ? file.code : file.source }))
  );
}

export async function writeFiles(folder: string, files: BundledFile[]): Promise<void> {
  for (const { path, content } of files) {
    const target = join(folder, path);
    await mkdir(dirname(target), { recursive: true });
    await writeFile(target, content);
  }
}
