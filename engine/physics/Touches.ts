import type { TempContactManifold } from '@dimforge/rapier3d';
import { Vector3 } from 'three';
import { report } from '../events/report';
import type { Node3 } from '../scene/Node3';
import type { Collider } from './Collider';
import type { Solid } from './Solid';

export interface ContactPoint {
  point: Vector3;
  /** Points from the other collider towards this one. */
  normal: Vector3;
}

/** One side's view of a touch. */
export class Contact {
  constructor(
    private readonly self: Solid,
    private readonly other: Solid,
    /** The other side. */
    readonly collider: Collider,
  ) {}

  get node(): Node3 {
    return this.collider.node;
  }

  /** Looked up when asked for: that costs ten times as much as the call itself. */
  get points(): ContactPoint[] {
    const points: ContactPoint[] = [];
    if (!this.self.alive || !this.other.alive) return points;
    for (const mine of this.self.colliders) {
      for (const theirs of this.other.colliders) {
        this.self.physics.raw.contactPair(theirs, mine, (manifold, flipped) => {
          points.push(...pointsOf(manifold, flipped));
        });
      }
    }
    return points;
  }
}

function pointsOf(manifold: TempContactManifold, flipped: boolean): ContactPoint[] {
  const normal = manifold.normal();
  const sign = flipped ? -1 : 1;
  return Array.from({ length: manifold.numSolverContacts() }, (_, i) => {
    const { x, y, z } = manifold.solverContactPoint(i);
    return {
      point: new Vector3(x, y, z),
      normal: new Vector3(normal.x, normal.y, normal.z).multiplyScalar(sign),
    };
  });
}

interface Pair {
  a: Solid;
  b: Solid;
  /** Colliders of the two that touch now. */
  links: Set<string>;
  told: boolean;
}

type Phase = 'Enter' | 'Stay' | 'Exit';

/** Who touches whom. Noted during the steps, told to the scripts afterwards, when they may destroy and move anything. */
export class Touches {
  private readonly pairs = new Map<string, Pair>();

  note(handleA: number, a: Solid, handleB: number, b: Solid, started: boolean): void {
    const key = a.id < b.id ? `${a.id}|${b.id}` : `${b.id}|${a.id}`;
    const link = handleA < handleB ? `${handleA}|${handleB}` : `${handleB}|${handleA}`;
    let pair = this.pairs.get(key);
    if (!pair) {
      if (!started) return;
      pair = { a, b, links: new Set(), told: false };
      this.pairs.set(key, pair);
    }
    if (started) pair.links.add(link);
    else pair.links.delete(link);
  }

  /** A collider went away: Rapier would report its exits under a handle nobody knows any more. */
  forget(handle: number, owner: Solid): void {
    for (const { a, b, links } of this.pairs.values()) {
      if (a !== owner && b !== owner) continue;
      for (const link of links) if (link.split('|').includes(`${handle}`)) links.delete(link);
    }
  }

  tell(): void {
    for (const [key, pair] of [...this.pairs]) {
      const touching = pair.links.size > 0; // scripts may change it for the next tick
      if (pair.told && touching) this.call('Stay', pair);
      // Also what touched so briefly that it is over already.
      if (!pair.told && pair.a.alive && pair.b.alive) {
        pair.told = true;
        this.call('Enter', pair);
      }
      if (touching) continue;
      this.pairs.delete(key);
      if (pair.told) this.call('Exit', pair);
    }
  }

  private call(phase: Phase, { a, b }: Pair): void {
    const [first, second] = [a.node.collider, b.node.collider];
    if (!first || !second) return;
    const kind = first.trigger || second.trigger ? 'Trigger' : 'Collision';
    tellScripts(phase, kind, a, b, second);
    tellScripts(phase, kind, b, a, first);
  }
}

function tellScripts(
  phase: Phase,
  kind: 'Trigger' | 'Collision',
  self: Solid,
  other: Solid,
  collider: Collider,
): void {
  const { scripts } = self.node;
  if (scripts.length === 0) return;
  const contact = kind === 'Collision' ? new Contact(self, other, collider) : null;
  for (const script of [...scripts]) {
    // A call before this one may have taken either of them away.
    if (!self.alive || (phase !== 'Exit' && !other.alive)) return;
    if (!script.live) continue;
    try {
      if (contact) script[`onCollision${phase}`]?.(contact);
      else script[`onTrigger${phase}`]?.(collider);
    } catch (error) {
      report(error);
    }
  }
}
