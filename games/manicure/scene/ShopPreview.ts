import { Animator, Camera, loadModel, type Model, type Node3, Vector3 } from '#engine';
import { stageFile } from '../names';
import type { Salon } from './Salon';
import { CARD_TAB, changeToolT, FILE_TAB, getToolT, POLISHER_TAB } from './toolSkins';

interface Exhibit {
  tool: string;
  at: [x: number, y: number, z: number];
  turn: [x: number, y: number, z: number];
}

/** How the tool of each tab stands on the turntable. */
const EXHIBITS: Record<number, Exhibit> = {
  [POLISHER_TAB]: { tool: 'Polisher', at: [0, 0.07, 0], turn: [75, 0, 0] },
  [CARD_TAB]: { tool: 'Ruler', at: [0, 0.11, 0], turn: [75, 0, 0] },
  [FILE_TAB]: {
    tool: 'Nail_yuan/Knife001/Knife002',
    at: [0, -0.03, 0.01],
    turn: [0, 90, 0],
  },
};
const SIZE = 1.2;
/** Height that a tool needs while it turns, and where its middle is above the turntable. */
const ROOM = 0.41;
const MIDDLE = 0.11;
const SWING = 45;
const STEP = 2;

/** The window of the tool shop: the tool one looks at, on a slowly swinging turntable. */
export class ShopPreview {
  private mShopTool: Node3 | null = null;
  /** The tab whose tool stands there, or is on its way. */
  private mProvShopSelect = -1;
  /** The skin that was asked for last, from 0. */
  private skin = 0;
  private mIsShopRotLeft = true;

  constructor(private readonly salon: Salon) {}

  show(open: boolean): void {
    this.salon.mainCamera.active = !open;
    this.salon.scenery.active = !open;
    this.salon.shopNode.active = open;
  }

  /** The shop's drawer leaves this share of the screen's height free: the tool stands in its middle. */
  fit(free: number): void {
    const eye = this.salon.shopNode.at('Camera');
    const table = this.salon.shopTaiziNode.worldPosition;
    const distance = eye.worldPosition.distanceTo(table);
    const half = ROOM / free / 2;
    eye.get(Camera)!.fov = (2 * Math.atan(half / distance) * 180) / Math.PI;
    eye.lookAt(table.add(new Vector3(0, MIDDLE - half * (1 - free), 0)));
  }

  /** Puts a tab's tool on the turntable, in the skin that was asked for last. */
  async changeShopTool(tab: number, index: number): Promise<void> {
    this.skin = index;
    if (this.mProvShopSelect !== tab) {
      this.mProvShopSelect = tab;
      this.mShopTool?.destroy();
      this.mShopTool = null;
      const model = await this.loadLvNode(tab);
      // Another tab has been chosen meanwhile, or this one once more.
      if (this.mProvShopSelect !== tab || this.mShopTool) return;
      if (!model) {
        this.mProvShopSelect = -1; // the next choice tries again
        return;
      }
      this.mShopTool = model.root.at(`LvNode${tab}/${EXHIBITS[tab].tool}`).clone();
    }
    const { mShopTool } = this;
    if (!mShopTool) return;
    if (tab === POLISHER_TAB) this.addShopTool(tab, this.skin);
    else {
      this.place(mShopTool, tab);
      void changeToolT(mShopTool, tab, this.skin);
    }
    this.salon.shopTaiziNode.add(mShopTool);
  }

  /** Each tab sells the tool of the stage with its number. */
  private loadLvNode(stage: number): Promise<Model | null> {
    return loadModel(stageFile(stage));
  }

  /** Shows one of the polisher's six models. */
  private addShopTool(tab: number, index: number): void {
    if (this.mShopTool) this.place(getToolT(this.mShopTool, index), tab);
  }

  private place(node: Node3, tab: number): void {
    const { at, turn } = EXHIBITS[tab];
    const animator = node.get(Animator);
    if (animator) animator.enabled = false;
    node.position.set(...at);
    node.euler.set(...turn);
    node.scale.setScalar(SIZE);
    node.active = true;
  }

  /** One step of the turntable. */
  shopRotY(): void {
    const { euler } = this.salon.shopTaiziNode;
    if (euler.y > SWING) this.mIsShopRotLeft = true;
    else if (euler.y < -SWING) this.mIsShopRotLeft = false;
    euler.y += this.mIsShopRotLeft ? -STEP : STEP;
  }
}
