/** Short words for the nodes of a layout. Each is a kind, its properties, and what lies in it. */
import type {
  LayoutAnimation,
  LayoutFile,
  LayoutNode,
  LayoutPages,
  LayoutProps,
} from '#engine/layout/schema';

/** Keeps a node's middle at a distance from its parent's middle; it also turns and grows around it. */
export const middle = (x: number, y: number): LayoutProps => ({
  centerX: x,
  centerY: y,
  anchorX: 0.5,
  anchorY: 0.5,
});

/** The same for nodes whose `x` and `y` are moved by code or timelines. */
export const point = (x: number, y: number): LayoutProps => ({ x, y, anchorX: 0.5, anchorY: 0.5 });

/** Fills the parent. */
export const FULL: LayoutProps = { left: 0, right: 0, top: 0, bottom: 0 };

const node =
  (kind: LayoutNode['kind']) =>
  (props: LayoutProps, ...children: LayoutNode[]): LayoutNode =>
    children.length ? { kind, props, children } : { kind, props };

/** A plain container. */
export const group = node('Node');
/**
 * The part of the screen that is wholly the game's. Everything of a screen but its background lies in one, directly under
 * the root; `minWidth` and `minHeight` tell what its content needs, so that it is shown smaller on flat screens.
 */
export const safeArea = node('SafeArea');
/** Shows only what lies inside its width and height. */
export const panel = node('Panel');
export const player = node('Player');

export const image = (skin: string, props: LayoutProps = {}, ...children: LayoutNode[]): LayoutNode =>
  node('Image')({ skin, ...props }, ...children);

/** A picture that gives way under the finger, with all that lies on it. */
export const button = (skin: string, props: LayoutProps, ...children: LayoutNode[]): LayoutNode =>
  node('Button')({ skin, ...props }, ...children);

/** A button that stays on or off. */
export const toggle = (
  [off, on]: [off: string, on: string],
  props: LayoutProps,
  ...children: LayoutNode[]
): LayoutNode => node('Toggle')({ skin: off, selectedSkin: on, ...props }, ...children);

/** A track with a part that fills it. */
export const bar = (
  [track, part]: [track: string, part: string],
  props: LayoutProps,
  ...children: LayoutNode[]
): LayoutNode => node('ProgressBar')({ skin: track, bar: part, ...props }, ...children);

/** The same with a knob for the finger. */
export const slider = (
  [track, part, knob]: [track: string, part: string, knob: string],
  props: LayoutProps,
): LayoutNode => node('Slider')({ skin: track, bar: part, knob, ...props });

/** Another layout, built in place; `src` is its path without ending. A `script` in it resets that script's properties. */
export const embed = (src: string, props: LayoutProps = {}, ...scripts: LayoutNode[]): LayoutNode =>
  node('Embed')({ src, ...props }, ...scripts);

/** Live text in the phone's own font, for sentences that change. */
export const label = (text: string, props: LayoutProps): LayoutNode => node('Label')({ text, ...props });

/** Live text in a drawn font. */
export const digits = (text: string, font: string, props: LayoutProps): LayoutNode =>
  node('BitmapLabel')({ text, font, ...props });

/** Repeats `cell` for each of its data. */
export const list = (props: LayoutProps, cell: LayoutNode): LayoutNode => node('List')(props, cell);

/** Behaviour for the node that it lies in. Texts that start with "@" become the node of that name. */
export const script = (runtime: string, props: LayoutProps = {}): LayoutNode =>
  node('Script')({ runtime, ...props });

export type Animations = Record<string, LayoutAnimation>;

/** The root of a screen, 720 × 1280 until it takes the phone's height. */
export const screen = (runtime: string, children: LayoutNode[], animations?: Animations): LayoutFile => ({
  kind: 'Screen',
  props: { runtime, width: 720, height: 1280 },
  children,
  ...(animations && { animations }),
});

export const view = (
  props: LayoutProps,
  children: LayoutNode[],
  animations?: Animations,
  pages?: Record<string, LayoutPages>,
): LayoutFile => ({
  kind: 'View',
  props,
  children,
  ...(animations && { animations }),
  ...(pages && { pages }),
});
