import { Mesh, type Object3D } from 'three';
import { guarded } from '../events/report';
import { classOf } from '../script/registry';
import type { Script } from '../script/Script';
import { activate, deactivate } from '../script/ScriptHost';
import { type Component, type ComponentClass, componentClass } from './Component';
import { rebindSkeletons } from './figures/skeletons';
import { Renderable } from './Renderable';
import type { ComponentData, ScriptData } from './schema';
import type { World } from './World';

/** Most nodes have no component, and worlds have thousands of nodes. */
const NONE: readonly Component[] = [];

/**
 * A node of a 3D world: a place, what is seen there, and what it can do. Degrees and metres, y up; models face +z.
 * Switched off (`active`), it is neither drawn nor solid and its scripts sleep, and so is everything below it.
 */
export class Node3 extends Renderable {
  parent: Node3 | null = null;
  readonly children: readonly Node3[] = [];
  /** The world it belongs to, also while switched off. */
  world: World | null = null;
  private components = NONE;
  /** Scripts that came with its file: clones get them, too. */
  private readonly fileScripts: ScriptData[] = [];
  private switchedOn = true;

  override get isPaused(): boolean {
    return this.world?.paused ?? false;
  }

  // Tree

  get active(): boolean {
    return this.switchedOn;
  }
  set active(on: boolean) {
    if (on === this.switchedOn || this.destroyed) return;
    this.switchedOn = on;
    this.object.visible = on;
    if (!on) deactivate(this);
    else if (this.parentLives) activate(this);
  }

  /** Itself and everything below, parents first. */
  *all(): Generator<Node3> {
    yield this;
    for (const child of this.children) yield* child.all();
  }

  /** Takes the node with it from wherever it was; its own place relative to the parent stays the same. */
  add<T extends Node3>(child: T): T {
    if (this.destroyed || child.destroyed || child.parent === this) return child;
    this.refuseCircle(child);
    child.parent?.remove(child);
    (this.children as Node3[]).push(child);
    child.parent = this;
    this.object.add(child.object);
    child.joinWorld(this.world);
    if (this.live && child.active) activate(child);
    return child;
  }

  /** Takes out a child, or without one itself; it can be added again. */
  remove(child?: Node3): void {
    if (!child) {
      this.parent?.remove(this);
      return;
    }
    if (child.parent !== this) return;
    deactivate(child);
    (this.children as Node3[]).splice(this.children.indexOf(child), 1);
    child.parent = null;
    child.object.removeFromParent();
    child.joinWorld(null);
  }

  private joinWorld(world: World | null): void {
    if (this.world === world) return;
    this.world = world;
    for (const child of this.children) child.joinWorld(world);
  }

  /** With everything below it. Safe at any time, also from one of its own call-backs. */
  destroy(): void {
    if (this.destroyed) return;
    this.remove();
    deactivate(this);
    this.release();
    for (const child of [...this.children]) child.destroy();
    for (const component of this.components) component.onDestroy?.();
    this.freeLooks();
  }

  /** A twin with everything below it and all components; of the scripts, those that came with the file. */
  clone(parent?: Node3): Node3 {
    const twins = new Map<Node3, Node3>();
    const twin = this.copyTree(twins);
    rebindSkeletons(new Map([...twins].map(([from, to]) => [from.object, to.object])));
    for (const [from, to] of twins) {
      for (const component of from.components) component.copyTo(to);
      for (const script of from.fileScripts) to.addComponent(script);
    }
    parent?.add(twin);
    return twin;
  }

  private copyTree(twins: Map<Node3, Node3>): Node3 {
    const object = twinOf(this.object);
    for (const mesh of this.meshes) if (mesh !== this.object) object.add(twinOf(mesh));
    const twin = new Node3(this.name, object);
    twin.euler.copy(this.euler);
    twin.switchedOn = this.switchedOn;
    twin.copyLooks(this);
    twins.set(this, twin);
    for (const child of this.children) twin.add(child.copyTree(twins));
    return twin;
  }

  // Components

  /** Its component of a kind: `node.get(Body)?.push(…)`. */
  get<T extends Component>(kind: ComponentClass<T>): T | null {
    for (const component of this.components) if (component instanceof kind) return component;
    return null;
  }

  /** Takes the same records as our 3D files. A second one of a kind takes the place of the first. */
  addComponent(data: ComponentData): this {
    if (data.type === 'script') {
      this.addFileScript(data);
      return this;
    }
    const kind = componentClass(data.type);
    if (!kind) throw new Error(`${this.name}: there is no component "${data.type}"; is its file imported?`);
    return this.attach(new kind(this, data));
  }

  /** @internal */
  attach(component: Component): this {
    const before = this.get(component.constructor as ComponentClass);
    if (before) this.removeComponent(before);
    this.components = [...this.components, component];
    if (this.live) this.enable(component);
    return this;
  }

  /** For good. */
  removeComponent(component: Component): void {
    if (!this.components.includes(component)) return;
    this.components = this.components.filter((one) => one !== component);
    if (this.live) this.disable(component);
    component.onDestroy?.();
  }

  private addFileScript(data: ScriptData): void {
    this.fileScripts.push(data);
    const type = classOf(data.key) as (new () => Script<Node3>) | null;
    if (type) this.addScript(type, data.props as Partial<Script<Node3>>);
    else console.warn(`${this.name}: no script is registered as ${data.key}`);
  }

  private enable(component: Component): void {
    this.world?.components.add(component);
    guarded(() => component.onEnable?.());
  }

  private disable(component: Component): void {
    this.world?.components.delete(component);
    guarded(() => component.onDisable?.());
  }

  // Taking part

  override goLive(): void {
    if (this.live) return;
    this.unsettle();
    this.world?.batches.add(this);
    for (const component of this.components) this.enable(component);
    super.goLive();
  }

  override goIdle(): void {
    if (!this.live) return;
    super.goIdle();
    for (const component of this.components) this.disable(component);
    this.world?.batches.remove(this);
  }

  protected override onMoved(): void {
    super.onMoved();
    for (const component of this.components) component.onMoved?.();
  }

  private get parentLives(): boolean {
    return this.parent ? this.parent.live : this.world?.root === this && this.world.live;
  }
}

/** three's own `clone` makes a surface and a material for each mesh first, and throws both away. */
function twinOf(object: Object3D): Object3D {
  if (!(object instanceof Mesh)) return object.clone(false);
  const kind = object.constructor as typeof Mesh;
  return new kind(object.geometry, object.material).copy(object, false);
}
