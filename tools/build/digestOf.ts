import { createHash } from 'node:crypto';
import { readFileSync } from 'node:fs';
import type * as Deployment from '../../deployment';
import { UsageError } from '../arguments';

/** None, or several. */
const DIGESTS = /^(sha(256|384|512)-[\w+/]+={0,2}( |$))*$/;

/** Returns a file's digest as `integrity` attributes and `deployment.ts` write it. */
export function digestOf(file: string): string {
  return `sha384-${createHash('sha384').update(readFileSync(file)).digest('base64')}`;
}

/** Browsers run any script whose digest they can't read, so such a digest stops the build. */
export function checkDigests({ scriptHost, portal }: Pick<typeof Deployment, 'scriptHost' | 'portal'>): void {
  const digests = [...Object.values(scriptHost.digests), portal.analyticsTagDigest, portal.beaconDigest];
  const unreadable = digests.find((digest) => !DIGESTS.test(digest));
  if (unreadable)
    throw new UsageError(`deployment.ts: "${unreadable}" is no digest. \`npm run digest FILE\` prints one.`);
}
