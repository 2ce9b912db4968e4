import { Animator, type Model, type Node3 } from '#engine';
import { ManicureRules } from '../ManicureRules';
import { ManicureSession } from '../ManicureSession';
import type { Salon } from './Salon';

const COUNT = 3;

/** Three customers, of whom one sits at the table. Each has her clothes, and the hand on the table her skin. */
export class Customers {
  private wommen: Node3 | null = null;
  private clothes1: Node3 | null = null;
  private readonly all: Node3;
  /** Who sat down last, from 1. */
  number = 1;

  constructor(
    private readonly salon: Salon,
    model: Model,
  ) {
    this.all = model.create({ parent: salon.mainNode });
  }

  /** Another one comes in, by chance the same; or nobody sits there. */
  playWommenAni(show: boolean): void {
    for (const one of this.all.children) one.active = false;
    if (!show) return;
    const k = Math.floor(Math.random() * COUNT);
    this.number = k + 1;
    this.wommen = this.all.at(`Woman00${k + 1}`);
    this.clothes1 = this.all.at(`Clothes00${k + 1}`);
    for (const one of [this.wommen, this.clothes1]) {
      one.position.set(0, 0, 0);
      one.active = true;
      ManicureSession.playAnimations(one, 'In');
      one.get(Animator)?.once('end', () => ManicureSession.playCrossFadeAni(one, 'idle', 0.4), this);
    }
    this.salon.dyeHand(ManicureRules.HandColor[k]);
  }
}
