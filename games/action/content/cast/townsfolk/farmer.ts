import { type Biped, bib, drum, ring } from '#content/model';
import { brim, moustache } from './garments';
import { hair, person, SKINS } from './person';

/** Straw hat, dungarees, opinions about deer. */
export function farmer(): Biped {
  const one = person({
    outfit: {
      torso: '#ff6f61',
      hands: SKINS[0],
      legs: '#3f8f7a',
      feet: '#7a4a3a',
      girth: 1.06,
      waist: 0.66,
    },
    head: [0.92, 0.86],
    jaw: 1.1,
    face: { brows: '#fffaf2', eyes: [0.17, 0], eyeSize: 0.82, mouth: null },
  });
  hair(one, '#fffaf2', [], { wide: 0.93, high: 0.86 });
  one.wear(
    ...moustache(one, -0.2, 1.45, '#fffaf2', -12),
    drum(0.42, 0.3, { top: 0.28, round: 0.1, facets: 18 })
      .at(0, 0.24, -0.04)
      .paint('#ffd98a')
      .fade('#f0a84a'),
    brim(0.74, '#ffd27a', -0.05).turn(-6, 0, 0).at(0, 0.22, -0.04),
    ring(0.42, 0.045, { steps: 20, facets: 5 }).at(0, 0.31, -0.04).paint('#3fae6c'),
  );
  one.body.ride('chest', ...bib('#3f8f7a'));
  return one;
}
