// @vitest-environment happy-dom

import { beforeAll, expect, it } from 'vitest';
import { startPhysics } from '#engine';
import { COURSES } from '../courses';
import { firstRoll } from '../courses/meadow';
import { meadow } from '../scenery/meadow';
import { CLUMSY } from './Driver';
import { playCourse } from './playCourse';

beforeAll(startPhysics);

it.each(Object.values(COURSES).flat())('$name can be finished by a practised hand', async (course) => {
  const run = await playCourse(course, meadow);
  expect(run.finished).toBe(true);
  expect(run.falls.length).toBeLessThan(4);
});

it('lets a clumsy hand finish the first course without a fall', async () => {
  const run = await playCourse(firstRoll, meadow, { hand: CLUMSY });
  expect([run.finished, run.falls]).toEqual([true, []]);
});
