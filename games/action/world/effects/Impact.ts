import { Animator, MathUtils, type Node3, Quaternion, Vector3 } from '#engine';
import { EActionType, MonoHelper } from '../../framework/start/MonoHelper';
import type { LifeSprite } from '../entity/LifeSprite';
import { GlobalUnit } from '../scene/GlobalUnit';
import { AudioManager } from '../sound/AudioManager';
import { BLOWS, type Blow, type BlowName, type Reaction, reaction, TARGETS } from './blows';
import { Unrest } from './Unrest';

const FLASH_TINT = 2.2;
/** Metres from the camera beyond which a blow isn't heard. */
const EARSHOT = 40;
/** How many versions each sound of a blow has: with one, a fight would rattle like a machine. */
const VARIANTS = 3;
const UP = new Vector3(0, 1, 0);
const turn = new Quaternion();

class Pose {
  readonly position = new Vector3();
  readonly quaternion = new Quaternion();
  readonly scale = new Vector3();

  take({ position, quaternion, scale }: Pose | Node3): void {
    this.position.copy(position);
    this.quaternion.copy(quaternion);
    this.scale.copy(scale);
  }
}

interface Feeling {
  readonly node: Node3;
  readonly animator: Animator | null;
  readonly life: LifeSprite;
  blow: Blow;
  /** Away from the blow, along the ground, and the axis over which it falls. */
  readonly away: Vector3;
  readonly axis: Vector3;
  tick: number;
  /** The node as the rules know it, and as the last frame showed it. */
  readonly own: Pose;
  readonly shown: Pose;
}

/**
 * Lets blows be felt: who is hit trembles, is white for a moment, flies back and swings home, and the camera shakes.
 * Everything is laid on for the picture and taken off again before the next tick, so that no rule ever sees it.
 */
export class Impact {
  private static made: Impact | null = null;
  readonly unrest = new Unrest();
  private readonly feelings = new Map<LifeSprite, Feeling>();

  static get instance(): Impact {
    Impact.made ??= new Impact();
    return Impact.made;
  }

  private constructor() {
    MonoHelper.instance.AddAction(EActionType.Update, this, this.takeOff);
    MonoHelper.instance.AddAction(EActionType.PreRender, this, this.layOn);
  }

  hit(life: LifeSprite, name: BlowName, from: Vector3): void {
    const root = life.displayObject;
    if (!root || root.destroyed) return;
    const blow = BLOWS[name];
    const distance = from.distanceTo(GlobalUnit.camera.node.worldPosition);
    this.unrest.add(blow.shake, distance);
    hear(life, distance);
    const known = this.feelings.get(life);
    if (known) {
      // A burst goes on shaking; only a heavier blow begins anew.
      if (blow.push < known.blow.push && known.tick < 12) return;
      known.blow = blow;
      known.tick = 0;
      return;
    }
    const away = root.worldPosition.sub(from).setY(0).normalize();
    const node = life.feelsAs === 'creature' || life.feelsAs === 'boss' ? (root.child(0) ?? root) : root;
    this.feelings.set(life, {
      node,
      animator: node.get(Animator),
      life,
      blow,
      away,
      axis: new Vector3().crossVectors(UP, away),
      tick: 0,
      own: new Pose(),
      shown: new Pose(),
    });
  }

  private takeOff(): void {
    for (const { node, own, shown } of this.feelings.values()) {
      if (node.destroyed) continue;
      // What somebody has changed in between stays as it is now; a house that swells still has to stand straight.
      if (node.position.equals(shown.position)) node.position.copy(own.position);
      if (node.quaternion.equals(shown.quaternion)) node.quaternion.copy(own.quaternion);
      if (node.scale.equals(shown.scale)) node.scale.copy(own.scale);
    }
  }

  private layOn(): void {
    for (const [life, feeling] of this.feelings) {
      const now = reaction(feeling.blow, TARGETS[life.feelsAs], feeling.tick++);
      const { node, animator } = feeling;
      if (now.over || node.destroyed || life.displayObject === null) {
        this.feelings.delete(life);
        if (!node.destroyed) node.tint(1);
        continue;
      }
      if (animator) animator.enabled = !now.still;
      if (feeling.tick === 1) node.tint(FLASH_TINT);
      else if (!now.bright) node.tint(1);
      this.show(feeling, now);
    }
  }

  private show({ node, away, axis, own, shown }: Feeling, now: Reaction): void {
    own.take(node);
    const parent = node.parent?.worldQuaternion.invert() ?? new Quaternion();
    const moved = away.clone().multiplyScalar(now.back).addScaledVector(axis, now.aside).setY(now.up);
    const leant = turn.setFromAxisAngle(axis.clone().applyQuaternion(parent), MathUtils.degToRad(now.lean));
    node.position.add(moved.applyQuaternion(parent));
    node.quaternion.premultiply(leant);
    node.scale.y *= now.tall;
    shown.take(node);
  }
}

function hear({ feelsAs }: LifeSprite, distance: number): void {
  if (distance > EARSHOT) return;
  const variant = 1 + Math.floor(Math.random() * VARIANTS);
  const volume = 1 - distance / EARSHOT;
  AudioManager.instance.playSound(`hit${TARGETS[feelsAs].sound}${variant}`, 1, undefined, 0, volume);
}
