import { createHash } from 'node:crypto';
import { readFileSync } from 'node:fs';
import { expect, it } from 'vitest';
import { scriptHost } from '#deployment';

// Pages refuse a script that doesn't match; after a change here, copy the new digest to deployment.ts.
it.each(Object.entries(scriptHost.digests))('%s has the digest that pages expect', (path, digest) => {
  const hash = createHash('sha384')
    .update(readFileSync(`host${path}`))
    .digest('base64');
  expect(digest).toBe(`sha384-${hash}`);
});
