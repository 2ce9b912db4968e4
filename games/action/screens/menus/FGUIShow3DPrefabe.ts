import { Camera, type Node, Node3, World } from '#engine';

/** A small 3D world inside a screen, in which a thing is shown and turned. */
export class FGUIShow3DPrefabe {
  readonly world = new World();
  /** What is shown goes here; it stands in the middle of the picture. */
  readonly show3DNode = this.world.root.add(new Node3('show'));
  private readonly camera: Camera;

  /** `height` is how many metres the whole screen's height shows, (x, y) where in it the thing stands. */
  constructor(
    private readonly parent: Node,
    place: { x: number; y: number; height: number },
    index = parent.numChildren,
  ) {
    const eye = this.world.root.add(new Node3('camera'));
    eye.position.set(0, 0, 20);
    eye.addComponent({ type: 'camera', height: place.height, near: 0.1, far: 60 });
    this.camera = eye.get(Camera)!;
    const sun = this.world.root.add(new Node3('sun'));
    sun.euler.set(-38, 24, 0);
    sun.addComponent({ type: 'light', kind: 'sun', color: '#fff4e0', intensity: 1.9 });
    this.world.root
      .add(new Node3('air'))
      .addComponent({ type: 'light', kind: 'sky', color: '#e4ecff', ground: '#ffd2c4', intensity: 1.2 });
    this.world.mouseEnabled = false;
    parent.addAt(this.world, index);
    this.setShow3DNode(place);
  }

  setShow3DNode({ x, y, height }: { x: number; y: number; height: number }): void {
    this.camera.height = height;
    const metres = height / this.parent.height;
    this.show3DNode.position.set(
      (x - this.parent.width / 2) * metres,
      (this.parent.height / 2 - y) * metres,
      0,
    );
  }
}
