import { mkdir, writeFile } from 'node:fs/promises';
import { Resvg } from '@resvg/resvg-js';
import { plan } from './course/plan';
import { COURSES } from './courses';
import { layAll } from './kit/scene';

/** Draws all courses from above and from the side: `node tools/run.mjs games/ball/content/world/plans.ts`. */
await mkdir('look/ball', { recursive: true });
for (const [scene, courses] of Object.entries(COURSES)) {
  const picture = new Resvg(plan(layAll(courses)), { fitTo: { mode: 'width', value: 1800 } });
  await writeFile(`look/ball/plan-${scene}.png`, picture.render().asPng());
  console.log(`Seen: look/ball/plan-${scene}.png`);
}
process.exit(0);
