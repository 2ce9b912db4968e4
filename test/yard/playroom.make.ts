/*
 * Makes the files that the playroom page loads: an atlas of pictures, a font of digits, a 3D scene
 * and a sound. The pictures are described in one table, the scene is put together from named
 * parts, and the exported function writes everything to `out`, one after another. File, picture
 * and part names are shared with the page, which looks them up as plain strings, so a change on
 * one side needs the same on the other.
 */
import type { Make } from '#content/make';
import { clip } from '#content/model/clip';
import { gltf } from '#content/model/gltf';
import { type Part, part } from '#content/model/part';
import { join } from '#content/model/shape';
import { ball, box, drum } from '#content/model/solids';
import {
  at,
  barFill,
  barTrack,
  button,
  cell,
  coin,
  gem,
  gift,
  glass,
  heart,
  type Picture,
  panel,
  picture,
  rays,
  star,
  writeAtlas,
  writeFont,
} from '#content/picture';
import { slide } from '#content/sound/effect';
import { struck } from '#content/sound/signal/shape';
import { writeSounds } from '#content/sound/writeSounds';

const pictures: Record<string, Picture> = {
  'room/rays.png': picture(600, 600, rays(300, 12, '#ffffff', 0.35)),
  'room/panel.png': picture(260, 260, panel(220, 220), [90, 90, 90, 90]),
  'room/glass.png': picture(200, 80, glass(190, 70), [10, 60, 10, 60]),
  'room/cell.png': picture(180, 160, cell(160, 140)),
  'room/chosen.png': picture(180, 160, cell(160, 140, 'chosen')),
  'room/button.png': picture(340, 140, button(312, 116, 'sun')),
  'room/track.png': picture(120, 44, barTrack(116, 40, true), [2, 30, 2, 30]),
  'room/fill.png': picture(120, 44, barFill(112, 34, 'leaf'), [2, 30, 2, 30]),
  'room/photo.png': picture(
    200,
    200,
    `<rect x="-100" y="-100" width="200" height="200" fill="#ffd1e3"/>${at(0, 0, gift(), 2.6)}`,
  ),
  'room/coin.png': picture(80, 80, coin()),
  'room/heart.png': picture(80, 80, heart()),
  'room/star.png': picture(80, 80, star()),
  'room/gem.png': picture(80, 80, gem()),
};

/** A tray with two rims, on which a ball rolls to and fro through a spinning coin. */
function tray(): Part[] {
  // The sign of x gives the name, so -3.3 makes `Left`. The page's ball script compares this name
  // to choose its way.
  const rim = (x: number) =>
    part(x < 0 ? 'Left' : 'Right', box(0.4, 0.9, 2.4, { round: 0.15 }).paint('#ff5f6d').fade('#d63a5c'))
      .at(x, 0.25, 0)
      .solid('box', { restitution: 0.4 });
  const face = join(drum(0.55, 0.16).turn(90, 0, 0), ball(0.16).at(0, 0, 0.07))
    .paint('#ffc21f')
    .gloss(0.7);
  // The turn ends at 360 degrees, the same pose as 0, so the loop has no jump.
  const spin = clip(
    'spin',
    2,
    {
      coin: {
        turn: [
          [0, [0, 0, 0]],
          [2, [0, 360, 0], 'even'],
        ],
      },
    },
    { loop: true },
  );
  // The trigger sits on the still `Coin`, while the clip turns its child `coin`. Its box is
  // centred at y 1.5 - 0.6 = 0.9 and reaches 1.25 up and down, from -0.35 to 2.15. That takes in
  // the ball, whose centre rolls at 0.5 on a tray top at 0.
  return [
    part('Tray', box(7, 0.5, 2.4, { round: 0.2 }).paint('#fff6e6').fade('#ffcf9c'))
      .at(0, -0.25, 0)
      .solid('box', { friction: 1 }),
    rim(-3.3),
    rim(3.3),
    part('Coin')
      .at(0, 1.5, 0)
      .trigger({ kind: 'box', size: [0.4, 2.5, 2], center: [0, -0.6, 0] })
      .add(part('coin', face))
      .animate([spin], { play: 'spin' }),
    part('Ball', ball(0.5, 32).paint('#4c8df6').fade('#2b5fd0').gloss(0.5))
      .at(-2, 0.6, 0)
      .solid({ kind: 'sphere', radius: 0.5 }, { friction: 1 })
      .body({ mass: 1, gravity: [0, -20, 0] }),
    part('Sun')
      .turn(-55, -30, 0)
      .light({ kind: 'sun', color: '#fff0d2', intensity: 2.6, shadow: { distance: 20, size: 10 } }),
    part('Sky').light({ kind: 'sky', color: '#d8ecff', ground: '#ffc9b0', intensity: 1.1 }),
    part('Camera').at(0, 3.2, 9).turn(-16, 0, 0).camera({ fov: 32, far: 50 }),
  ];
}

/** One of everything that a game's files may hold. */
const make: Make = async (out) => {
  await writeAtlas(out, 'room', pictures);
  // Digits are enough, as the pages show only numbers in this font.
  await writeFont(out, 'digits', { characters: '0123456789', size: 44, ink: '#33263d' });
  await out.write('room.ls', await gltf(tray()));
  const knock = slide({ seconds: 0.12, pitch: (t) => 500 + 300 * t, loud: (t) => struck(t, 0.003, 0.03) });
  await writeSounds(out, '.', { effects: { knock: { make: () => knock } }, format: 'ogg' });
};
export default make;
