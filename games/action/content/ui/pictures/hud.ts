/*
 * Builds what is shown over the town during play, plus a few gradients meant for stretching, as
 * two tables from file name to Picture. Small helpers compose SVG strings, and `picture` gives
 * each drawing its width and height; an optional list of four insets marks the edges that must not
 * stretch. Strings are joined with `+`, so what comes later is painted on top. The tables are
 * filled while the module loads, so a `const` helper has to stand above the first table that calls
 * it. Task pictures are numbered by their place in TASKS: moving an entry changes which file name
 * shows it.
 */
import {
  across,
  at,
  box,
  caption,
  disc,
  down,
  hand,
  iconButton,
  line,
  outwards,
  type Picture,
  picture,
  type Svg,
  shape,
  starPath,
  TONES,
  type ToneName,
} from '#content/picture';
import { HEADS, RIDES, WEAPONS } from '../drawing/goods';
import { arc, glass, hero, NIGHT, plate, stickRing, tag, touch } from '../drawing/hudParts';
import { heroFace } from '../drawing/portraits';
import { type SignName, sign } from '../drawing/signs';

/** What the context button offers (yellow) or gives up (dark, with a red arrow), and the word below it. */
const CONTEXT: Record<string, [sign: SignName, word: string]> = {
  canDrop: ['pickUp', '捡起'],
  turnOff: ['drop', '长按丢下'],
  canCar: ['car', '上车'],
  carOff: ['car', '下车'],
  canHorse: ['horse', '骑马'],
  carOffHorse: ['horse', '下马'],
  canMecha: ['mecha', '驾驶'],
  carOffMecha: ['mecha', '离开'],
  CanFlyCattle: ['cow', '骑牛'],
  carOffFlyCattle: ['cow', '下来'],
};
/**
 * Sits up and to the right of the button's middle, because y grows downwards in SVG and -40 is
 * therefore up. `context` adds it after the button, so it lies on top.
 */
const out = (): Svg =>
  at(
    40,
    -40,
    disc(0, 0, 22, { fill: down('#ff8a6b', '#e2382f'), stroke: '#fff', strokeWidth: 3 }) +
      at(0, 0, sign('out'), 0.95),
  );
/**
 * The map runs at once, so CONTEXT and `out` must already be set here. Its pairs of file name and
 * picture are spread into `hud`, so a new entry in CONTEXT gets its picture without another line
 * there.
 */
const context = Object.entries(CONTEXT).map(([state, [name, word]]): [string, Picture] => {
  // The state's name decides the look: `carOffHorse` counts as leaving, `canHorse` and
  // `CanFlyCattle` do not. A new way of getting off whose name lacks this prefix would come out
  // yellow and without the arrow.
  const leaving = state.startsWith('carOff');
  // Letting go of a thing also gives something up, but its name lacks the prefix, so it is matched
  // whole.
  const held = state === 'turnOff';
  // Three looks come out of the two flags. `canCar` is yellow and glows; `turnOff` is dark with no
  // glow and no arrow; `carOff` is dark with no glow and has the arrow.
  const drawing =
    touch(112, leaving || held ? 'night' : 'sun', name, { word, glow: !leaving && !held }) +
    (leaving ? out() : '');
  // The state goes into the file name unchanged, capitals included: `CanFlyCattle` becomes
  // `hud/CanFlyCattle.png`. The picture is taller than wide to make room for the word under the
  // 112 button.
  return [`hud/${state}.png`, picture(170, 190, drawing)];
});

