import type { Vector3 } from 'three';
import { report } from '../events/report';
import type { Node3 } from '../scene/Node3';
import type { Collider } from './Collider';
import { type TempContactManifold, vector } from './rapier';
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

  /** At least one while both are there. Looked up when asked for: that costs ten times as much as the call itself. */
  get points(): ContactPoint[] {
    const { self, other } = this;
    if (!self.alive || !other.alive) return [];
    const pairs = self.colliders.flatMap((mine) => other.colliders.map((theirs) => [mine, theirs] as const));
    const points: ContactPoint[] = [];
    for (const [mine, theirs] of pairs) {
      self.physics.raw.contactPair(theirs, mine, (manifold, flipped) => {
        points.push(...pointsOf(manifold, flipped));
      });
    }
    if (points.length > 0) return points;
    // They have bounced off again within the tick: where they are nearest.
    return pairs.flatMap(([mine, theirs]) => {
      const near = theirs.contactCollider(mine, PARTED);
      return near ? [{ point: vector(near.point1), normal: vector(near.normal1) }] : [];
    });
  }
}

/** Further than anything flies in a tick. */
const PARTED = 5;

function pointsOf(manifold: TempContactManifold, flipped: boolean): ContactPoint[] {
  const normal = manifold.normal();
  const sign = flipped ? -1 : 1;
  return Array.from({ length: manifold.numSolverContacts() }, (_, i) => {
    return {
      point: vector(manifold.solverContactPoint(i)),
      normal: vector(normal).multiplyScalar(sign),
    };
  });
}

interface Pair {
  key: string;
  a: Solid;
  b: Solid;
  /** Colliders of the two that touch now. */
  links: Set<string>;
  told: boolean;
}

const TRIGGER = { enter: 'onTriggerEnter', stay: 'onTriggerStay', exit: 'onTriggerExit' } as const;
const COLLISION = { enter: 'onCollisionEnter', stay: 'onCollisionStay', exit: 'onCollisionExit' } as const;
type Phase = keyof typeof TRIGGER;

/** Who touches whom. Noted during the steps, told to the scripts afterwards, when they may destroy and move anything. */
export class Contacts {
  private readonly pairs = new Map<string, Pair>();

  note(handleA: number, a: Solid, handleB: number, b: Solid, started: boolean): void {
    const key = a.id < b.id ? `${a.id}|${b.id}` : `${b.id}|${a.id}`;
    const link = handleA < handleB ? `${handleA}|${handleB}` : `${handleB}|${handleA}`;
    let pair = this.pairs.get(key);
    if (!pair) {
      if (!started) return;
      pair = { key, a, b, links: new Set(), told: false };
      this.pairs.set(key, pair);
    }
    if (started) pair.links.add(link);
    else pair.links.delete(link);
  }

  /** A collider went away: Rapier would report its exits under a handle nobody knows any more. */
  removeCollider(handle: number, owner: Solid): void {
    for (const { a, b, links } of this.pairs.values()) {
      if (a !== owner && b !== owner) continue;
      for (const link of links) if (link.split('|').includes(`${handle}`)) links.delete(link);
    }
  }

  /** Until the next step says otherwise, nobody touches these. */
  forget(solids: ReadonlySet<Solid>): void {
    for (const { a, b, links } of this.pairs.values()) if (solids.has(a) || solids.has(b)) links.clear();
  }

  tell(): void {
    for (const pair of this.pairs.values()) {
      const touching = pair.links.size > 0; // scripts may change it for the next tick
      if (pair.told && touching && (minds(pair.a) || minds(pair.b))) call('stay', pair);
      // Also what touched so briefly that it is over already.
      if (!pair.told && pair.a.alive && pair.b.alive) {
        pair.told = true;
        call('enter', pair);
      }
      if (touching) continue;
      this.pairs.delete(pair.key);
      if (pair.told) call('exit', pair);
    }
  }
}

/** Hundreds of things may lie together, and hardly any script asks about that in every tick. */
const minds = ({ node }: Solid): boolean =>
  node.scripts.some((script) => script.onCollisionStay || script.onTriggerStay);

function call(phase: Phase, { a, b }: Pair): void {
  if (a.node.scripts.length === 0 && b.node.scripts.length === 0) return;
  const [first, second] = [a.collider, b.collider];
  if (!first || !second) return;
  const trigger = first.trigger || second.trigger;
  tellScripts(phase, trigger, a, b, second);
  tellScripts(phase, trigger, b, a, first);
}

function tellScripts(phase: Phase, trigger: boolean, self: Solid, other: Solid, collider: Collider): void {
  const { scripts } = self.node;
  let contact: Contact | undefined;
  for (const script of scripts.length > 1 ? [...scripts] : scripts) {
    // A call before this one may have taken either of them away.
    if (!self.alive || (phase !== 'exit' && !other.alive)) return;
    if (!script.live) continue;
    try {
      if (trigger) {
        script[TRIGGER[phase]]?.(collider);
      } else if (script[COLLISION[phase]]) {
        contact ??= new Contact(self, other, collider);
        script[COLLISION[phase]]?.(contact);
      }
    } catch (error) {
      report(error);
    }
  }
}
