import { defineConfig } from 'vitest/config';
import { leanPixi } from './tools/build/leanPixi.ts';

/** Module resolution and plugins, shared by the builds of games and pages and by the tests. */
export default defineConfig({
  plugins: [leanPixi],
  resolve: {
    tsconfigPaths: true,
    // Rapier's entry imports its wasm file as a module, which browsers don't support.
    // `engine/physics/rapier.ts` fetches and instantiates it instead.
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
          // A file's first test includes the time for its imports, which is long on a busy machine.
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
          // A browser with software rendering needs two cores.
          maxWorkers: '50%',
          sequence: { groupOrder: 1 },
          // On a busy machine a test takes several times as long as on an idle one.
          testTimeout: 300_000,
          expect: { poll: { timeout: 60_000 } },
          hookTimeout: 120_000,
        },
      },
    ],
  },
});
