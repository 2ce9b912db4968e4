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
  thin,
} from '#content/model';
import { type Picture, packPng, picture, toPixels } from '#content/picture/picture';
import { CHARMS, stone } from '../nails/charms';
import { BAND, cardPrint, filePrint, SAMPLES, type Theme } from './themes';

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

/** Lays the print on what is seen from above. */
function printed(body: Shape, halfX: number, halfZ: number, { height }: Picture): Shape {
  const { position } = body.vertices;
  const uv = new Float32Array((position.length / 3) * 2);
  for (let i = 0; i < uv.length / 2; i++) {
    uv[i * 2] = position[i * 3] / halfX / 2 + 0.5;
    uv[i * 2 + 1] = (position[i * 3 + 2] / halfZ / 2 + 0.5) * (1 - BAND / height);
  }
  return new Shape({ ...body.vertices, uv }, body.index);
}

/** Takes its colour from the band below the print. */
function banded(body: Shape, from: 'trim' | 'metal', { height }: Picture): Shape {
  const uv = new Float32Array((body.vertices.position.length / 3) * 2);
  for (let i = 0; i < uv.length / 2; i++) {
    uv[i * 2] = from === 'trim' ? 0.25 : 0.75;
    uv[i * 2 + 1] = 1 - BAND / height / 2;
  }
  return new Shape({ ...body.vertices, uv }, body.index);
}

/** One surface with one picture: to change the picture is to change the skin. */
export async function file(theme: Theme, name = 'File'): Promise<Part> {
  const print = filePrint(theme);
  const edge = board(0.6, 3.5, 0.29, 0.14).paint('#ffffff').fade('#f3d3e6').gloss(0.6);
  const face = board(0.5, 3.4, 0.24, 0.06).paint('#ffffff').gloss(0.35);
  const body = join(banded(edge, 'metal', print), printed(face, 0.25, 1.7, print).at(0, 0.06, 0));
  return part(name, body, { name: 'file', picture: await packPng(await toPixels(print, 1)) });
}

export async function colourCard(theme: Theme, name = 'Ruler'): Promise<Part> {
  const print = cardPrint(theme);
  const edge = board(1.34, 3.14, 0.36, 0.15).paint('#ffffff').fade('#f3d3e6').gloss(0.6);
  const eye = ring(0.15, 0.05).gloss(0.9).at(0, 0.02, 1.66);
  const face = join(
    board(1.2, 2.98, 0.29, 0.07).at(0, 0.06, 0),
    SAMPLES.map((_, i) => ball([0.33, 0.1, 0.135], 22).at(0, 0.08, ((-208 + i * 96) / 640) * 2.98)),
  )
    .paint('#ffffff')
    .gloss(0.9);
  const body = join(
    banded(edge, 'trim', print),
    banded(eye, 'metal', print),
    printed(face, 0.6, 1.49, print),
  );
  return part(name, body, { name: 'card', picture: await packPng(await toPixels(print, 1)) });
}

/** The polisher stands on its head, like all tools. */
export async function polisher(theme: Theme, name = 'Polisher'): Promise<Part> {
  const skin: Material = {
    name: `grip-${theme.name}`,
    picture: await packPng(await toPixels(picture(384, 512, theme.print(384, 512, 96)), 0.75)),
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
  return part(name, thin(body, 0.006)).add(part('Grip', grip, skin), part('zhuantou', thin(head, 0.004)));
}
