import {
  type Image,
  type Label,
  type Node,
  type Player,
  type Point,
  Script,
  sequence,
  timer,
  tween,
} from '#engine';
import { facade } from '../../../facade';

/** One prize of the list that a game hands over. */
export interface AdGridChestItemData {
  name: string;
  num: number;
  /** Path of its picture. */
  icon: string;
  /** Its weight in the draw. */
  probability: number;
  /** Only comes up once the player has watched a video. */
  video?: boolean;
}

/** What the chest's figure can do, by the names in its file. */
const Pose = { closed: 'animation', opens: 'animation2', open: 'animation4' } as const;
const GROW_MS = 300;
const PREVIEW_MS = 1000;
/** No opening takes longer, also where the figure is missing. */
const OPENING_MS = 2000;

/** One of the nine chests. */
export class AdGridChestItem extends Script {
  index = 0;
  data?: AdGridChestItemData;
  isOpen = false;
  pos: Point = { x: 0, y: 0 };

  override onAwake(): void {
    const { x, y } = this.owner;
    this.pos = { x, y };
  }

  /** Shows what could be in it, for a moment. */
  init(data: AdGridChestItemData): void {
    const mark = facade.adGridChest.adMarkType === 1 ? 'videoAd' : 'ad2';
    Object.assign(this.node('ad'), { skin: `sdkRes/sdk/${mark}.png` });
    this.figure.source = 'sdkRes/sdk/chest/anim/baoxiang.sk';
    this.figure.play(Pose.open, true);
    this.showPrize(data);
  }

  /** Closes, goes into the corner with all the others, and back to its place. */
  shuffle(onBack: () => void): void {
    const award = this.node('award');
    sequence(this.owner)
      .wait(PREVIEW_MS)
      .tween(award, { scaleX: 0, scaleY: 0 }, GROW_MS)
      .call(() => this.figure.play(Pose.closed))
      .wait(500 - GROW_MS)
      .tween(this.owner, { x: 0, y: 0 }, 500)
      .wait(300)
      .call(onBack)
      .tween(this.owner, this.pos, 300);
  }

  get hasMark(): boolean {
    return this.node('ad').visible;
  }
  set hasMark(isVisible: boolean) {
    this.node('ad').visible = isVisible && !this.isOpen;
  }

  /** `onShown` runs as soon as the prize is seen. */
  open(data: AdGridChestItemData, onShown: () => void): void {
    this.isOpen = true;
    this.hasMark = false;
    const show = (): void => {
      if (this.data === data) return;
      this.figure.play(Pose.open, true);
      this.showPrize(data);
      const award = this.node('award');
      Object.assign(award, { scaleX: 0, scaleY: 0 });
      tween(award, { scaleX: 1, scaleY: 1 }, GROW_MS);
      onShown();
    };
    this.data = undefined;
    this.figure.play(Pose.opens);
    this.figure.once('end', show);
    timer.once(OPENING_MS, this.owner, show);
  }

  private showPrize(data: AdGridChestItemData): void {
    this.data = data;
    (this.node('icon') as Image).skin = data.icon;
    (this.node('num') as Label).text = `x${data.num}`;
  }

  private get figure(): Player {
    return this.node('baoxiang') as Player;
  }
  private node(name: string): Node {
    return this.owner.find(name)!;
  }
}
