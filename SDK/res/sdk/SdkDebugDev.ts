import {
  Ease,
  type Node,
  type Panel,
  type Point,
  Script,
  stage,
  stopTweens,
  type Touch,
  tween,
} from '#engine';
import { SdkCache } from '../../core/SdkCache';
import { SdkEvent } from '../../core/SdkEvent';
import { fillParent, SHIELDED_PRESS, shield } from '../../core/shield';
import { facade } from '../../facade';
import { adTests, groupTests, mainItems } from './debugItems';

const TAPS_TO_ARM = 5;
const TAP_PAUSE_MS = 1000;
/** A finger that wanders less than this has tapped. */
const TAP_REACH = 10;
const ROW = 60;
const LIST_STEP = 400;

/**
 * The testers' menu, hidden on every page. While the online parameters allow it, five quick taps into the screen's
 * upper left corner show a gear, and a tap on the gear opens the menu.
 */
export class SdkDebugDev extends Script {
  private isArmed = false;
  private taps = 0;
  private lastTap = 0;
  private list = 0;

  override onAwake(): void {
    fillParent(this.owner);
    this.setMenu(false);
    stage.on('press', this.press, this);
    // The menu must open over the SDK's own pop-ups, too.
    SdkEvent.on(SHIELDED_PRESS, this.press, this);
    this.listen('close', () => this.leave(false));
    this.listen('hide', () => this.leave(true));
    this.listen('btn_next', () => this.turn(1));
    this.listen('btn_prev', () => this.turn(-1));
    this.fillMainList();
    this.fillAdList();
    if (SdkCache.getItem('sdk_debug_saveConfig', false)) this.restore();
  }

  override onDestroy(): void {
    stage.offAll(this);
  }

  // The hot spot in the corner

  private press(touch: Touch): void {
    const spot = this.node('btn');
    if (!spot.hitTest(touch.x, touch.y)) return;
    const from: Point = { x: touch.x, y: touch.y };
    const place: Point = { x: spot.x, y: spot.y };
    const drag = ({ x, y }: Touch): void => void Object.assign(spot, { x, y });
    touch.follow(drag, (end) => {
      if (Math.hypot(end.x - from.x, end.y - from.y) >= TAP_REACH) return;
      Object.assign(spot, place);
      this.tap();
    });
  }

  private tap(): void {
    if (facade.isLog !== 1) {
      this.node('btn').visible = false;
      return;
    }
    if (this.isArmed) {
      this.setMenu(true);
      return;
    }
    const now = Date.now();
    this.taps = now - this.lastTap < TAP_PAUSE_MS ? this.taps + 1 : 1;
    this.lastTap = now;
    if (this.taps === TAPS_TO_ARM) this.arm(true);
  }

  private arm(isArmed: boolean): void {
    this.isArmed = isArmed;
    this.taps = 0;
    this.node('set').visible = isArmed;
  }

  private setMenu(isOpen: boolean): void {
    this.node('menu').visible = isOpen;
    if (isOpen) this.node('set').visible = false;
    // An open menu keeps touches from the game.
    shield(this.owner, isOpen);
  }

  private leave(staysArmed: boolean): void {
    this.setMenu(false);
    this.arm(staysArmed);
  }

  private turn(way: number): void {
    const lists = [this.node('scroll0'), this.node('scroll1')];
    this.list = (this.list + way + lists.length) % lists.length;
    const strip = this.node('content');
    stopTweens(strip);
    tween(strip, { x: 100 - LIST_STEP * this.list }, 300);
  }

  // The lists

  private fillMainList(): void {
    const column = this.column('scroll0');
    const { width } = column;
    let row = -1;
    let hasRoom = false;
    for (const item of column.children) {
      // Two narrow items share a row.
      const isNarrow = item.width < width / 2;
      if (!(isNarrow && hasRoom)) row++;
      item.x = isNarrow && hasRoom ? width - item.width : 0;
      item.y = row * ROW;
      hasRoom = isNarrow && !hasRoom;
    }
    column.height = Math.max(column.height, (row + 1) * ROW - 20);
    setText(this.owner.find('v1'), facade.SDKVersionString);
    setText(this.owner.find('v2'), `游戏版本${facade.sdk?.ptVersion ?? ''}`);

    for (const [name, item] of Object.entries(mainItems)) {
      const node = this.node(name);
      const check = node.child('check');
      node.on('click', () => {
        if (check) {
          check.visible = !check.visible;
          pulse(node.child('box'));
        }
        item(!!check?.visible);
      });
    }
  }

  private fillAdList(): void {
    const column = this.column('scroll1');
    const group = this.node('group');
    for (const [name, { run, hosts }] of Object.entries(adTests)) {
      const node = this.node(name);
      node.visible = hosts === undefined || facade.isPlatform(hosts);
      if (run) node.on('click', run);
    }
    for (const [name, run] of Object.entries(groupTests)) this.node(name).on('click', run);
    this.node('moreAd').on('click', () => this.toggleGroup(column, group));

    const shown = column.children.filter((item) => item.visible);
    for (const [row, item] of shown.entries()) Object.assign(item, { x: 50, y: row * ROW });
    Object.assign(group, { x: 50, y: shown.length * ROW });
    column.height = Math.max(column.height, shown.length * ROW - 20);
  }

  private toggleGroup(column: Node, group: Node): void {
    group.visible = !group.visible;
    column.height += (group.visible ? 1 : -1) * group.numChildren * ROW;
    const box = column.parent as Panel;
    if (!group.visible) box.scrollTo(box.scrollRoom);
  }

  /** Ticks what was stored with the switch that keeps the settings. */
  private restore(): void {
    this.arm(true);
    facade._isShenhe = false;
    facade.isFakeAd = SdkCache.getItem('sdk_debug_isFakeAd', false);
    setTicked(this.node('saveConfig'), true);
    setTicked(this.node('fackAd'), facade.isFakeAd);
  }

  private column(list: string): Node {
    return this.node(list).child('box')!.child('content')!;
  }

  private listen(name: string, call: () => void): void {
    this.node(name).on('click', call);
  }

  private node(name: string): Node {
    const node = this.owner.find(name);
    if (!node) throw new Error(`the developer menu has no "${name}"`);
    return node;
  }
}

function setText(label: Node | null, text: string): void {
  Object.assign(label ?? {}, { text });
}

function setTicked(item: Node, isTicked: boolean): void {
  const check = item.child('check');
  if (check) check.visible = isTicked;
}

function pulse(box: Node | null): void {
  if (!box) return;
  stopTweens(box);
  Object.assign(box, { scaleX: 1, scaleY: 1 });
  const back = (): void => void tween(box, { scaleX: 1, scaleY: 1 }, 150, { ease: Ease.elasticOut });
  tween(box, { scaleX: 1.1, scaleY: 1.1 }, 150, { ease: Ease.elasticOut, onDone: back });
}
