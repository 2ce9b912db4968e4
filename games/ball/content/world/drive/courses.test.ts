// @vitest-environment happy-dom

import { expect, it } from 'vitest';
import { startPhysics } from '#engine';
import { COURSES } from '../courses';
import { meadow } from '../scenery/meadow';
import { CLUMSY } from './Driver';
import { openStadium, playCourse } from './playCourse';

it('all', async () => {
  await startPhysics();
  const only = process.env.ONLY?.split(',').map(Number);
  const seeds = Number(process.env.SEEDS ?? 4);
  let n = 0;
  for (const group of Object.values(COURSES)) {
    if (only && !group.some((_, i) => only.includes(n + i + 1))) {
      n += group.length;
      continue;
    }
    const stadium = await openStadium(group, meadow);
    for (let i = 0; i < group.length; i++) {
      n++;
      if (only && !only.includes(n)) continue;
      const t = performance.now();
      const runs = Array.from({ length: seeds }, (_, s) =>
        playCourse(stadium, i, s + 1, process.env.HAND ? CLUMSY : undefined, 150),
      );
      const spots = new Map<string, number>();
      for (const r of runs) for (const f of r.falls) spots.set(f, (spots.get(f) ?? 0) + 1);
      console.log(
        `L${n} ${group[i].name}: len ${runs[0].line.length} done ${runs.filter((r) => r.finished).length}/${seeds} time ${runs.map((r) => (r.ticks / 60).toFixed(0)).join(' ')} falls ${runs.map((r) => r.falls.length).join(' ')} coins ${runs.map((r) => r.coins).join(' ')} stuck ${runs
          .filter((r) => !r.finished)
          .map((r) => r.line[r.reached].position.map(Math.round))
          .join(' | ')} \n   ${[...spots]
          .sort((a, b) => b[1] - a[1])
          .slice(0, 14)
          .map(([s, c]) => `${s}×${c}`)
          .join('  ')} ms ${(performance.now() - t) | 0}`,
      );
    }
  }
  expect(1).toBe(1);
}, 600000);
