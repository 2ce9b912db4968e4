import { Animator, loader, type Model, type Node3, timer } from '#engine';
import { dyes, FIGURES, MOODS, PEOPLE } from '../people';
import { customerPicture } from '../pictures';
import type { Salon } from './Salon';

/** From one laugh to the next. */
const LAUGH_MS = 8000;
/** Her own nails, as she brings them. */
const BARE_NAILS = '#ff9fa8';

function show(figure: Node3 | null, layer: string, on: boolean): void {
  const node = figure?.find(layer);
  if (node) node.active = on;
}

/** Who sits at the table. Her clothes are a figure of their own, and the hand on the table has her skin. */
export class Customers {
  private wommen: Node3 | null = null;
  private clothes1: Node3 | null = null;
  private readonly all: Node3;
  /** Who sat down last, from 1. */
  number = 0;

  constructor(
    private readonly salon: Salon,
    model: Model,
  ) {
    this.all = model.create({ parent: salon.mainNode });
  }

  /** Another one comes in, or nobody sits there. */
  playWommenAni(show: boolean): void {
    timer.clearAll(this);
    this.wommen?.get(Animator)?.offAll(this);
    for (const one of this.all.children) one.active = false;
    if (!show) return;
    const k = Math.floor(Math.random() * FIGURES);
    this.number = this.someoneElse(k);
    this.wommen = this.all.at(`Woman00${k + 1}`);
    this.clothes1 = this.all.at(`Clothes00${k + 1}`);
    this.dress();
    for (const one of [this.wommen, this.clothes1]) {
      one.position.set(0, 0, 0);
      one.active = true;
    }
    this.act('In');
    // She will look on while we work.
    void loader.load(MOODS.map((mood) => customerPicture(this.number, mood)));
  }

  /** Laughs through a clip, then sits and waits until she can't help it again. */
  private act(clip: 'In' | 'joy'): void {
    this.smile(true);
    this.play(clip, clip === 'In' ? 0 : 0.2, () => {
      this.smile(false);
      this.play('idle', 0.4);
    });
    timer.once(LAUGH_MS, this, this.laugh);
  }

  /** Body and clothes move as one. */
  private play(clip: string, fade: number, onEnd?: () => void): void {
    for (const one of [this.wommen, this.clothes1]) one?.get(Animator)?.offAll(this).play(clip, { fade });
    if (onEnd) this.wommen?.get(Animator)?.once('end', onEnd, this);
  }

  private laugh(): void {
    if (this.salon.mainNode.active) this.act('joy');
  }

  private smile(joy: boolean): void {
    if (!this.wommen) return;
    show(this.wommen, 'Joy', joy);
    show(this.wommen, 'Face', !joy);
  }

  /** By chance one of those who share a figure, but never the one who was here last. */
  private someoneElse(figure: number): number {
    const numbers = PEOPLE.map((_, i) => i + 1);
    const free = numbers.filter((number) => (number - 1) % FIGURES === figure && number !== this.number);
    return free[Math.floor(Math.random() * free.length)];
  }

  private dress(): void {
    const person = PEOPLE[this.number - 1];
    for (const { hair, cut } of PEOPLE) {
      for (const layer of ['Hair', 'Jewels']) show(this.wommen, `${layer} ${hair}`, hair === person.hair);
      for (const layer of ['Dress', 'Trim']) show(this.clothes1, `${layer} ${cut}`, cut === person.cut);
    }
    for (const [layer, color, times] of dyes(person)) {
      const node = this.wommen?.find(layer) ?? this.clothes1?.find(layer);
      node?.material?.color.set(color).multiplyScalar(times);
    }
    this.wommen?.find('Nails')?.material?.color.set(BARE_NAILS);
    this.salon.dyeHand(person.skin.hand);
  }
}
