/*
 * Builds panels, title bands, list cells and glass plates as SVG text centred on 0, 0. Each one is
 * a pile of boxes joined from back to front, so the order of the terms is the order of painting.
 * Gradients and blurs are only references by id; `document` has to wrap the drawing for them to be
 * defined.
 */
import { blur, down } from './paint';
import { at, box, line, type Svg, shape } from './shapes';
import { softShadow } from './slab';
import { caption } from './text';
import { COLORS, TONES, type ToneName } from './tones';

/** A cream sheet in a coloured frame. */
export function panel(width: number, height: number, tone: ToneName = 'sky', radius = 52, frame = 17): Svg {
  const { shine, top, bottom, lip, ink } = TONES[tone];
  const wellRadius = radius - frame * 0.7;
  const wellWidth = width - 2 * frame;
  // The 10 is the strip of lip left showing below the face. At height 400 the face runs from -200
  // to 190 and the well from -183 to 173, so the frame is 17 wide above and below.
  const wellHeight = height - 2 * frame - 10;
  return (
    softShadow(width - 12, height, radius, 14, 12, 0.38) +
    box(0, 0, width, height, radius, { fill: lip, stroke: ink, strokeWidth: 7 }) +
    box(0, -5, width, height - 10, radius, { fill: down(top, bottom) }) +
    box(0, -5, width - 8, height - 18, radius - 4, {
      fill: 'none',
      stroke: down([shine, 1, 0], [shine, 0.5, 0.15], [shine, 0, 0.5]),
      strokeWidth: 5,
    }) +
    // The sliver of dark above the cream is the frame's shadow on it.
    box(0, -5, wellWidth, wellHeight, wellRadius, { fill: lip, opacity: 0.55 }) +
    box(0, -2.5, wellWidth, wellHeight - 5, wellRadius, { fill: COLORS.cream }) +
    box(0, -2.5, wellWidth - 6, wellHeight - 11, wellRadius - 3, {
      fill: 'none',
      stroke: '#fff',
      strokeWidth: 5,
      strokeOpacity: 0.9,
    })
  );
}

/** A title band; its tails reach out 0.62 of the height on both sides. */
export function ribbon(width: number, height: number, text = '', tone: ToneName = 'berry'): Svg {
  const { shine, top, bottom, lip, ink } = TONES[tone];
  const x = width / 2;
  const tail = height * 0.62;
  const upper = -height * 0.2;
  // At height 100 the band runs from -50 to 50 and the tails from -20 to 66, so they hang 16 below
  // it.
  const lower = upper + height * 0.86;
  const end = x + tail;
  const inner = x - tail * 0.55;
  // The right tail with its notch, then the dark fold that joins it to the band's lower edge. Its
  // inner end starts behind the band, where the band covers it.
  const side =
    shape(`M${inner} ${upper}H${end}L${x + tail * 0.58} ${upper + height * 0.43}L${end} ${lower}H${inner}Z`, {
      fill: down(bottom, lip),
      stroke: ink,
      strokeWidth: 6,
    }) + shape(`M${x - 6} ${height / 2 - 4}H${inner}V${lower}Z`, { fill: ink });
  // The tails must come before the band, which hides their inner ends. The left one is the right
  // one mirrored, so both change together.
  return (
    box(0, 12, width, height, height * 0.2, { fill: COLORS.shadow, opacity: 0.3, filter: blur(7) }) +
    side +
    `<g transform="scale(-1 1)">${side}</g>` +
    box(0, 0, width, height, height * 0.22, { fill: lip, stroke: ink, strokeWidth: 6 }) +
    box(0, -3.5, width, height - 7, height * 0.22, { fill: down(top, bottom) }) +
    box(0, -3.5, width - 8, height - 15, height * 0.2, {
      fill: 'none',
      stroke: down([shine, 1, 0], [shine, 0.4, 0.3], [shine, 0, 0.8]),
      strokeWidth: 4,
    }) +
    line(`M${20 - x} ${height / 2 - 17}H${x - 20}`, shine, 2.5, { strokeOpacity: 0.5, dash: '9 8' }) +
    (text ? at(0, -4, caption(0, 0, height * 0.56, text, { ink, spacing: height * 0.03 })) : '')
  );
}

type CellState = 'plain' | 'chosen' | 'locked' | 'done' | 'today' | 'special';

/**
 * A state with a `glow` gets a blurred halo in `cell`; one without has none.
 */
const CELLS: Record<CellState, { face: [string, string]; edge: string; lip: string; glow?: string }> = {
  plain: { face: ['#ffffff', '#fbf3e6'], edge: COLORS.cellEdge, lip: COLORS.cellLip },
  chosen: { face: ['#eaffd6', '#c5f5a6'], edge: TONES.leaf.bottom, lip: TONES.leaf.lip, glow: '#35c35a' },
  locked: { face: ['#dcdbe8', '#cbcadb'], edge: '#bdbbd0', lip: '#a9a6c0' },
  done: { face: ['#f3ecdf', '#e9dfce'], edge: '#e6d9c4', lip: '#d8c9b4' },
  today: { face: ['#fff6cf', '#ffe08a'], edge: TONES.sun.bottom, lip: TONES.sun.lip, glow: '#ffc531' },
  special: { face: ['#efe4ff', '#cdb4ff'], edge: TONES.grape.top, lip: TONES.grape.lip },
};

/** One place in a list or grid. */
export function cell(width: number, height: number, state: CellState = 'plain', radius = 28): Svg {
  const { face, edge, lip, glow } = CELLS[state];
  // The halo is 6 larger on each side, and its radius grows by the same 6 to keep the corners
  // parallel. Lip and face are equal in size but 6 apart in height, so that much lip shows below.
  // With its stroke the lip ends 5.5 below height / 2, and a picture needs room for that.
  return (
    (glow
      ? box(0, 0, width + 12, height + 12, radius + 6, { fill: glow, opacity: 0.45, filter: blur(6) })
      : '') +
    box(0, 3, width, height, radius, { fill: lip, stroke: lip, strokeWidth: 5 }) +
    box(0, -3, width, height, radius, { fill: down(...face), stroke: edge, strokeWidth: 5 })
  );
}

/** Dark glass behind live numbers and labels. */
export const glass = (width: number, height: number, opacity = 0.52, radius = height / 2): Svg =>
  box(0, 0, width, height, radius, {
    fill: COLORS.glass,
    fillOpacity: opacity,
    stroke: '#fff',
    strokeOpacity: 0.35,
    strokeWidth: 2.5,
  });
