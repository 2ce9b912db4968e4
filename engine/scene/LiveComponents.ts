import { report } from '../events/report';
import { type Step, TICK_MS } from '../time/ticker';
import { type Component, type ComponentClass, workIn } from './Component';

const NONE: ReadonlySet<never> = new Set<never>();

/** The components of a world that take part at present, by kind. */
export class LiveComponents {
  private readonly sets = new Map<unknown, Set<Component>>();

  add(component: Component): void {
    const set = this.sets.get(component.constructor) ?? new Set();
    this.sets.set(component.constructor, set.add(component));
  }

  delete(component: Component): void {
    this.sets.get(component.constructor)?.delete(component);
  }

  of<T extends Component>(kind: ComponentClass<T>): ReadonlySet<T> {
    return (this.sets.get(kind) as Set<T> | undefined) ?? NONE;
  }

  /** What the kinds have to do in this step of a tick. */
  work(step: Step): void {
    for (const [kind, run] of workIn(step)) {
      for (const component of this.of(kind)) {
        try {
          run(component as never, TICK_MS / 1000);
        } catch (error) {
          report(error);
        }
      }
    }
  }
}
