import type { Quaternion, Vector3 } from 'three';
import { addFileKind } from '../load/kinds';
import { type LoadOptions, loader } from '../load/loader';
import { prepareShaders } from './drawing/prepareShaders';
import { Node3 } from './Node3';
import { readModel } from './readModel';
import type { SkyData } from './schema';

/** A loaded 3D file: templates to make nodes from. They share surfaces and looks with all their copies. */
export class Model {
  /** Holds what lies at the top of the file. */
  readonly root = new Node3();

  constructor(
    nodes: readonly Node3[],
    readonly sky: SkyData | null = null,
  ) {
    for (const node of nodes) this.root.add(node);
  }

  /** The template of that name, to `clone()`. */
  node(name: string): Node3 | null {
    return this.root.find(name);
  }

  /** A copy of the whole file: its one top node, or a node that holds them all. Place and turn are those in the world. */
  create(options: { parent?: Node3; position?: Vector3; rotation?: Quaternion } = {}): Node3 {
    const { parent, position, rotation } = options;
    const single = this.root.numChildren === 1 ? this.root.child(0) : null;
    const copy = (single ?? this.root).clone();
    // Before it joins: nothing should happen at the place where it stood in the file.
    if (position) copy.position.copy(parent ? parent.toLocal(position) : position);
    if (rotation) {
      copy.quaternion.copy(parent ? parent.worldQuaternion.invert().multiply(rotation) : rotation);
    }
    parent?.add(copy);
    return copy;
  }

  /** Gives its surfaces and pictures back to the phone. Nothing made from it may be shown any more. */
  free(): void {
    for (const node of this.root.all()) {
      node.sharedMaterial?.map?.dispose();
      for (const mesh of node.meshes) mesh.geometry.dispose();
    }
  }
}

addFileKind<Model>('model', ['ls', 'lh', 'glb'], {
  open: async (response) => {
    const { nodes, sky } = await readModel(await response.arrayBuffer());
    return new Model(nodes, sky);
  },
  free: (model) => model.free(),
});

/** Null when it cannot be had; the log then tells why. */
export function loadModel(path: string, options?: LoadOptions): Promise<Model | null> {
  void prepareShaders();
  return loader.load<Model>(path, { ...options, type: 'model' });
}