/** Steering and pedals: arrows on round plates. */
function key(size: number, turn: number, count: number, tone: 'leaf' | 'night'): Picture {
  // All chevrons go into one path and point up at first; `turn` then aims them, so -90 gives left,
  // 90 right and 180 down.
  const arrows = Array.from({ length: count }, (_, i) => {
    // Centres the stack on zero whatever the count. One chevron gets y = 0; two get 12 and -12, so
    // the pair on the gas pedal reaches from 24 to -24.
    const y = (count - 1) * 12 - i * 24;
    // A chevron is 24 tall, the same as the step between them, so the tip of one is level with the
    // feet of the next.
    return `M-24 ${y + 12}L0 ${y - 12}L24 ${y + 12}`;
  }).join('');
  // The same arrows are drawn twice, first in the tone's ink and then in white. The ink lies 3
  // lower on night plates and 5 lower on the others, which leaves a dark edge showing under the
  // white.
  const drawing =
    plate(size, tone) +
    at(0, tone === 'night' ? 3 : 0, line(arrows, TONES[tone].ink, 12), 1, turn) +
    at(0, tone === 'night' ? 0 : -5, line(arrows, '#fff', 12), 1, turn);
  // Leaves 12 free on each side of the plate: a plate of 136 gets a picture of 160.
  return picture(size + 24, size + 24, drawing);
}

/**
 * Both looks use the same path and the same outer stroke of 0.24 of the size, so a star can change
 * from missing to won without its outline growing or shifting.
 */
const star = (size: number, won: boolean): Svg => {
  // The path is kept well below `size` because strokes widen it. At 46 the radius passed is 16.56,
  // and the outer stroke of 11.04 adds half its width, 5.52, beyond the path.
  const path = starPath(size * 0.36, 0.55);
  const gold = down('#fff0a0', '#ffb01f');
  // The gold stroke is narrower than the ink beneath it, so a dark rim stays visible: at 46 the
  // strokes are 4.6 and 11.04 wide, which leaves 3.22 of ink around the gold.
  return won
    ? shape(path, { fill: TONES.sun.ink, stroke: TONES.sun.ink, strokeWidth: size * 0.24 }) +
        shape(path, { fill: gold, stroke: gold, strokeWidth: size * 0.1 })
    : shape(path, { fill: NIGHT, stroke: NIGHT, strokeWidth: size * 0.24, opacity: 0.55 }) +
        shape(path, {
          fill: '#fff',
          fillOpacity: 0.26,
          stroke: '#fff',
          strokeOpacity: 0.5,
          strokeWidth: size * 0.05,
        });
};

/** Bars stretch in their middle; their ends stay round. */
const fill = (height: number, top: string, bottom: string, shine = true): Picture => {
  // Room for two round ends, each half a height wide, and a straight piece one height long between
  // them.
  const width = height * 2;
  // The shine is long enough for its own round ends to fall in the parts that do not stretch. At
  // height 26 it is 31.2 wide and reaches 15.6 from the middle, while the stretching strip ends 1
  // from the middle.
  const drawing =
    box(0, 0, width, height, height / 2, { fill: down(top, bottom) }) +
    (shine
      ? box(0, -height * 0.24, width - height * 0.8, height * 0.18, height * 0.09, {
          fill: '#fff',
          opacity: 0.55,
        })
      : '');
  // Keeps all but a strip of 2 in the middle from stretching: at height 26 the picture is 52 wide
  // and 25 stays fixed at either end. Both ends are fixed, so a bar narrower than the two together
  // has no middle left to give.
  return picture(width, height, drawing, [0, height - 1, 0, height - 1]);
};
/**
 * The picture is 4 larger than the box both ways because half of the 3 wide stroke falls outside
 * it. At height 34 the picture is 72 wide with 34 fixed at either end, leaving 4 to stretch. The
 * bars made by `fill` are lower than these tracks, 26 against 34 and 12 against 18.
 */
const track = (height: number): Picture =>
  picture(
    height * 2 + 4,
    height + 4,
    box(0, 0, height * 2, height, height / 2, {
      fill: NIGHT,
      fillOpacity: 0.8,
      stroke: '#fff',
      strokeOpacity: 0.92,
      strokeWidth: 3,
    }),
    [0, height, 0, height],
  );

/**
 * The drawing is passed as an async function, not as a string, because the hero's face has to be
 * awaited. The tone alone tells the states apart, except that `dead` also crosses the face out.
 */
const life = (tone: ToneName, dead = false): Picture =>
  picture(112, 112, async () => {
    // Two separate strokes in one path, corner to corner, 52 across.
    const cross = 'M-26-26L26 26M26-26L-26 26';
    // The cross comes after the hero so that it covers the face. Its dark line of 17 goes under
    // the light one of 8, leaving a border of 4.5 on either side.
    return (
      hero(await heroFace(), 96, tone) + (dead ? line(cross, '#7a1616', 17) + line(cross, '#ff6f5f', 8) : '')
    );
  });

