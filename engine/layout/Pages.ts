import { Emitter } from '../events/Emitter';
import type { Node } from '../node/Node';
import type { LayoutPages, LayoutPageValues } from './schema';

/**
 * A choice between looks of a layout, e.g. "on foot" or "driving": the page that is shown sets properties of its nodes.
 * Emits 'change' (index).
 */
export class Pages extends Emitter<{ change: [index: number] }> {
  readonly names: readonly string[];
  private readonly sets: { target: Record<string, unknown>; values: LayoutPageValues }[];
  private shown = -1;

  constructor({ names, start = 0, sets }: LayoutPages, find: (name: string) => Node | null) {
    super();
    this.names = names;
    this.sets = sets.flatMap((values) => {
      const target = find(values.target);
      return target ? [{ target: target as unknown as Record<string, unknown>, values }] : [];
    });
    this.index = start;
  }

  get index(): number {
    return this.shown;
  }
  /** A page that doesn't exist changes nothing. */
  set index(index: number) {
    if (index === this.shown || !(index in this.names)) return;
    this.shown = index;
    for (const { target, values } of this.sets) {
      const value = values.values[index];
      if (value !== null && value !== undefined) target[values.property] = value;
    }
    this.emit('change', index);
  }

  get name(): string {
    return this.names[this.shown] ?? '';
  }
  set name(name: string) {
    this.index = this.names.indexOf(name);
  }
}
