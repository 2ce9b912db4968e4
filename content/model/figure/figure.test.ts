import { Matrix4, Quaternion, Vector3 } from 'three';
import { expect, it } from 'vitest';
import type { Part } from '../part';
import { box } from '../solids';
import { Biped } from './biped';
import { figure } from './figure';
import type { Table } from './pose';

const starts = { footL: 0, footR: 0.5 };
const walk: Table = {
  seconds: 0.72,
  loop: true,
  mirrored: true,
  gait: { stride: 0.32, ground: 0.54, lift: 0.13, toe: 45, heel: 24, starts },
  rows: [[0.08, { hips: [4, -12, 0], shift: [0.01, -0.06, 0] }]],
};
const run: Table = {
  seconds: 0.46,
  loop: true,
  mirrored: true,
  gait: { stride: 0.34, ground: 0.34, lift: 0.2, toe: 55, heel: 5, starts },
  rows: [[0.12, { hips: [14, -14, 0], shift: [0.02, -0.11, 0] }]],
};

/** Where the middle of a foot's sole is in each frame of a clip. */
function soles(made: Part, clip: string, foot: string): { times: number[]; places: Vector3[] } {
  const tracks = made.clips.find(({ name }) => name === clip)!.tracks(made);
  const { times } = tracks[0];
  const chain = ['root', 'hips', foot.replace('foot', 'thigh'), foot.replace('foot', 'shin'), foot];
  const places = times.map((_, frame) => {
    const place = new Matrix4();
    for (const name of chain) {
      const bone = made.find(name)!;
      const read = (path: string, width: number) =>
        tracks
          .find((one) => one.part === bone && one.path === path)
          ?.values.slice(frame * width, (frame + 1) * width);
      const turn = new Quaternion().fromArray(read('rotation', 4)!);
      const at = new Vector3().fromArray(read('translation', 3) ?? bone.position);
      place.multiply(new Matrix4().compose(at, turn, new Vector3(1, 1, 1)));
    }
    return new Vector3(0, -0.1, 0.05).applyMatrix4(place);
  });
  return { times, places };
}

it.each([
  ['walk', walk],
  ['run', run],
])('feet that stand in a %s neither slide nor hover', (name, table) => {
  const { frame } = new Biped();
  const made = figure('toy', { frame, layers: { body: box(1, 1, 1) }, clips: { [name]: table } });
  const { pace } = made.clips[0];
  const { times, places } = soles(made, name, 'footL');
  // Flat on the ground: after the heel has come down and before the toe pushes off.
  const standing = times.flatMap((time, i) => {
    const phase = time / table.seconds / table.gait!.ground;
    return phase > 0.2 && phase < 0.55 ? [i] : [];
  });
  expect(standing.length).toBeGreaterThan(3);
  for (const i of standing) {
    expect(Math.abs(places[i].y)).toBeLessThan(0.004);
    const speed = (places[i].z - places[i - 1].z) / (times[i] - times[i - 1]);
    expect(Math.abs(speed + pace!)).toBeLessThan(0.05 * pace!);
  }
});
