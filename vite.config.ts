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
    ],
  },
  test: {
    include: ['{engine,SDK,shell,games,host,content,tools,test}/**/*.test.ts'],
    setupFiles: ['test/setup.ts'],
    server: { deps: { inline: ['@dimforge/rapier3d'] } },
    testTimeout: 10_000,
    passWithNoTests: true,
  },
});
