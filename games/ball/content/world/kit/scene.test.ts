import { describe, expect, it } from 'vitest';
import type { Part } from '#content/model';
import { onRun } from '../course/lay';
import { COURSES } from '../courses';
import { meadow } from '../scenery/meadow';
import { NothingToSee } from './ShapeStore';
import { layAll, sceneParts } from './scene';

const child = (part: Part, ...path: (string | number)[]): Part =>
  path.reduce<Part>((at, step) => {
    const next = typeof step === 'number' ? at.children[step] : at.children.find(({ name }) => name === step);
    if (!next) throw new Error(`${at.name} has no child ${step}`);
    return next;
  }, part);

describe.each(Object.entries(COURSES))('%s', (_name, courses) => {
  const routes = layAll(courses);

  it('has the nodes that the rules look for, in their order', () => {
    const parts = sceneParts(courses, { ...meadow, world: () => [] }, new NothingToSee());
    const top = (name: string) => parts.find((part) => part.name === name)!;
    const turned = child(top('CameraRoot'), 'TranslateNode', 0, 0);
    expect(turned.children.map(({ name }) => name)).toEqual(['Main Camera', 'Light']);
    expect(top('CameraAnimation').children.map(({ name }) => name)).toEqual(
      expect.arrayContaining(['CameraOrigin', 'CameraGame1', 'CameraEnd', 'CameraGame2', 'CameraLerp']),
    );
    courses.forEach((course, i) => {
      const root = top(`Guan${i + 1}`);
      expect(child(root, 'PlayerStart').position).toEqual(routes[i].start.position);
      for (const name of ['Finish', 'gate', 'Finishpoint', 'gate_ring']) child(root, 'FinishGate', name);
      const groups = child(root, 'Level', 'daoju', 'Spawn').children;
      expect(groups.map(({ name }) => name)).toEqual(groups.map((_, number) => String(number)));
      expect(groups.length, course.name).toBeGreaterThan(1);
      for (const group of groups) {
        expect(group.children.map(({ name }) => name)).toEqual(['Spawn0', 'GameObject', 'Spawn1']);
        expect(group.children[0].children.map(({ name }) => name)).toEqual(['GameObject', 'ball']);
        expect(child(group, 0, 'ball').children).toHaveLength(6);
      }
    });
  });

  it('never runs one road into another', () => {
    const dots = routes.flatMap((route) =>
      route.pieces.flatMap((laid) => {
        const runs = laid.runs.length
          ? laid.runs
          : [{ start: laid.spot(0), length: laid.length, degrees: 0 }];
        return runs.flatMap((run) =>
          Array.from({ length: Math.ceil(run.length / 2) }, (_, i) => onRun(run, i * 2, 0).position),
        );
      }),
    );
    // Neighbours on the same road are close, of course.
    const meetings = dots.filter(([x, y, z], i) =>
      dots.slice(i + 12).some(([a, b, c]) => Math.abs(y - b) < 6 && Math.hypot(x - a, z - c) < 7),
    );
    expect(meetings).toEqual([]);
  });
});
