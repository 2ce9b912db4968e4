import { expect, it } from 'vitest';
import { scriptHost } from '#deployment';
import { digestOf } from '../../tools/build/digestOf';

// Pages refuse a script that doesn't match. After a change here, put what `npm run digest` prints into deployment.ts.
it.each(Object.entries(scriptHost.digests))('%s has the digest that pages expect', (path, digest) => {
  expect(digest).toBe(digestOf(`host${path}`));
});
