import {
  ball,
  clay,
  drum,
  egg,
  extrude,
  face,
  INK,
  join,
  type Paint,
  type Part,
  part,
  plate,
  ring,
  type Shape,
  Skin,
  type Spot,
  star,
  thin,
} from '#content/model';
import { BALL, cover, type Painter, paintedBall, RADIUS, spot } from './paintedBall';

/** What a ball wears: a picture all around it, and what sticks out. Each can be told from behind and while rolling. */
interface Look {
  name: string;
  painter: Painter;
  relief: Shape;
  face?: FaceLook;
}

interface FaceLook {
  nose?: Paint;
  size?: number;
  /** Colour of shut eyes, which must stand out from the fur around them. */
  lids?: Paint;
}

/** Ginger, with a cream muzzle, three stripes on its forehead, more over the back, and a white tip of a tail. */
const kitten: Look = {
  name: 'Kitten',
  painter(p, color) {
    color.set('#ff9a2e');
    cover(color, '#ffb04a', -p.y - 0.1, 0.7);
    const side = Math.abs(p.x);
    const along = Math.atan2(p.z, p.y) / Math.PI; // 0 = crown, 0.5 = nose, -0.5 = back of the head
    if (along < -0.05 && along > -0.82)
      cover(color, '#ef6a1f', Math.cos(along * 13 * Math.PI + 0.5) - 0.15 - side * 1.15, 0.06);
    for (const x of [-0.2, 0, 0.2])
      cover(color, '#ef6a1f', spot(p, [x, 0.7 - Math.abs(x) / 2], [0.055, 0.2]), 0.06);
    cover(color, '#fff3df', spot(p, [0, -0.36], [0.54, 0.4]), 0.015);
    cover(color, '#fff3df', p.y < 0 ? 0.3 - Math.hypot(p.x, p.z + 0.55) : -1, 0.015);
  },
  relief: join(
    [-1, 1].flatMap((side) => [ear(side, '#ff9a2e', 1), ear(side, '#ffc2b0', 0.62).at(0, 0, 0.024)]),
  ),
  face: { nose: '#e2556a' },
};

/** White, with black ears, paws and a band across the back. */
const panda: Look = {
  name: 'Panda',
  painter(p, color) {
    color.set('#fffaf2');
    cover(color, '#dcd6f2', -p.y - 0.35, 0.6);
    for (const side of [-1, 1]) {
      const lean = (p.x * side - 0.34) * 0.5;
      cover(color, INK, spot(p, [side * 0.36, 0.08 - lean], [0.2, 0.25]));
      cover(color, INK, spot(p, [side * 0.5, -0.62], [0.25, 0.2]));
    }
    cover(color, INK, p.z < 0.1 ? 0.2 - Math.abs(p.y - 0.12) - Math.max(0, p.z + 0.1) : -1);
    cover(color, INK, spot(p, [0, -0.55], [0.17, 0.17], true));
  },
  relief: join(
    [-1, 1].map((side) =>
      ball([0.15, 0.15, 0.1], 14)
        .at(side * 0.33, 0.41, -0.02)
        .paint(INK)
        .gloss(0.5),
    ),
  ),
  face: { size: 0.84, lids: '#fffaf2' },
};

/** Jagged green stripes from pole to pole, and a slice of red flesh on top. */
const melon: Look = {
  name: 'Melon',
  painter(p, color) {
    color.set('#63cf5c');
    const around = Math.atan2(p.z, p.x) / Math.PI;
    const jag = 0.035 * Math.sin(p.y * 17) + 0.012 * Math.sin(p.y * 41);
    cover(color, '#1f8148', Math.cos((around + jag) * 8 * Math.PI) - 0.1, 0.1);
    cover(color, '#eafbd0', p.y - 0.7);
    cover(color, '#ff5468', p.y - 0.77);
  },
  relief: join(
    Array.from({ length: 7 }, (_, i) => {
      const [angle, away] = i ? [(i * Math.PI) / 3, 0.19] : [0, 0];
      return ball([0.022, 0.012, 0.036], 8)
        .turn(0, (-angle * 180) / Math.PI + 90, 0)
        .at(Math.cos(angle) * away, Math.sqrt(RADIUS ** 2 - away ** 2), Math.sin(angle) * away)
        .paint(INK)
        .gloss(0.8);
    }),
  ),
  face: { nose: '#1f8148', size: 0.95 },
};

const RAINBOW: Paint[] = ['#ff5f7a', '#ff9d3c', '#ffd93b', '#5fd68a', '#47b9f2', '#a57bf2'];

/** The gift for seven faithful days: a rainbow rolled up between two golden stars. */
const rainbow: Look = {
  name: 'Rainbow',
  painter(p, color) {
    const turn = (Math.atan2(p.y, p.z) / (2 * Math.PI) + 1) * 12;
    color.set(RAINBOW[Math.floor(turn) % 6]);
    cover(color, '#ffffff', 0.035 - Math.abs(turn - Math.round(turn)) * 0.5 * Math.hypot(p.y, p.z));
    cover(color, '#fff6e6', Math.abs(p.x) - 0.76);
  },
  relief: join(
    [-1, 1].flatMap((side) => [
      extrude(star(0.25), 0.09, { bevel: 0.025 })
        .turn(0, side * 90, 0)
        .at(side * 0.465, 0, 0)
        .paint('#ffc928')
        .gloss(0.9),
      ring(0.325, 0.022, { steps: 32, facets: 6 })
        .turn(0, 0, 90)
        .at(side * 0.378, 0, 0)
        .paint('#ffc928')
        .gloss(0.9),
    ]),
  ),
};

