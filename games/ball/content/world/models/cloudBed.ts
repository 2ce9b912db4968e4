import { ball, join, type Part, part } from '#content/model';

const PUFFS = 9;

const puff = (radius: number, x: number, y: number, z: number) =>
  ball([radius, radius * 0.8, radius], 28).at(x, y, z);

/** The cloud that catches the last ball, which lies on its origin. Seen from close by, so rounder than those of the sky. */
export function cloudBed(): Part {
  const rim = Array.from({ length: PUFFS }, (_, i) => {
    const angle = (i / PUFFS) * 2 * Math.PI;
    const radius = 0.5 + 0.09 * ((i * 2) % 3);
    return puff(radius, Math.cos(angle) * 1.15, -0.5 + 0.07 * (i % 2), Math.sin(angle) * 1.15);
  });
  const shape = join(puff(1.1, 0, -0.8, 0), rim)
    .paint('#ffffff')
    .fade('#c9c4f2', -0.3, -1.4)
    .glow(0.45);
  return part('CloudBed', shape).shadow(false, false);
}
