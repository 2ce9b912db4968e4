/*
 * Builds a two-legged dog with one oversized right arm, and returns it as a sculpture with its
 * frame and body. The body is created from the same bone table as the frame, and the helpers then
 * add to it: trunk and limbs, the gripping hand, the head and the collar. Legs and ears are made
 * in mirrored pairs, but the arms are written out separately because they differ. Bone names and
 * positions in the table must stay in step with the coordinates used by the shapes.
 */
import { Color } from 'three';
import {
  Body,
  ball,
  bothSides,
  box,
  drum,
  egg,
  INK,
  limb,
  mirrored,
  ring,
  type Skeleton,
  soft,
  twoLegs,
} from '#content/model';
import type { Sculpture } from '../figures';
import { Head } from '../Head';
import { GOLD } from '../police';

const COAT = '#7f8fd8';
const PALE = '#fff0dc';

const leftLeg: Skeleton = {
  thighL: { at: [0.25, 0.56, 0], in: 'hips' },
  shinL: { at: [0.26, 0.33, 0.02], in: 'thighL' },
  footL: { at: [0.26, 0.11, 0], in: 'shinL' },
};
/**
 * Only the legs are mirrored. The right arm starts higher and further out than the left and goes
 * on through gripR to clawR and thumbR, which have no left counterpart, so an edit to armL or
 * handL does not carry over.
 */
const BONES: Skeleton = {
  root: { at: [0, 0, 0] },
  hips: { at: [0, 0.62, 0], in: 'root' },
  chest: { at: [0, 0.88, 0], in: 'hips' },
  head: { at: [0, 1.42, 0.2], in: 'chest' },
  eyes: { at: [0, 1.6, 0.3], in: 'head' },
  tail: { at: [0, 0.7, -0.4], in: 'hips' },
  armL: { at: [0.5, 1.24, 0.06], in: 'chest' },
  handL: { at: [0.72, 1.04, 0.12], in: 'armL' },
  armR: { at: [-0.58, 1.3, 0.04], in: 'chest' },
  handR: { at: [-1.12, 0.96, 0.1], in: 'armR' },
  gripR: { at: [-1.36, 0.36, 0.2], in: 'handR' },
  clawR: { at: [-1.4, 0.16, 0.32], in: 'gripR' },
  thumbR: { at: [-1.12, 0.26, 0.32], in: 'gripR' },
  earL: { at: [0.36, 1.86, 0.2], in: 'head' },
  earR: { at: [-0.36, 1.86, 0.2], in: 'head' },
  ...leftLeg,
  ...mirrored(leftLeg),
};

/**
 * 狗: all of him went into one arm. Same bones as the toy on two legs, elsewhere; the right hand has fingers that close.
 * Modelled 2 tall, shown at 2.6 times that.
 */
export function hulk(): Sculpture {
  // Frame and body share the one BONES object, as does each further hulk, so changing it in place
  // would reach them all. The foot numbers given to twoLegs repeat the foot egg in shapeBody: y
  // 0.11, z 0.06, height 0.11 and length 0.23. Change them together.
  const one: Sculpture = {
    frame: {
      bones: BONES,
      legs: twoLegs(1, { y: 0.11, z: 0.06, high: 0.11, long: 0.23 }),
      stance: {},
      squash: 'head',
      eyes: 'eyes',
    },
    body: new Body(BONES),
  };
  shapeBody(one.body);
  shapeGrip(one.body);
  putHead(one);
  putCollar(one.body);
  one.body.bend([limb([0, 0.72, -0.36], [0, 0.92, -0.6], 0.1, 0.05, COAT, { bone: 'tail' })], 0.05);
  return one;
}

