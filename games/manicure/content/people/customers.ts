import { Color } from 'three';
import { figure, type Part, part, type Shape } from '#content/model';
import { dyes, FIGURES, PEOPLE } from '../../people';
import { CLIPS, FRAME } from './skeleton';
import { wardrobe } from './wardrobe';

const layered = (name: string, layers: Record<string, Shape>): Part =>
  figure(name, { frame: FRAME, layers, clips: CLIPS, start: { play: 'idle' } });

/** A figure, counted from 1, calm and laughing, with all the hair and the clothes that it can have. The game picks and dyes them. */
export function customer(number: number): Part[] {
  const people = PEOPLE.filter((_, i) => i % FIGURES === number - 1);
  const hair = people.flatMap(({ hair }) => [
    [`Hair ${hair}`, wardrobe.hair(hair)],
    [`Jewels ${hair}`, wardrobe.jewels(hair)],
  ]);
  const clothes = people.flatMap(({ cut }) => [
    [`Dress ${cut}`, wardrobe.dress(cut)],
    [`Trim ${cut}`, wardrobe.trim(cut)],
  ]);
  return [
    layered(`Woman00${number}`, {
      Skin: wardrobe.skin(),
      Nails: wardrobe.nails(),
      Face: wardrobe.face(number - 1),
      Joy: wardrobe.joyfulFace(number - 1),
      ...Object.fromEntries(hair),
    }),
    layered(`Clothes00${number}`, Object.fromEntries(clothes)),
  ];
}

/** Somebody as the game will show her, to be drawn: calm, or with joy. */
export function sitter(index: number, joy: boolean): Part {
  const person = PEOPLE[index];
  const { hair, cut } = person;
  const layers: Record<string, Shape> = {
    Skin: wardrobe.skin(),
    Face: (joy ? wardrobe.joyfulFace : wardrobe.face)(index % FIGURES),
    [`Hair ${hair}`]: wardrobe.hair(hair),
    Jewels: wardrobe.jewels(hair),
    [`Dress ${cut}`]: wardrobe.dress(cut),
    [`Trim ${cut}`]: wardrobe.trim(cut),
  };
  for (const [layer, color, times] of dyes(person)) {
    const dye = new Color(color).multiplyScalar(times);
    layers[layer] = layers[layer].paint((_point, _normal, now) => void now.multiply(dye));
  }
  return part('sitter').add(Object.entries(layers).map(([name, shape]) => part(name, shape)));
}
