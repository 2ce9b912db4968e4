/** What the screens share. Their root is 750 × 1334 until it takes the phone's height. */
import { button, group, image, label, middle, scale, timeline, view } from '#content/layout';
import type { LayoutAnimation, LayoutFile, LayoutNode, LayoutProps } from '#engine/layout/schema';

const WHITE = '#ffffff';
const COCOA = '#5b2a3a';

/** The whole page, also what lies beside the stage on a wide screen. */
export const COVER: LayoutProps = { left: -1200, right: -1200, top: 0, bottom: 0 };

export const page = (
  controller: string,
  children: LayoutNode[],
  animations?: Record<string, LayoutAnimation>,
): LayoutFile => view({ runtime: `view/${controller}`, width: 750, height: 1334 }, children, animations);

const centred = (size: number): LayoutProps => ({
  width: 560,
  height: size * 1.4,
  fontSize: size,
  bold: true,
  align: 'center',
  valign: 'middle',
});

/** Dark words on cream. */
export const words = (text: string, size: number, props: LayoutProps): LayoutNode =>
  label(text, { ...centred(size), color: COCOA, ...props });

/** White words with an edge, for whatever lies below. */
export const shout = (text: string, size: number, props: LayoutProps): LayoutNode =>
  label(text, { ...centred(size), color: WHITE, stroke: size * 0.2, strokeColor: COCOA, ...props });

/** A pop-up is there at once, and settles in a quarter of a second: nobody waits for it between two tries. */
export const popUp = (target: string): LayoutAnimation =>
  timeline('once', scale(target, { 0: [0.6, 'backOut'], 6: 1 }));

/** A pop-up over the dimmed game. `name` is its wooden frame, `below` how far under the middle it hangs. */
export const dialog = (
  controller: string,
  { name, width, height, below = 0 }: { name: string; width: number; height: number; below?: number },
  children: LayoutNode[],
): LayoutFile =>
  page(
    controller,
    [
      image('ui/dialMask.png', { ...COVER, alpha: below ? 0.32 : 0.62, blocksTouch: true }),
      group(
        { var: name, ...middle(0, below), width, height },
        image('ui/tanchuang-2.png', { ...middle(0, 0), width: width + 80, height: height + 90 }),
        ...children,
      ),
    ],
    { open: popUp(name) },
  );

export const closeButton = (width: number, height: number): LayoutNode =>
  button('uiTwo/guanbi.png', { var: 'btnClose', ...middle(width / 2 - 22, 22 - height / 2) });

export const captioned = (name: string, place: LayoutProps, ...captions: LayoutNode[]): LayoutNode =>
  button('ui/anniu.png', { var: name, ...place }, ...captions);

/** Says that a video comes first. Lies on a button, before its words. */
export const adMark = (x: number, y: number, name?: string): LayoutNode =>
  image(
    'uiTwo/ad.png',
    { var: name, ...middle(x, y), mouseEnabled: false },
    label('AD', { ...centred(26), width: 76, height: 44, color: WHITE }),
  );

/** A lock with a few words beside it. */
export const lockBadge = (text: string, size: number, props: LayoutProps): LayoutNode =>
  image(
    'uiTwo/suo.png',
    props,
    label(text, { x: 44, y: 25 - size / 2, fontSize: size, bold: true, color: WHITE }),
  );
