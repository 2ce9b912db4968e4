import { readdirSync } from 'node:fs';
import { basename } from 'node:path';
import { UsageError } from './arguments';

/** The names of benches (`test/bench/NAME.bench.ts`) or soaks that contain the wanted text; none = all. */
export function longRuns(kind: 'bench' | 'soak', wanted = ''): string[] {
  const ending = `.${kind}.ts`;
  const all = readdirSync(`test/${kind}`)
    .filter((file) => file.endsWith(ending))
    .map((file) => basename(file, ending));
  const chosen = all.filter((name) => name.includes(wanted));
  if (!chosen.length) throw new UsageError(`No such ${kind}: ${wanted}. There are: ${all.join(', ')}`);
  return chosen;
}