function shapeBody(body: Body): void {
  const belly = new Color(PALE);
  body.bend(
    [
      limb([0, 0.66, 0], [0, 1.2, 0.03], 0.42, 0.62, COAT, { bone: 'hips', to: 'chest' }),
      egg([0, 1.2, 0], [0.72, 0.42, 0.5], COAT, { bone: 'chest', melt: 0.2 }),
      ...bothSides(
        limb([0.25, 0.52, 0], [0.26, 0.33, 0.02], 0.22, 0.19, COAT, { bone: 'thighL', melt: 0.1 }),
        limb([0.26, 0.33, 0.02], [0.26, 0.16, 0], 0.19, 0.17, COAT, { bone: 'shinL', melt: 0.03 }),
        egg([0.26, 0.11, 0.06], [0.2, 0.11, 0.23], PALE, { bone: 'footL', melt: 0.03, blur: 0.02 }),
      ),
      limb([0.5, 1.24, 0.06], [0.72, 1.04, 0.12], 0.13, 0.1, COAT, { bone: 'armL', melt: 0.1 }),
      limb([0.72, 1.04, 0.12], [0.76, 0.92, 0.24], 0.1, 0.09, COAT, { bone: 'handL', melt: 0.03 }),
      egg([0.77, 0.89, 0.28], [0.12, 0.11, 0.12], PALE, { bone: 'handL', melt: 0.03, blur: 0.02 }),
      limb([-0.58, 1.3, 0.04], [-1.12, 0.96, 0.1], 0.34, 0.3, COAT, { bone: 'armR', melt: 0.16 }),
      limb([-1.12, 0.96, 0.1], [-1.34, 0.44, 0.2], 0.31, 0.4, COAT, { bone: 'handR', melt: 0.05 }),
    ],
    0.05,
    {
      softness: 0.09,
      // Paints a pale oval on forward-facing skin, centred at y 0.86 with half-axes 0.4 and 0.42.
      // The distance is 0 at the centre and 1 at x 0.4, y 0.86, which falls between the limits
      // 0.93 and 1.03 where the edge blends.
      brush: (p, n, c) =>
        void (
          n.z > 0 &&
          Math.abs(p.x) < 0.55 &&
          c.lerp(belly, 1 - soft(0.93, 1.03, Math.hypot(p.x / 0.4, (p.y - 0.86) / 0.42)))
        ),
    },
  );
}

/** A hand like a digger's bucket: palm, three fingers, thumb; above it a band of spikes. */
function shapeGrip(body: Body): void {
  // The fingers fan out: their roots are 0.27 apart and their tips 0.31, so the tips stand at x
  // -1.75, -1.44 and -1.13. All three hang on clawR and move as one, while the thumb has a bone of
  // its own and can close against them.
  body.bend(
    [
      egg([-1.36, 0.3, 0.22], [0.43, 0.28, 0.36], PALE, { bone: 'gripR' }),
      ...[-1, 0, 1].flatMap((i) => [
        limb([-1.42 + i * 0.27, 0.2, 0.42], [-1.44 + i * 0.31, 0.14, 0.72], 0.16, 0.15, PALE, {
          bone: 'clawR',
          melt: 0.05,
        }),
        egg([-1.44 + i * 0.31, 0.13, 0.78], [0.15, 0.13, 0.14], PALE, { bone: 'clawR', melt: 0.03 }),
      ]),
      limb([-1.06, 0.26, 0.3], [-0.86, 0.2, 0.52], 0.16, 0.14, PALE, { bone: 'thumbR', melt: 0.06 }),
    ],
    0.05,
    { softness: 0.07 },
  );
  body.ride(
    'gripR',
    ...[-1, 0, 1].map((i) =>
      ball([0.1, 0.04, 0.08], 8)
        .at(-1.4 + i * 0.24, 0.5, 0.5)
        .paint('#ff9f8f'),
    ),
  );
  // Each spike is pushed out to radius 0.42, laid into the plane of the ring and swung round by
  // its share of the circle; seven steps of 51.4 make 359.8 degrees. The last turn and at repeat
  // those of the ring, so both must change together or the spikes leave the band. The order
  // matters too, because a spike must be moved out before it can be swung round.
  body.ride(
    'handR',
    ring(0.36, 0.1, { steps: 20, facets: 7 })
      .scale(1, 1.6, 1)
      .turn(-16, 0, -22)
      .at(-1.22, 0.74, 0.14)
      .paint('#ff5f5a')
      .fade('#c9305f'),
    ...Array.from({ length: 7 }, (_, i) =>
      drum(0.075, 0.16, { top: 0.01, round: 0.005, facets: 8 })
        .at(0, 0.42, 0)
        .turn(90, 0, 0)
        .turn(0, i * 51.4, 0)
        .turn(-16, 0, -22)
        .at(-1.22, 0.74, 0.14)
        .paint(GOLD)
        .gloss(0.6),
    ),
  );
}

