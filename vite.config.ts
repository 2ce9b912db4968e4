import { defineConfig } from 'vitest/config';

/** How sources are found and put together: the same for games, pages and tests. */
export default defineConfig({
  resolve: {
    tsconfigPaths: true,
    // The physics module's own start-up wants to import its wasm like a script, which no browser does.
    // `engine/physics` fetches the wasm instead and hands it over.
    alias: [
      { find: /^\.\/rapier_wasm3d$/, replacement: '@dimforge/rapier3d/rapier_wasm3d_bg.js' },
      { find: /^@dimforge\/rapier3d$/, replacement: '@dimforge/rapier3d/rapier.js' },
      // pixi would carry touches and helpers for screen readers of its own; `engine/stage/gpu` takes the filters only.
      { find: /^\.\/(browser|webworker)All\.mjs$/, replacement: 'pixi.js/filters' },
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
          testTimeout: 30_000,
        },
      },
      {
        extends: true,
        test: {
          name: 'browser',
          include: ['test/**/*.test.ts'],
          // Browsers without a graphics card are hungry: two at a time.
          maxWorkers: 2,
          sequence: { groupOrder: 1 },
          testTimeout: 60_000,
          // Towns are full of people who walk into the picture, and machines of other work.
          retry: 1,
          hookTimeout: 120_000,
        },
      },
    ],
  },
});
