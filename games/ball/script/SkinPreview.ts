import { Camera, type Node, type Node3, Vector3, WorldPicture } from '#engine';
import { GameGlobals } from '../GameGlobals';

const SIZE = 700;
/** Where previews stand: far from any course. */
const STAGE = new Vector3(30000, 30000, 30000);

/** A ball on a turntable with the trail that it will draw, shown inside a screen. Lives in the level's scene, so it ends with `destroy`. */
export class SkinPreview {
  private readonly model: Node3;

  constructor(roleRender: Node, { size = SIZE, stand = true } = {}) {
    this.model = GameGlobals.models!.node('ShowPlayerX')!.clone(GameGlobals.curScene!.root);
    this.model.worldPosition = STAGE;
    const camera = this.model.child('Camera')!.get(Camera)!;
    // Without a stand it is a part of a film, and goes nowhere.
    for (const part of ['Stand', 'Trails']) this.model.child(part)!.active = stand;
    const picture = roleRender.add(new WorldPicture({ node: this.model, camera, size }));
    Object.assign(picture, { centerX: 0, centerY: 0 });
  }

  /** `index` = skin less 1. */
  showWuPin(index: number): void {
    for (const choice of ['Role', 'Trails']) {
      this.model.child(choice)!.children.forEach((one, i) => {
        one.active = i === index;
      });
    }
  }

  destroy(): void {
    this.model.destroy();
  }
}
