import {
  Accessor,
  type Animation,
  Document,
  type Material as FileMaterial,
  type Mesh,
  type Node,
  NodeIO,
  type TypedArray,
} from '@gltf-transform/core';
import { KHRMaterialsUnlit, KHRMeshQuantization } from '@gltf-transform/extensions';
import { dedup, prune, resample } from '@gltf-transform/functions';
import { Vector3 } from 'three';
import type { NodeExtras, SceneExtras } from '#engine/scene/schema';
import { type Clip, type Move, valueAt } from './clip';
import type { Material } from './material';
import type { Part } from './part';
import { degrees, type Numbers, type Shape } from './shape';

const { SCALAR, VEC2, VEC3, VEC4 } = Accessor.Type;
/** Keys a second; enough for any swing, and straight stretches are thinned out again. */
const RATE = 30;

/** Writes parts as a scene (`.ls`) or prefab (`.lh`): a glTF binary with our `extras`. */
export async function gltf(parts: Part[], scene: SceneExtras = {}): Promise<Uint8Array> {
  const file = new Writer();
  const root = file.document.createScene().setExtras({ ...scene });
  for (const part of parts) root.addChild(file.node(part));
  for (const part of parts) file.animate(part);
  return file.bytes();
}

class Writer {
  readonly document = new Document();
  private readonly buffer = this.document.createBuffer();
  private readonly meshes = new Map<Shape, Map<Material | undefined, Mesh>>();
  private readonly materials = new Map<Material | undefined, FileMaterial>();
  private readonly nodes = new Map<Part, Node>();

  node(part: Part): Node {
    const extras: NodeExtras = { ...part.extras };
    if (part.euler.some((angle) => angle)) extras.euler = part.euler;
    if (part.components.length) extras.components = part.components;
    const node = this.document
      .createNode(part.name)
      .setTranslation(part.position)
      .setRotation(degrees(part.euler).toArray())
      .setScale(part.size)
      .setExtras({ ...extras });
    if (part.shape?.index.length) node.setMesh(this.mesh(part.shape, part.material, part.name));
    for (const child of part.children) node.addChild(this.node(child));
    this.nodes.set(part, node);
    return node;
  }

  /** One mesh for each shape, however many parts show it. */
  private mesh(shape: Shape, material: Material | undefined, name: string): Mesh {
    const known = this.meshes.get(shape)?.get(material);
    if (known) return known;
    const { position, normal, color, effect, uv } = shape.vertices;
    const surface = this.document
      .createPrimitive()
      .setMaterial(this.material(material))
      .setIndices(this.data(SCALAR, shape.count > 65535 ? shape.index : Uint16Array.from(shape.index)))
      .setAttribute('POSITION', this.data(VEC3, position))
      .setAttribute('NORMAL', this.data(VEC3, signedBytes(normal), true))
      // 16 bits: colours are linear, with 8 the darks would show steps.
      .setAttribute('COLOR_0', this.data(VEC3, words(color), true))
      .setAttribute('_FX', this.data(VEC2, bytes(effect), true));
    if (material?.picture && uv) surface.setAttribute('TEXCOORD_0', this.data(VEC2, uv));
    const mesh = this.document.createMesh(name).addPrimitive(surface);
    const siblings = this.meshes.get(shape) ?? new Map();
    this.meshes.set(shape, siblings.set(material, mesh));
    return mesh;
  }

  private material(wanted: Material | undefined): FileMaterial {
    const known = this.materials.get(wanted);
    if (known) return known;
    const { name = 'toy', picture, tiled, opacity = 1, clear, unlit, doubleSided = false } = wanted ?? {};
    const material = this.document
      .createMaterial(name)
      .setRoughnessFactor(0.72)
      .setMetallicFactor(0)
      .setBaseColorFactor([1, 1, 1, opacity])
      .setDoubleSided(doubleSided)
      .setAlphaMode(clear || opacity < 1 ? 'BLEND' : 'OPAQUE');
    if (unlit) {
      const extension = this.document.createExtension(KHRMaterialsUnlit);
      material.setExtension('KHR_materials_unlit', extension.createUnlit());
    }
    if (picture) {
      material.setBaseColorTexture(
        this.document.createTexture(name).setImage(picture).setMimeType('image/png'),
      );
      const [repeat, clamp] = [10497, 33071] as const;
      const wrap = tiled ? repeat : clamp;
      material.getBaseColorTextureInfo()!.setWrapS(wrap).setWrapT(wrap);
    }
    this.materials.set(wanted, material);
    return material;
  }

  /** Each animated part gets its own glTF animations; those of different parts may share a name. */
  animate(top: Part): void {
    for (const part of top.all()) {
      for (const clip of part.clips) {
        const animation = this.document.createAnimation(clip.name);
        for (const [name, move] of Object.entries(clip.moves)) {
          const moved = part.find(name);
          if (!moved) throw new Error(`${part.name}: clip ${clip.name} moves "${name}", which isn't there`);
          this.move(animation, clip, moved, move);
        }
      }
    }
  }

  private move(animation: Animation, clip: Clip, part: Part, { at, turn, scale }: Move): void {
    const count = Math.max(2, Math.round(clip.seconds * RATE) + 1);
    const times = Float32Array.from({ length: count }, (_, i) => (i / (count - 1)) * clip.seconds);
    const sample = (value: (second: number) => number[]) =>
      Float32Array.from([...times].flatMap(value)) as Numbers;
    const add = (path: 'translation' | 'rotation' | 'scale', values: Numbers) => {
      const sampler = this.document
        .createAnimationSampler()
        .setInput(this.data(SCALAR, times))
        .setOutput(this.data(path === 'rotation' ? VEC4 : VEC3, values));
      const channel = this.document
        .createAnimationChannel()
        .setTargetNode(this.nodes.get(part)!)
        .setTargetPath(path)
        .setSampler(sampler);
      animation.addSampler(sampler).addChannel(channel);
    };
    if (at)
      add(
        'translation',
        sample((t) => valueAt(at, t).map((value, i) => value + part.position[i])),
      );
    if (scale)
      add(
        'scale',
        sample((t) => valueAt(scale, t).map((value, i) => value * part.size[i])),
      );
    if (turn) {
      const rest = new Vector3(...part.euler);
      add(
        'rotation',
        sample((t) => degrees(new Vector3(...valueAt(turn, t)).add(rest).toArray()).toArray()),
      );
    }
  }

  private data(
    type: (typeof Accessor.Type)[keyof typeof Accessor.Type],
    array: TypedArray,
    normalized = false,
  ) {
    return this.document
      .createAccessor()
      .setType(type)
      .setArray(array)
      .setNormalized(normalized)
      .setBuffer(this.buffer);
  }

  async bytes(): Promise<Uint8Array> {
    this.document.createExtension(KHRMeshQuantization).setRequired(true);
    await this.document.transform(
      resample({ tolerance: 5e-4 }),
      prune({ keepExtras: true, keepLeaves: true, keepAttributes: true }),
      dedup(),
    );
    return new NodeIO()
      .registerExtensions([KHRMeshQuantization, KHRMaterialsUnlit])
      .writeBinary(this.document);
  }
}

const bytes = (values: Float32Array) =>
  Uint8Array.from(values, (v) => Math.round(Math.min(1, Math.max(0, v)) * 255));
const words = (values: Float32Array) =>
  Uint16Array.from(values, (v) => Math.round(Math.min(1, Math.max(0, v)) * 65535));
const signedBytes = (values: Float32Array) => Int8Array.from(values, (v) => Math.round(v * 127));
