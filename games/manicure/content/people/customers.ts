import { Color } from 'three';
import { figure, type Part, part, type Shape } from '#content/model';
import { dyes, FIGURES, PEOPLE } from '../../people';
import { CLIPS, FRAME } from './skeleton';
import { wardrobe } from './wardrobe';

const layered = (name: string, layers: Record<string, Shape>): Part =>
  figure(name, { frame: FRAME, layers, clips: CLIPS, start: { play: 'idle' } });

/** A figure, counted from 1, with all the hair that it can have, and its clothes. The game picks and dyes them. */
export function customer(number: number): Part[] {
  const styles = PEOPLE.filter((_, i) => i % FIGURES === number - 1).map(({ hair }) => hair);
  const hair = styles.flatMap((style) => [
    [`Hair ${style}`, wardrobe.hair(style)],
    [`Jewels ${style}`, wardrobe.jewels(style)],
  ]);
  return [
    layered(`Woman00${number}`, {
      Skin: wardrobe.skin(),
      Face: wardrobe.face(number - 1),
      ...Object.fromEntries(hair),
    }),
    layered(`Clothes00${number}`, { Dress: wardrobe.dress(), Trim: wardrobe.trim() }),
  ];
}

/** Somebody as the game will show her, to be drawn: calm, or with joy. */
export function sitter(index: number, joy: boolean): Part {
  const person = PEOPLE[index];
  const { hair } = person;
  const layers: Record<string, Shape> = {
    Skin: wardrobe.skin(),
    Face: (joy ? wardrobe.joyfulFace : wardrobe.face)(index % FIGURES),
    [`Hair ${hair}`]: wardrobe.hair(hair),
    Jewels: wardrobe.jewels(hair),
    Dress: wardrobe.dress(),
    Trim: wardrobe.trim(),
  };
  for (const [layer, color, times] of dyes(person)) {
    const dye = new Color(color).multiplyScalar(times);
    layers[layer] = layers[layer].paint((_point, _normal, now) => void now.multiply(dye));
  }
  return part('sitter').add(Object.entries(layers).map(([name, shape]) => part(name, shape)));
}