/** On a button's ring: what pressing it does now. */
const badge = (name: SignName): Picture =>
  picture(
    64,
    64,
    disc(0, 0, 28, { fill: '#ffd84a', stroke: TONES.sun.ink, strokeWidth: 3 }) +
      at(0, 0, sign(name, TONES.sun.ink, '#ffd84a'), 0.72),
  );

/**
 * Takes a finished head, so the same drawing can serve elsewhere at another scale; the panda here
 * is also one of the TASKS. The disc with its stroke is 75.5 across and fits the 84 picture.
 */
const bossHead = (head: Svg): Picture =>
  picture(
    84,
    84,
    disc(0, 0, 36, { fill: down('#ff8a6b', '#c22c2c'), stroke: '#fff', strokeWidth: 3.5 }) +
      at(0, 1, head, 1.02),
  );
/**
 * A larger, blue counterpart to `bossHead`: the disc with its stroke is 116 across in a picture of
 * 128, and the head is scaled to 1.5 to match.
 */
const policeHead = (head: Svg): Picture =>
  picture(
    128,
    128,
    disc(0, 0, 56, { fill: down('#5f86e0', '#2d4590'), stroke: '#fff', strokeWidth: 4 }) +
      at(0, 2, head, 1.5),
  );

/** Small pictures of what a task hunts. */
const TASKS: Svg[] = [
  RIDES.car(),
  HEADS.person(),
  HEADS.tree(),
  HEADS.sheep(),
  at(-4, 6, RIDES.taxi(), 0.8) + at(12, -10, WEAPONS.sword(), 0.8),
  HEADS.bear(),
  HEADS.castle(),
  HEADS.rabbit(),
  RIDES.flyingCow(),
  RIDES.mecha(),
  HEADS.panda(),
];

/**
 * The top left bracket, with two arms of 16 meeting at -46, -46. It is drawn around zero so that
 * turning it about the middle gives the other three.
 */
const corner = 'M-30-46H-46V-30';
/**
 * `mechaCross` calls this twice, first wide and dark, then narrow and white. Widths of 9 and 5
 * leave a dark edge of 2 on both sides of the white, which keeps the brackets visible on a bright
 * background.
 */
const corners = (color: string, width: number, opacity = 1): Svg =>
  [0, 90, 180, 270].map((turn) => at(0, 0, line(corner, color, width, { opacity }), 1, turn)).join('');