function putHead(one: Sculpture): void {
  const head = new Head(one, [0, 1.62, 0.3]);
  head.clay(
    [
      egg([0, 0.06, 0], [0.42, 0.36, 0.38], COAT),
      egg([0, -0.14, 0.1], [0.5, 0.27, 0.4], COAT, { melt: 0.16 }),
    ],
    { skull: true },
  );
  head.clay(
    [
      ...bothSides(egg([0.17, -0.12, 0.42], [0.24, 0.18, 0.2], PALE)),
      egg([0, -0.28, 0.34], [0.4, 0.15, 0.26], PALE, { melt: 0.03 }),
    ],
    { skull: true },
  );
  // The ears bend on their own bones. Added to the head centre, the root [0.32, 0.28, 0] becomes
  // [0.32, 1.9, 0.3], close to earL in the table.
  head.clay(
    bothSides(
      limb([0.32, 0.28, 0], [0.54, 0.36, 0.02], 0.13, 0.12, '#5a62b0', { bone: 'earL' }),
      limb([0.54, 0.36, 0.02], [0.64, 0.16, 0.08], 0.12, 0.08, '#5a62b0', { bone: 'earL', melt: 0.05 }),
    ),
  );
  head.face({ eyes: [0.17, 0.14], eyeSize: 0.62, googly: true, cheeks: null, mouth: null });
  const skin = head.skin();
  // Nose and brows are placed on the skin by two coordinates and a lift, while the teeth have full
  // positions relative to the head. The brows share the eyes' x of 0.17, so they should move with
  // them.
  head.wear(
    skin
      .stick(ball([0.13, 0.09, 0.08], 12), [0, 0], { lift: 0.02 })
      .paint(INK)
      .gloss(0.9),
    ...[-1, 1].flatMap((s) => [
      skin
        .stick(box(0.24, 0.08, 0.08, { round: 0.03 }).turn(0, 0, s * 22), [s * 0.17, 0.255], { lift: 0.03 })
        .paint('#3a3f80'),
      // The underbite does the talking.
      drum(0.055, 0.19, { top: 0.02, round: 0.015, facets: 8 })
        .at(s * 0.22, -0.26, 0.54)
        .paint('#fffdf8')
        .gloss(0.5),
    ]),
  );
}

function putCollar(body: Body): void {
  // Seven steps of 30 degrees starting at -90 cover only the front half of the collar, with the
  // fourth spike, i = 3, dead centre. The tilt of 14 and the final position match the ring's.
  body.ride(
    'chest',
    ring(0.42, 0.075, { steps: 24, facets: 7 }).turn(14, 0, 0).at(0, 1.45, 0.14).paint('#ff5f5a'),
    ...Array.from({ length: 7 }, (_, i) =>
      drum(0.06, 0.14, { top: 0.008, round: 0.004, facets: 7 })
        .at(0, 0.46, 0)
        .turn(90, 0, 0)
        .turn(0, i * 30 - 90, 0)
        .turn(14, 0, 0)
        .at(0, 1.45, 0.14)
        .paint(GOLD)
        .gloss(0.6),
    ),
  );
}
