import { CatmullRomCurve3, Color, Vector3 } from 'three';
import { type Biped, ball, egg, limb, soft } from '#content/model';
import type { Triple } from '#engine/scene/schema';
import { ears, PET_FACE, pet } from './pet';

/** 猴: the tail has ideas of its own. */
export function monkey(): Biped {
  const coat = '#a8654a';
  const skin = '#ffd9b0';
  const bare = new Color(skin);
  const one = pet({
    coat,
    belly: skin,
    hands: skin,
    feet: skin,
    girth: 0.92,
    ear: [0.5, 0.02, -0.02],
    // A heart-shaped face: two round tops, one chin.
    markings: (point, _normal, color) => {
      if (point.z < 0.05) return;
      const top = Math.hypot((Math.abs(point.x) - 0.17) / 0.23, (point.y - 0.08) / 0.24);
      const chin = Math.hypot(point.x / 0.4, (point.y + 0.18) / 0.25);
      color.lerp(bare, 1 - soft(0.94, 1.04, Math.min(top, chin)));
    },
    muzzle: [egg([0, -0.18, 0.4], [0.25, 0.15, 0.12], skin)],
  });
  const [outer, inner] = ears(
    [egg([0.62, 0.02, -0.03], [0.19, 0.2, 0.08], coat)],
    [egg([0.63, 0.015, 0.035], [0.125, 0.135, 0.045], skin)],
  );
  one.clay(outer);
  one.clay(inner, 0.024);
  one.clay([
    limb([0, 0.46, 0.02], [0.07, 0.66, 0.06], 0.1, 0.03, coat),
    limb([-0.05, 0.46, 0], [-0.06, 0.62, 0.02], 0.09, 0.03, coat, { melt: 0.06 }),
  ]);
  one.face({ ...PET_FACE, eyes: [0.19, 0.03], mouth: [0, -0.2], smile: 'open', cheeks: [0.36, -0.1] });
  const face = one.skin();
  one.wear(
    ...[-1, 1].map((s) => face.stick(ball([0.018, 0.014, 0.01], 8), [s * 0.035, -0.1]).paint('#a8654a')),
  );
  const bends = [
    [0, 0.44, -0.3],
    [0.2, 0.34, -0.58],
    [0.5, 0.5, -0.66],
    [0.58, 0.82, -0.6],
    [0.4, 0.98, -0.56],
    [0.3, 0.82, -0.56],
  ].map(([x, y, z]) => new Vector3(x, y, z));
  const tail = new CatmullRomCurve3(bends).getPoints(15).map((point): Triple => [point.x, point.y, point.z]);
  one.body.bend(
    tail
      .slice(1)
      .map((to, i) =>
        limb(tail[i], to, 0.06 - i * 0.0014, 0.0586 - i * 0.0014, coat, { bone: 'tail', melt: 0.01 }),
      ),
    0.026,
  );
  return one;
}
