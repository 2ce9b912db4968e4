import { defineConfig } from 'vitest/config';

/** What pixi does at every start though we have no use for it. */
const leanPixi = {
  name: 'lean-pixi',
  transform: (code: string, id: string) =>
    /pixi\.js.+\.mjs$/.test(id)
      ? code
          // Other renderers and helpers for screen readers, to be fetched later: for their sake nothing could be left out.
          .replace(/\bimport\('.+?'\)/g, 'Promise.resolve({})')
          // It opens a second context to ask for what every GPU with WebGL 2 has.
          .replace('let maxFragmentPrecision;', "let maxFragmentPrecision = 'highp';")
          // The browser reads its rules for all scripts of the world when one is made; few texts ever need it.
          .replace('const segmenter = new Intl.Segmenter();', 'let segmenter;')
          .replace('segmenter.segment(', '(segmenter ??= new Intl.Segmenter()).segment(')
      : null,
};

/** How sources are found and put together: the same for games, pages and tests. */
export default defineConfig({
  plugins: [leanPixi],
  resolve: {
    tsconfigPaths: true,
    // The physics module's own start-up wants to import its wasm like a script, which no browser does.
    // `engine/physics` fetches the wasm instead and hands it over.
    alias: [
      { find: /^\.\/rapier_wasm3d$/, replacement: '@dimforge/rapier3d/rapier_wasm3d_bg.js' },
      { find: /^@dimforge\/rapier3d$/, replacement: '@dimforge/rapier3d/rapier.js' },
    ],
  },
  test: {
    server: { deps: { inline: ['@dimforge/rapier3d'] } },
    projects: [
      {
        extends: true,
        test: {
          name: 'unit',
          include: ['{engine,SDK,shell,games,host,content,tools}/**/*.test.ts'],
          setupFiles: ['test/setup.ts'],
          // The first test of a file also waits for what it imports: on a busy machine that takes long.
          testTimeout: 120_000,
          hookTimeout: 120_000,
        },
      },
      {
        extends: true,
        test: {
          name: 'browser',
          include: ['test/**/*.test.ts'],
          setupFiles: ['test/failOnPageErrors.ts'],
          // Browsers without a graphics card are hungry: two cores for each.
          maxWorkers: '50%',
          sequence: { groupOrder: 1 },
          testTimeout: 120_000,
          expect: { poll: { timeout: 60_000 } },
          hookTimeout: 120_000,
        },
      },
    ],
  },
});