/** Everything that lies over the town while one plays. */
export const hud: Record<string, Picture> = {
  'hud/hoof.png': picture(200, 200, touch(172, 'coral', 'hoof')),
  'hud/weapon.png': picture(200, 200, touch(172, 'coral', 'weapon')),
  'hud/sword.png': picture(200, 200, touch(172, 'coral', 'sword')),
  'hud/guns.png': picture(200, 200, touch(172, 'coral', 'twinGuns')),
  'hud/neck.png': picture(142, 142, touch(116, 'sky', 'neck')),
  'hud/neckOff.png': picture(142, 142, touch(116, 'stone', 'neck')),
  'hud/flight.png': picture(142, 142, touch(116, 'sky', 'flight')),
  'hud/jump.png': picture(134, 134, touch(108, 'night', 'jump')),
  'hud/crazy.png': picture(130, 130, touch(104, 'night', 'crazy')),
  'hud/recruit.png': picture(150, 150, touch(96, 'leaf', 'recruit')),
  'hud/giveAntlers.png': picture(130, 48, tag(0, 0, '发鹿角', 30)),
  'hud/takeAntlers.png': picture(130, 48, tag(0, 0, '收鹿角', 30)),
  'hud/hello.png': picture(120, 120, touch(96, 'leaf', 'hello')),
  'hud/dance.png': picture(120, 120, touch(96, 'leaf', 'dance')),
  ...Object.fromEntries(context),
  'hud/dropSword.png': picture(170, 190, touch(112, 'night', 'dropSword', { word: CONTEXT.turnOff![1] })),
  'hud/hold.png': picture(144, 144, arc(63, 0, 1, '#ffd84a', 10)),
  'hud/hint.png': picture(
    176,
    176,
    disc(0, 0, 66, { fill: 'none', stroke: TONES.sun.ink, strokeWidth: 15 }) +
      disc(0, 0, 66, { fill: 'none', stroke: '#ffd84a', strokeWidth: 10 }) +
      disc(0, 0, 80, { fill: 'none', stroke: '#ffd84a', strokeWidth: 4, opacity: 0.4 }),
  ),
  'hud/hand.png': picture(130, 150, at(0, 0, hand(), 1.25)),
  'hud/person.png': picture(64, 64, at(0, 0, HEADS.person(), 0.9)),
  'hud/grab.png': badge('grab'),
  'hud/takeSword.png': badge('sword'),
  'hud/aim.png': picture(420, 62, tag(0, 0, '滑动屏幕，把准星对准路人', 30)),

  'hud/stick.png': picture(250, 250, stickRing()),
  'hud/lean.png': picture(250, 250, arc(116, -0.09, 0.09, '#ffd84a', 9)),
  'hud/knob.png': picture(
    112,
    112,
    at(0, 0, plate(88, 'milk'), 1) + disc(0, -4, 27, { fill: down('#dde3f4', '#ffffff') }),
  ),
  'hud/left.png': key(136, -90, 1, 'night'),
  'hud/right.png': key(136, 90, 1, 'night'),
  'hud/gas.png': key(172, 0, 2, 'leaf'),
  'hud/brake.png': key(128, 180, 1, 'night'),

  'hud/pause.png': picture(108, 112, iconButton(88, 'night', 'pause', { radius: 32 })),
  'hud/life.png': life('leaf'),
  'hud/lifeHurt.png': life('sun'),
  'hud/lifeWeak.png': life('coral'),
  'hud/lifeOut.png': life('stone', true),
  'hud/track.png': track(34),
  'hud/leaf.png': fill(26, TONES.leaf.top, TONES.leaf.bottom),
  'hud/sun.png': fill(26, TONES.sun.top, TONES.sun.bottom),
  'hud/coral.png': fill(26, TONES.coral.top, TONES.coral.bottom),
  'hud/lost.png': fill(26, '#fff7dc', '#fff0c4', false),
  'hud/smallTrack.png': track(18),
  'hud/smallSun.png': fill(12, TONES.sun.top, TONES.sun.bottom, false),
  'hud/smallLost.png': fill(12, '#fff7dc', '#fff0c4', false),
  'hud/starOff.png': picture(54, 54, star(46, false)),
  'hud/star.png': picture(54, 54, star(46, true)),
  'hud/glass.png': picture(64, 64, glass(0, 0, 60, 60, 26), [29, 29, 29, 29]),
  'hud/well.png': picture(68, 68, box(0, 0, 64, 64, 20, { fill: '#fff', fillOpacity: 0.16 })),
  'hud/clock.png': picture(212, 60, glass(0, 0, 204, 52) + at(-74, 0, sign('clock', '#ffd84a'), 0.62)),
  'hud/clockLate.png': picture(
    212,
    60,
    box(0, 0, 204, 52, 26, { fill: down('#ff8a6b', '#e2382f'), stroke: '#fff', strokeWidth: 3 }) +
      at(-74, 0, sign('clock'), 0.62),
  ),
  ...Object.fromEntries(
    TASKS.map((drawing, i) => [`hud/task${i + 1}.png`, picture(68, 68, at(0, 1, drawing, 0.92))]),
  ),

  'hud/aid.png': picture(
    68,
    68,
    box(0, 0, 54, 48, 13, { fill: down('#ff8a6b', '#e2382f') }) +
      box(0, 0, 34, 11, 3, { fill: '#fff' }) +
      box(0, 0, 11, 34, 3, { fill: '#fff' }),
  ),
  'hud/goal.png': picture(
    88,
    88,
    disc(0, 0, 40, { fill: NIGHT, fillOpacity: 0.8 }) +
      disc(0, 0, 37, { fill: 'none', stroke: '#ffd84a', strokeWidth: 6 }),
  ),
  'hud/goalArrow.png': picture(
    60,
    44,
    line('M0-11L19 9H-19Z', NIGHT, 14) + shape('M0-11L19 9H-19Z', { fill: '#ffd84a' }),
  ),

  'hud/dog.png': bossHead(HEADS.dog()),
  'hud/panda.png': bossHead(HEADS.panda()),
  'hud/sheep.png': policeHead(HEADS.sheep()),
  'hud/bear.png': policeHead(HEADS.bear()),
  'hud/rabbit.png': policeHead(HEADS.rabbit()),
  ...Object.fromEntries(
    Object.entries({ sheep: '绵羊警察出动', bear: '大熊警察出动', rabbit: '兔子警察出动' }).map(
      ([name, text]) => [
        `hud/${name}Title.png`,
        picture(340, 70, caption(0, 0, 48, text, { ink: '#22336e' })),
      ],
    ),
  ),
  'hud/skip.png': picture(
    156,
    74,
    glass(0, 0, 148, 66, 33, 0.6) +
      caption(-20, 0, 31, '跳过') +
      at(42, 0, shape('M-14-9L-2 0L-14 9ZM2-9L14 0L2 9Z', { fill: '#fff', stroke: '#fff', strokeWidth: 4 })),
  ),

  'hud/cross.png': picture(
    44,
    44,
    disc(0, 0, 15, { fill: 'none', stroke: NIGHT, strokeOpacity: 0.5, strokeWidth: 7 }) +
      disc(0, 0, 15, { fill: 'none', stroke: '#fff', strokeWidth: 3.5 }) +
      disc(0, 0, 3.5, { fill: '#fff' }),
  ),
  'hud/mechaCross.png': picture(
    112,
    112,
    corners(NIGHT, 9, 0.45) + corners('#fff', 5) + disc(0, 0, 5, { fill: '#ff5a45' }),
  ),
  'hud/banner.png': picture(
    660,
    112,
    box(0, 0, 640, 104, 0, {
      fill: across(['#ff9a2b', 0], ['#ff9a2b', 0.92, 0.25], ['#f2543f', 0.92, 0.75], ['#f2543f', 0]),
    }) +
      at(-206, 0, HEADS.sheep(), 1.35, -16) +
      caption(34, -2, 62, '正义必胜', { ink: '#7a1616' }),
  ),
  'hud/warning.png': picture(190, 62, tag(0, 0, '通缉升级！', 30, '#c22c2c')),
};

