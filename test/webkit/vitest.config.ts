import { defineConfig } from 'vitest/config';

/** For `npm run test:webkit`. The files don't end in `.test.ts`, so that `npm test` needs no WebKit. */
export default defineConfig({
  resolve: { tsconfigPaths: true },
  test: {
    include: ['test/webkit/*.webkit.ts'],
    setupFiles: ['test/failOnPageErrors.ts'],
    testTimeout: 240_000,
    hookTimeout: 120_000,
    expect: { poll: { timeout: 60_000 } },
  },
});
