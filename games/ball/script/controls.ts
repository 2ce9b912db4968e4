import type { Node } from '#engine';
import { FastLinkAdReceiveCheckBox } from '#sdk';
import { GameGlobals } from '../GameGlobals';

/** Binds a button: it clicks audibly, then acts. */
export function onClick(button: Node, action: () => void): void {
  button.on('click', () => {
    GameGlobals.PlaySound('but');
    action();
  });
}

interface VideoChoice {
  /** Ticked, it puts the video claim where the plain choice was. */
  checkBox: Node;
  checkMark: Node;
  /** The same reward as the big video button, as a text link. */
  claim: Node;
  /** The choice without a video. */
  plain: Node;
}

/** The small choice under a reward's video button. Where the SDK offers no check box, only the plain choice shows, a little late. */
export function offerVideoChoice({ checkBox, checkMark, claim, plain }: VideoChoice): void {
  const onCheckChange = (): void => {
    claim.visible = checkMark.visible;
    plain.visible = !checkMark.visible;
  };
  onClick(checkBox, () => {
    checkMark.visible = !checkMark.visible;
    onCheckChange();
  });
  const show = (offered: boolean): void => {
    plain.visible = true;
    checkBox.visible = offered;
    claim.visible = offered;
  };
  FastLinkAdReceiveCheckBox.ins.showCheckBox(
    show,
    claim,
    plain,
    checkMark,
    undefined,
    undefined,
    onCheckChange,
  );
}
