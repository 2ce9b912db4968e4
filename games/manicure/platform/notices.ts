/*
 * Builds small interface pieces on the stage or a given parent: text notices, a touch-blocking
 * mask, picture buttons and a dialog with two answers. The dialog combines the others: it lays a
 * mask over the stage, grows a panel above it, adds two picture buttons once the panel is open,
 * and passes on the chosen answer after both layers are gone.
 */
import { Button, Ease, Image, Label, Node, stage, tween } from '#engine';

/** Notices and small buttons that some hosts ask for. */

const GROW_MS = 500;
const SHRINK_MS = 300;
const MASK_ORDER = 9998;

interface Spot {
  parent?: Node;
  x?: number;
  y?: number;
}

interface TextSpot extends Spot {
  size?: number;
  color?: string;
}

const HEALTH: [text: string, x: number, y: number][] = [
  ['健康游戏忠告', 294, 0],
  ['抵制不良游戏，拒绝盗版游戏   注意自我保护，谨防受骗上当', 64, 40],
  ['适度游戏益脑，沉迷游戏伤身   合理安排时间，享受健康生活', 64, 80],
];

export function createHealthInfo({
  parent = stage,
  x = 0,
  y = 0,
  size = 22,
  color = '#000000',
}: TextSpot): void {
  // The lines hang on one box, so x and y move them together and their own offsets stay relative
  // to it.
  const box = parent.add(Object.assign(new Node(), { x, y }));
  for (const [text, left, top] of HEALTH)
    box.add(Object.assign(new Label(text), { x: left, y: top, fontSize: size, color }));
}

export function createRightsInfo(
  { parent = stage, x = 0, y = 0, size = 20, color = '#000000' }: TextSpot,
  holder: string,
  registration: string,
): void {
  const text = `著作权人：${holder}     软著登记号：${registration}`;
  parent.add(Object.assign(new Label(text), { x, y, fontSize: size, color }));
}

/** Keeps all touches from what lies below, also beyond the design's edges. */
export function createMaskLayer(alpha = 1): Node {
  // The offsets are half of what is added to the size, so the overhang is even: a stage 700 wide
  // gets a mask 900 wide, from -100 to 800. The caller has to add the node itself.
  const mask = Object.assign(new Node(), { x: -100, y: -200, alpha, blocksTouch: true });
  Object.assign(mask, { width: stage.width + 200, height: stage.height + 400 });
  mask.fillRect(0, 0, mask.width, mask.height, '#000000');
  return mask;
}

export function createButton(skin: string, onClick: () => void, parent: Node = stage): Button {
  const button = parent.add(Object.assign(new Button(skin), { anchorX: 0.5, anchorY: 0.5 }));
  button.on('click', onClick);
  return button;
}

/**
 * Takes the picture first and returns a function for the place and the click, so one picture can
 * be put in many spots.
 */
const small =
  (skin: string) =>
  ({ parent = stage, x = 0, y = 0 }: Spot, onClick: () => void): void => {
    const picture = parent.add(Object.assign(new Image(skin), { x, y }));
    picture.on('click', onClick);
  };
export const createQuitBtton = small('common/quitbtton_01.png');
export const createPrivacyBtn = small('privacy/ys_04.png');

/** "The video was not watched to its end": one of two answers, once. */
export function createVideoNotViewTip(onAgain: () => void, onLeave: () => void): void {
  const mask = stage.add(Object.assign(createMaskLayer(0.8), { zOrder: MASK_ORDER }));
  const panel = stage.add(new Image('common/videotip_01.png'));
  // One above the mask, which would otherwise keep touches from the panel's buttons. The scale of
  // 0 is where the growing starts.
  Object.assign(panel, { zOrder: MASK_ORDER + 1, pivotX: 280, pivotY: 155, scaleX: 0, scaleY: 0 });
  Object.assign(panel, { x: stage.width / 2, y: stage.height / 2 });
  // Shared by both buttons. They are still there during the 300 ms of shrinking, when another
  // click would start a second ending.
  let answered = false;
  const answer = (call: () => void) => (): void => {
    if (answered) return;
    answered = true;
    tween(panel, { scaleX: 0, scaleY: 0 }, SHRINK_MS, {
      ease: Ease.strongOut,
      // The answer comes last, so whatever it opens does not meet the old mask.
      onDone: () => {
        panel.destroy();
        mask.destroy();
        call();
      },
    });
  };
  tween(panel, { scaleX: 1, scaleY: 1 }, GROW_MS, {
    ease: Ease.backOut,
    // The buttons are added only now, so no answer can interrupt the growing.
    onDone: () => {
      small('common/videotip_02.png')({ parent: panel, x: 283, y: 212 }, answer(onAgain));
      small('common/videotip_03.png')({ parent: panel, x: 0, y: 212 }, answer(onLeave));
    },
  });
}
