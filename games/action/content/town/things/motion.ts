import { type Clip, clip, type Key, type Part, part, type Shape, shade, thin, thinTo } from '#content/model';
import { merryGoRound } from './landmarks/carousel';
import { gondola, WHEEL, wheel } from './landmarks/ferrisWheel';
import { sails } from './landmarks/windmill';
import { FAR, FAR_FADING } from './looks';

/** Metres at which a plainer one turns in its place, and at which nobody sees any more whether it turns. */
const PLAIN = 140;
const SEEN = 900;
/** Share of the triangles that it has then. */
const LEFT = 0.3;

const finished = (shape: Shape): Shape =>
  thin(shade(shape, { reach: 1.5, rays: 14, drop: true, tint: '#a860a4' }), 0.02);
const turns = (name: string, seconds: number, angle: [number, number, number]): Clip =>
  clip('turn', seconds, { [name]: { turn: full(seconds, angle) } }, { loop: true });
const full = (seconds: number, angle: [number, number, number]): Key[] => [
  [0, [0, 0, 0]],
  [seconds, angle, 'even'],
];
const moving = (name: string, shape: Shape, look = FAR_FADING): Part => {
  const near = finished(shape);
  const one = part(name, near, look);
  one.extras.range = [0, PLAIN];
  const plain = part('far', thinTo(near, near.triangles * LEFT), FAR);
  plain.extras.range = [PLAIN, SEEN];
  return one.add(plain);
};

/** What never stands still in the town, by the thing that it belongs to. */
export const MOVING: Record<string, () => Part> = {
  Windmill: () =>
    moving('sails', sails())
      .at(0, 11.4, 3.9)
      .animate([turns('sails', 16, [0, 0, 360])], { play: 'turn' }),
  Carousel: () =>
    moving('merryGoRound', merryGoRound(), FAR).animate([turns('merryGoRound', 14, [0, 360, 0])], {
      play: 'turn',
    }),
  FerrisWheel: bigWheel,
};

/** The gondolas turn back as the wheel turns on, so nobody falls out. */
function bigWheel(): Part {
  const { radius, high, count } = WHEEL;
  const seconds = 60;
  const tints = ['#ff7a5c', '#35c4b0', '#ffc42e', '#a57bf2', '#59b7e8', '#ff8fb8', '#7fd06a'];
  const shapes = tints.map(gondola);
  const gondolas = Array.from({ length: count }, (_, i) => {
    const angle = ((i + 0.5) / count) * Math.PI * 2;
    return moving(`gondola${i}`, shapes[i % shapes.length]).at(
      Math.sin(angle) * radius,
      Math.cos(angle) * radius,
      0,
    );
  });
  const back = Object.fromEntries(gondolas.map(({ name }) => [name, { turn: full(seconds, [0, 0, -360]) }]));
  return moving('wheel', wheel())
    .at(0, high, 0)
    .add(gondolas)
    .animate(
      [clip('turn', seconds, { wheel: { turn: full(seconds, [0, 0, 360]) }, ...back }, { loop: true })],
      {
        play: 'turn',
      },
    );
}
