import type { Step } from '../time/ticker';
import type { Node3 } from './Node3';
import type { ComponentTypes } from './schema';

/**
 * What a 3D node can do besides scripts. A new kind is one file: its class, its record in `ComponentTypes`, and
 * `registerComponent`. Read it with `node.get(Kind)`.
 */
export interface Component {
  readonly node: Node3;
  /** The node takes part in a world on the stage from now on: it is active, and so is everything above it. */
  onEnable?(): void;
  /** No longer; also before its node is destroyed. */
  onDisable?(): void;
  /** The node has a new place in the world. */
  onMoved?(): void;
  /** Gives a clone of the node the same component in its present state. */
  copyTo(node: Node3): void;
  /** It is gone for good. */
  onDestroy?(): void;
}

// biome-ignore lint/suspicious/noExplicitAny: whatever record its kind takes
export type ComponentClass<T extends Component = Component> = new (node: Node3, data: any) => T;

/** What a kind does in which step of a tick. */
type Work<T> = { [step in Step]?: (component: T, seconds: number) => void };

const classes = new Map<string, ComponentClass>();
const works = new Map<Step, [ComponentClass, (component: never, seconds: number) => void][]>();

/**
 * Makes a kind of component known under the `type` of its records in 3D files. Its work is called for every one that
 * takes part, kinds in the order in which they were registered.
 */
export function registerComponent<K extends keyof ComponentTypes, T extends Component>(
  type: K,
  kind: new (node: Node3, data: ComponentTypes[K]) => T,
  work: Work<T> = {},
): void {
  classes.set(type, kind);
  for (const [step, run] of Object.entries(work)) {
    const list = works.get(step as Step) ?? [];
    works.set(step as Step, [...list, [kind, run]]);
  }
}

/** @internal */
export const componentClass = (type: string): ComponentClass | null => classes.get(type) ?? null;

/** @internal Which kinds have work in a step. */
export const workIn = (step: Step) => works.get(step) ?? [];