/** A night sky with its milky way, held by a golden hoop. */
const galaxy: Look = {
  name: 'Galaxy',
  painter({ x, y, z }, color) {
    color.set('#3a2f9c');
    cover(color, '#7a45d8', Math.sin(x * 3 + y * 4) * Math.cos(z * 4 - x * 2), 0.5);
    const river = 0.3 - Math.abs(y * 0.75 + x * 0.55 + 0.13 * Math.sin(z * 7));
    cover(color, '#ff7ad0', river, 0.22);
    cover(color, '#ffe0f4', river - 0.2, 0.1);
    for (let i = 0; i < 60; i++) {
      const height = 1 - (2 * (i + 0.5)) / 60;
      const out = Math.sqrt(1 - height * height);
      const away = Math.hypot(x - Math.cos(i * 2.4) * out, y - height, z - Math.sin(i * 2.4) * out);
      cover(color, i % 4 ? '#ffffff' : '#ffe27a', 0.025 + 0.018 * (i % 3) - away, 0.008);
    }
  },
  relief: drum(0.53, 0.1, { facets: 44, round: 0.03 })
    .at(0, -0.05, 0)
    .turn(0, 0, 90)
    .paint('#ffc433')
    .gloss(0.95),
};

/** Little mirrors in gold, rose and ice, each flat, so that it glitters as it rolls. */
const mirrors: Look = {
  name: 'Mirrors',
  painter: (_p, color) => color.set('#d8792a'),
  relief: mirrorTiles(),
};

function mirrorTiles(): Shape {
  const rows = 11;
  const tints = ['#ffd24a', '#ffe9a8', '#ffb02e', '#ff9ab8', '#ffe07a', '#a8ecff'];
  const tiles: Shape[] = [];
  for (let row = 0; row < rows; row++) {
    const height = ((row + 0.5) / rows - 0.5) * Math.PI;
    const around = Math.max(4, Math.round(20 * Math.cos(height)));
    const [wide, tall] = [2 * Math.PI * Math.cos(height), (Math.PI * around) / rows].map(
      (way) => (way * RADIUS) / around - 0.01,
    );
    for (let i = 0; i < around; i++) {
      tiles.push(
        plate(wide, tall)
          .at(0, 0, RADIUS + 0.008)
          .turn((-height * 180) / Math.PI, 0, 0)
          .turn(0, (i * 360) / around + row * 9, 0)
          .paint(tints[(i * 5 + row * 7 + ((i * row) % 3)) % 6])
          .gloss(1),
      );
    }
  }
  return join(tiles);
}

function ear(side: number, paint: Paint, size: number): Shape {
  const lump = egg([0, 0, 0], [0.13 * size, 0.19 * size, 0.06 * size], paint);
  return thin(clay([lump], 0.02), 0.003)
    .turn(-8, 0, -side * 30)
    .at(side * 0.3, 0.43, 0.04)
    .gloss(0.4);
}

const FRONT = new Skin(BALL);
const CHEEKS: Spot = [0.31, -0.08];

const noseOf = ({ nose = INK }: FaceLook): Shape =>
  FRONT.stick(ball([0.036, 0.026, 0.02], 10), [0, -0.06])
    .paint(nose)
    .gloss(0.6);

function happyFace(look: FaceLook): Shape {
  const { eyes, features } = face(FRONT, {
    eyes: [0.17, 0.05],
    eyeSize: look.size,
    cheeks: CHEEKS,
    mouth: [0, -0.13],
  });
  return join(eyes, features, noseOf(look));
}

/** Eyes screwed shut, and the mouth wide open. */
function scaredFace(look: FaceLook): Shape {
  const eyes = [-1, 1].flatMap((side) =>
    [0.065, -0.065].map((up) =>
      FRONT.line(
        [
          [side * 0.25, 0.05 + up],
          [side * 0.11, 0.05],
        ],
        0.022,
      ).paint(look.lids ?? INK),
    ),
  );
  const mouth = FRONT.stick(ball([0.07, 0.085, 0.02], 12), [0, -0.19]).paint('#7a2f45');
  return join(eyes, mouth, face(FRONT, { eyes: [0, 0], cheeks: CHEEKS }).features, noseOf(look));
}

const LOOKS = [kitten, panda, melon, rainbow, galaxy, mirrors];
const pictures = await Promise.all(LOOKS.map(({ name, painter }) => paintedBall(name, painter)));
const faces = LOOKS.map(({ face }) => face && { Happy: happyFace(face), Scared: scaredFace(face) });

type Mood = 'Happy' | 'Scared';

/**
 * One part for each skin, in the shop's order, looking along +z. Skins that have a face get a child for each mood, of
 * which the first one shows.
 */
export const skins = (moods: Mood[] = ['Happy']): Part[] =>
  LOOKS.map(({ name, relief }, i) => {
    const made = faces[i];
    const shown = made ? moods.map((mood) => part(mood, made[mood])) : [];
    for (const other of shown.slice(1)) other.off();
    return part(name, BALL, pictures[i]).add(part('Relief', relief), shown);
  });
