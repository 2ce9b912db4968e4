import { Mesh, type Object3D, SkinnedMesh } from 'three';
import type { ToyMaterial } from './surfaces/ToyMaterial';
import { Transform3D } from './Transform3D';
import type { World } from './World';

/** What is seen at a 3D node: the half of `Node3` that knows surfaces, materials and layers. */
export abstract class Renderable extends Transform3D {
  abstract override readonly parent: Renderable | null;
  abstract override readonly children: readonly Renderable[];
  abstract readonly world: World | null;

  /** Metres from the camera between which it is drawn: plainer versions of a thing stand side by side, each with its own. */
  range: readonly [from: number, to: number] | null = null;
  /** The ranges of this node and of all below it count to its origin, so that the parts of a thing switch together. */
  rangeOrigin = false;
  /** @internal Drawn by itself, not together with its likes. */
  apart = false;
  protected ownLayer = 0;
  private knownMeshes: Mesh[] | undefined;

  /** 0..31. Cameras show layer 0 unless told otherwise. What is below comes along, unless it has a layer of its own. */
  get layer(): number {
    return this.ownLayer || this.parent?.layer || 0;
  }
  set layer(layer: number) {
    if (layer === this.ownLayer) return;
    this.ownLayer = layer;
    this.showLayer(this.layer);
  }

  private showLayer(layer: number): void {
    if (this.live && this.meshes.length > 0) this.world?.batches.setLayer(this, layer);
    for (const child of this.children) if (child.ownLayer === 0) child.showLayer(layer);
  }

  get castShadow(): boolean {
    return this.meshes[0]?.castShadow ?? false;
  }
  set castShadow(on: boolean) {
    this.change((mesh) => {
      mesh.castShadow = on;
    });
  }

  get receiveShadow(): boolean {
    return this.meshes[0]?.receiveShadow ?? false;
  }
  set receiveShadow(on: boolean) {
    this.change((mesh) => {
      mesh.receiveShadow = on;
    });
  }

  /** The material as all have it who wear the same one: a change shows on all of them. Not freed with the node. */
  get sharedMaterial(): ToyMaterial | null {
    return (this.meshes[0]?.material as ToyMaterial | undefined)?.untinted ?? null;
  }
  set sharedMaterial(material: ToyMaterial | null) {
    const before = this.sharedMaterial;
    if (!material || material === before) return;
    this.change((mesh) => {
      if ((mesh.material as ToyMaterial).untinted === before) mesh.material = material;
    });
    if (before?.owner === this) before.dispose();
  }

  /**
   * A material of its own: asking for it makes a copy the first time, and changes show on this node alone. The node frees
   * it, with the picture on it, when it gets another or is destroyed. A clone of the node gets its own copy.
   */
  get material(): ToyMaterial | null {
    const material = this.sharedMaterial;
    if (material && material.owner !== this) this.material = material.copyFor(this);
    return this.sharedMaterial;
  }
  set material(material: ToyMaterial | null) {
    if (!material) return;
    material.owner = this;
    this.sharedMaterial = material;
  }

  /** Colour over all that it shows, with everything below; above 1 it flashes. White (1, 1, 1) is as painted. */
  tint(red: number, green = red, blue = red): void {
    for (const mesh of this.meshes) this.world?.batches.tint(mesh, red, green, blue);
    for (const child of this.children) child.tint(red, green, blue);
  }

  /** @internal What the node itself shows: glTF gives it one mesh for each of its materials. */
  get meshes(): readonly Mesh[] {
    this.knownMeshes ??= [this.object, ...this.object.children].filter(
      (one): one is Mesh => one instanceof Mesh && (one === this.object || one.userData.piece === true),
    );
    return this.knownMeshes;
  }

  /** @internal What its range counts to; null: to each of its surfaces. */
  get rangeAnchor(): Object3D | null {
    return this.rangeOrigin ? this.object : (this.parent?.rangeAnchor ?? null);
  }

  /** @internal From now on this node and all below it are drawn by themselves. */
  setApart(): void {
    if (this.live) this.world?.batches.remove(this);
    this.apart = true;
    for (const child of this.children) child.setApart();
  }

  private change(change: (mesh: Mesh) => void): void {
    if (this.live) this.world?.batches.remove(this);
    for (const mesh of this.meshes) change(mesh);
    if (this.live) this.world?.batches.add(this);
  }

  protected override onMoved(): void {
    for (const mesh of this.meshes) {
      if (mesh !== this.object) mesh.matrixWorld.copy(this.object.matrixWorld);
      if (mesh instanceof SkinnedMesh) mesh.bindMatrixInverse.copy(mesh.matrixWorld).invert();
      this.world?.batches.moved.add(mesh);
    }
  }

  protected copyLooks(from: Renderable): void {
    this.range = from.range;
    this.rangeOrigin = from.rangeOrigin;
    this.ownLayer = from.ownLayer;
    const material = from.sharedMaterial;
    if (material?.owner === from) this.material = material.copyFor(this);
  }

  /** Gives back what was made for this node alone; the rest belongs to its file. */
  protected freeLooks(): void {
    if (this.sharedMaterial?.owner === this) this.sharedMaterial.dispose();
    for (const mesh of this.meshes) if (mesh instanceof SkinnedMesh) mesh.skeleton.dispose();
  }
}