/** Soft light and shade, drawn small and stretched over the whole screen. */
export const shades: Record<string, Picture> = {
  'menu/dim.png': picture(8, 8, box(0, 0, 8, 8, 0, { fill: '#1b1450', fillOpacity: 0.62 })),
  'menu/night.png': picture(8, 8, box(0, 0, 8, 8, 0, { fill: NIGHT })),
  'shade/top.png': picture(8, 140, box(0, 0, 8, 140, 0, { fill: down(['#16204e', 0.42], ['#16204e', 0]) })),
  'shade/bottom.png': picture(8, 180, box(0, 0, 8, 180, 0, { fill: down(['#2a1b5c', 0], ['#2a1b5c', 0.5]) })),
  'shade/hurt.png': picture(
    260,
    130,
    box(0, 0, 260, 130, 0, { fill: outwards(['#ff2f3f', 0, 0.7], ['#ff2f3f', 0.62, 1]) }),
  ),
  'shade/hit.png': picture(
    128,
    128,
    disc(0, 0, 64, { fill: outwards(['#ff1f30', 0.95, 0], ['#ff1f30', 0.6, 0.45], ['#ff1f30', 0, 1]) }),
  ),
  'shade/police.png': picture(
    260,
    8,
    box(0, 0, 260, 8, 0, {
      fill: across(['#ff3050', 0.42, 0], ['#ff3050', 0, 0.3], ['#2f5fff', 0, 0.7], ['#2f5fff', 0.42, 1]),
    }),
  ),
};
