import { type Biped, drum, ring, skirt } from '#content/model';
import { brim, sash } from './garments';
import { hair, person, SKINS } from './person';

/** Sun hat, sun dress, sunny. */
export function lady(): Biped {
  const one = person({
    outfit: { torso: '#ffc93f', arms: SKINS[2], legs: SKINS[2], feet: '#ff5f6d', girth: 0.82 },
    skin: SKINS[2],
    head: [0.86, 0.88],
    jaw: 0.94,
    face: { brows: '#4a2c35', eyes: [0.175, -0.02] },
  });
  hair(one, '#5a3040', [], { length: 0.36, wide: 0.92, high: 0.92, forehead: 0.86 });
  one.wear(
    drum(0.42, 0.26, { top: 0.3, round: 0.1, facets: 20 }).at(0, 0.28, -0.05).paint('#fff0cf'),
    brim(0.86, '#fff0cf', 0.1).turn(-6, 0, 0).at(0, 0.26, -0.05),
    ring(0.42, 0.05, { steps: 22, facets: 6 }).at(0, 0.35, -0.05).paint('#ff5f8d'),
  );
  one.body.ride('hips', skirt('#ffc93f', '#ff8f3a', 0.52, 0.56), sash('#ff5f8d', 0.66, 0.325));
  return one;
}
