import type { Node, Point } from '#engine';
import { SdkUtils } from '../../core/SdkUtils';
import { facade } from '../../facade';

/** A video claim and a normal claim with a check box between them: where they stand, and whether it starts ticked. */
export class ClaimButtons {
  private readonly places: [Point, Point];
  /** From the video claim to its mark, which goes where the claim goes. */
  private readonly offset: Point;

  constructor(
    readonly video: Node,
    readonly normal: Node,
    private readonly mark?: Node | null,
  ) {
    this.places = [placeOf(video), placeOf(normal)];
    this.offset = mark ? { x: mark.x - video.x, y: mark.y - video.y } : { x: 0, y: 0 };
  }

  /** Every n-th show the two change places, if the online parameters want that. */
  place(show: number): void {
    const every = Number(facade.adReceiveCheckBox.changeBtnCount) || 0;
    if (!every) return;
    const [own, other] = show % every === 0 ? [...this.places].reverse() : this.places;
    Object.assign(this.video, own);
    Object.assign(this.normal, other);
    if (this.mark) Object.assign(this.mark, { x: own.x + this.offset.x, y: own.y + this.offset.y });
  }

  /** 0 never, 1 always, N one time in N. */
  static startsTicked(): boolean {
    const chance = Number(facade.adReceiveCheckBox.checkCount) || 0;
    return chance > 0 && SdkUtils.randomInt(chance) === 0;
  }
}

const placeOf = ({ x, y }: Node): Point => ({ x, y });
