import type { ToyMaterial } from '#engine';
import type { LifeSprite } from '../entity/LifeSprite';

/** How much of a figure is left, step by step, a few ticks each. */
const STEPS = [1, 0.8, 0.62, 0.46, 0.34];
const TICKS = 2;
/** What a figure shows of itself from near. */
const BODY = 'near';

/** A body's own look, and the same with less of it: shared by all who wear it. */
const looks = new Map<ToyMaterial, readonly ToyMaterial[]>();

/** Figures that one sees through, for as long as they take up too much of the picture. */
export class Veil {
  private readonly veiled = new Map<LifeSprite, { look: ToyMaterial; ticks: number }>();

  has(life: LifeSprite): boolean {
    return this.veiled.has(life);
  }

  /** A tick: these fade, all others come back. */
  update(lives: readonly LifeSprite[]): void {
    for (const life of lives) {
      const look = this.veiled.has(life) ? null : bodyOf(life)?.sharedMaterial;
      if (look) this.veiled.set(life, { look, ticks: 0 });
    }
    for (const [life, veil] of this.veiled) {
      const body = bodyOf(life);
      const most = (STEPS.length - 1) * TICKS;
      veil.ticks = Math.min(most, veil.ticks + (lives.includes(life) ? 1 : -1));
      if (body) body.sharedMaterial = looksOf(veil.look)[Math.max(0, Math.floor(veil.ticks / TICKS))];
      if (!body || veil.ticks <= 0) this.veiled.delete(life);
    }
  }
}

const bodyOf = ({ displayObject }: LifeSprite) =>
  displayObject?.destroyed === false ? displayObject.find(BODY) : null;

function looksOf(plain: ToyMaterial): readonly ToyMaterial[] {
  const known = looks.get(plain);
  if (known) return known;
  const made = STEPS.map((opacity) => {
    if (opacity === 1) return plain;
    const look = plain.clone() as ToyMaterial;
    return Object.assign(look, { transparent: true, opacity });
  });
  looks.set(plain, made);
  return made;
}
