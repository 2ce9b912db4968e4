import { Color } from 'three';
import { figure, type Part, part, type Shape } from '#content/model';
import { dyes, FIGURES, type Mood, PEOPLE } from '../../people';
import { makeFace } from './face';
import { CLIPS, FRAME } from './skeleton';
import { wardrobe } from './wardrobe';

function layered(name: string, layers: Record<string, Shape>): Part {
  const whole = figure(name, { frame: FRAME, layers, clips: CLIPS, start: { play: 'idle' } });
  // The salon's shadows are too coarse for a face: her shade is painted on.
  for (const layer of Object.keys(layers)) whole.find(layer)!.shadow(!/Face|Joy|Nails/.test(layer), false);
  return whole;
}

/** A figure, counted from 1, calm and laughing, with all the hair and the clothes that it can have. The game picks and dyes them. */
export function customer(number: number): Part[] {
  const people = PEOPLE.filter((_, i) => i % FIGURES === number - 1);
  const hair = people.flatMap(({ hair }) => [
    [`Hair ${hair}`, wardrobe.hair(hair)],
    [`Jewels ${hair}`, wardrobe.jewels(hair)],
  ]);
  const clothes = people.flatMap(({ cut }) => [
    [`Dress ${cut}`, wardrobe.clothes(cut).dress],
    [`Trim ${cut}`, wardrobe.clothes(cut).trim],
  ]);
  return [
    layered(`Woman00${number}`, {
      Skin: wardrobe.skin(),
      Nails: wardrobe.nails(),
      Face: makeFace(number - 1, 'calm'),
      Joy: makeFace(number - 1, 'joy'),
      ...Object.fromEntries(hair),
    }),
    layered(`Clothes00${number}`, Object.fromEntries(clothes)),
  ];
}

/** Somebody as the game will show her, to be drawn. */
export function sitter(index: number, mood: Mood): Part {
  const person = PEOPLE[index];
  const { hair, cut } = person;
  const layers: Record<string, Shape> = {
    Skin: wardrobe.skin(),
    Face: makeFace(index % FIGURES, mood),
    [`Hair ${hair}`]: wardrobe.hair(hair),
    Jewels: wardrobe.jewels(hair),
    [`Dress ${cut}`]: wardrobe.clothes(cut).dress,
    [`Trim ${cut}`]: wardrobe.clothes(cut).trim,
  };
  for (const [layer, color, times] of dyes(person)) {
    const dye = new Color(color).multiplyScalar(times);
    layers[layer] = layers[layer].paint((_point, _normal, now) => void now.multiply(dye));
  }
  return part('sitter').add(Object.entries(layers).map(([name, shape]) => part(name, shape)));
}
