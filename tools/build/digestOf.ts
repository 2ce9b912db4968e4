import { createHash } from 'node:crypto';
import { readFileSync } from 'node:fs';

/** Returns a file's digest as `integrity` attributes and `deployment.ts` write it. */
export function digestOf(file: string): string {
  return `sha384-${createHash('sha384').update(readFileSync(file)).digest('base64')}`;
}
