import {
  ball,
  drum,
  extrude,
  join,
  lathe,
  type Material,
  mix,
  Outline,
  type Part,
  part,
  pipe,
  ring,
  Shape,
} from '#content/model';
import { picture, toPng } from '#content/picture/picture';
import { CHARMS, stone } from '../nails/charms';
import { cardPrint, filePrint, SAMPLES, type Theme } from './themes';

/** The three tools that the shop sells, in hand units, wearing a theme. */

/** A flat board with round corners. */
function board(width: number, length: number, corner: number, depth: number): Shape {
  const [x, y] = [width / 2 - corner, length / 2 - corner];
  const outline = new Outline();
  outline
    .absarc(x, y, corner, 0, Math.PI / 2, false)
    .absarc(-x, y, corner, Math.PI / 2, Math.PI, false)
    .absarc(-x, -y, corner, Math.PI, Math.PI * 1.5, false)
    .absarc(x, -y, corner, Math.PI * 1.5, Math.PI * 2, false);
  return extrude(outline, depth, { bevel: depth * 0.4, steps: 4, facets: 10 }).turn(-90, 0, 0);
}

/** Lays a picture on what is seen from above. */
function printed(body: Shape, halfX: number, halfZ: number): Shape {
  const { position } = body.vertices;
  const uv = new Float32Array((position.length / 3) * 2);
  for (let i = 0; i < uv.length / 2; i++) {
    uv[i * 2] = position[i * 3] / halfX / 2 + 0.5;
    uv[i * 2 + 1] = position[i * 3 + 2] / halfZ / 2 + 0.5;
  }
  return new Shape({ ...body.vertices, uv }, body.index);
}

export async function file(theme: Theme): Promise<Part> {
  const skin: Material = { name: `file-${theme.name}`, picture: await toPng(filePrint(theme)) };
  const edge = board(0.6, 3.5, 0.29, 0.14)
    .paint(theme.metal)
    .fade(mix(theme.metal, '#a03f7a', 0.3))
    .gloss(0.6);
  const face = printed(board(0.5, 3.4, 0.24, 0.06).paint('#ffffff').gloss(0.35), 0.25, 1.7).at(0, 0.06, 0);
  return part('File', edge).add(part('Face', face, skin));
}

export async function colourCard(theme: Theme): Promise<Part> {
  const skin: Material = { name: `card-${theme.name}`, picture: await toPng(cardPrint(theme)) };
  const edge = join(
    board(1.34, 3.14, 0.36, 0.15)
      .paint(theme.trim)
      .fade(mix(theme.metal, '#ffffff', 0.3))
      .gloss(0.6),
    ring(0.15, 0.05).paint(theme.metal).gloss(0.9).at(0, 0.02, 1.66),
  );
  const face = join(
    board(1.2, 2.98, 0.29, 0.07).at(0, 0.06, 0),
    SAMPLES.map((_, i) => ball([0.33, 0.1, 0.135], 22).at(0, 0.08, ((-208 + i * 96) / 640) * 2.98)),
  )
    .paint('#ffffff')
    .gloss(0.9);
  return part('Ruler', edge).add(part('Face', printed(face, 0.6, 1.49), skin));
}

/** The polisher stands on its head, like all tools. */
export async function polisher(theme: Theme): Promise<Part> {
  const skin: Material = {
    name: `grip-${theme.name}`,
    picture: await toPng(picture(384, 512, theme.print(384, 512, 96))),
  };
  const { metal, trim, jewel } = theme;
  const grip = lathe(
    [
      [0.25, 1.0],
      [0.33, 1.35],
      [0.43, 2.1],
      [0.42, 3.2],
      [0.36, 4.1],
      [0.3, 4.4],
    ],
    { facets: 40 },
  )
    .paint('#ffffff')
    .gloss(0.75);
  const sign = typeof jewel === 'number' ? CHARMS[jewel].make().scale(0.5) : stone(0.19, 0.25, 0.17, jewel);
  const shine = (one: Shape) =>
    one
      .paint(metal)
      .fade(mix(metal, '#a8502f', 0.35))
      .gloss(0.9);
  const body = join(
    shine(drum(0.17, 0.42, { top: 0.25, facets: 28 })).at(0, 0.6, 0),
    shine(ring(0.265, 0.055)).at(0, 1.02, 0),
    shine(ring(0.31, 0.05)).at(0, 4.38, 0),
    ball([0.3, 0.22, 0.3], 24).at(0, 4.42, 0).paint(trim).gloss(0.7),
    sign.turn(90, 0, 0).at(0, 2.55, 0.43),
    pipe(
      [
        [0, 4.6, 0],
        [0, 4.8, 0],
        [0.04, 5.0, 0],
        [0.16, 5.16, 0],
      ],
      0.065,
    )
      .paint(trim)
      .gloss(0.4),
  );
  const head = join(
    drum(0.055, 0.3, { facets: 14 }).at(0, 0.36, 0).paint('#cfc6da').gloss(0.9),
    Array.from({ length: 5 }, (_, i) =>
      drum(0.15 - i * 0.008, 0.085, { round: 0.02, facets: 24 })
        .at(0, i * 0.078, 0)
        .paint(i % 2 ? mix('#ff9a6a', metal, 0.35) : '#ffc79b'),
    ),
  );
  return part('Polisher', body).add(part('Grip', grip, skin), part('zhuantou', head));
}
