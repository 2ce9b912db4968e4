import { type Node3, Vector3 } from '#engine';

/** A bone of a chain, and how it lay before the chain moved it. */
export class BoneInfo {
  readonly localPostion: Vector3;
  readonly localEular: Vector3;

  constructor(readonly node: Node3) {
    this.localPostion = node.position.clone();
    const { x, y, z } = node.euler;
    this.localEular = new Vector3(x, y, z);
  }
}
