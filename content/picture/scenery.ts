/*
 * Builds festive backdrop pieces as SVG text around 0, 0: beams and a disc that fade to nothing at
 * their outer end, and strewn paper. A piece of paper gets its form and colour from its number.
 * Its place, size and turn come from a seeded sequence.
 */
import { outwards } from './paint';
import { at, box, disc, line, round, type Svg, shape } from './shapes';

/** Soft light beams from 0, 0. */
export function rays(radius: number, count: number, color = '#ffffff', opacity = 0.5): Svg {
  const tip = (angle: number) => `${round(Math.cos(angle) * radius)} ${round(Math.sin(angle) * radius)}`;
  const beams = Array.from({ length: count }, (_, i) => {
    const angle = (i / count) * Math.PI * 2 + 0.1;
    // A beam fills half of its step, so gaps are as wide as beams: 12 beams give 15 degrees of
    // light, then 15 without.
    return `M0 0L${tip(angle)}L${tip(angle + Math.PI / count)}Z`;
  });
  return shape(beams.join(''), {
    fill: outwards([color, opacity, 0], [color, opacity * 0.55, 0.5], [color, 0, 1]),
  });
}

export const glow = (radius: number, color = '#fff2b8', opacity = 0.75): Svg =>
  disc(0, 0, radius, { fill: outwards([color, opacity, 0], [color, opacity / 3, 0.5], [color, 0, 1]) });

export const CONFETTI = ['#ff6fa3', '#ffd23d', '#5fd0ff', '#86e04a', '#b18cff', '#ffffff'];

/** A dot, a paper strip or a streamer, by number. */
export const confetto = (kind: number, color: string): Svg =>
  [
    () => disc(0, 0, 6, { fill: color }),
    () => box(0, 0, 14, 9, 2, { fill: color }),
    () => line('M-10 0Q-5-9 0 0T10 0', color, 5),
  ][kind % 3]();

/** Confetti strewn over an area around 0, 0; the same for the same seed. */
export function confetti(count: number, width: number, height: number, seed = 5): Svg {
  let state = seed;
  const random = () => {
    // A seed of 0 would stay 0 and put all pieces in the upper left corner.
    state = (state * 16807) % 2147483647;
    return state / 2147483647;
  };
  // The draws run in the order x, y, size, turn; one more draw per piece would change the whole
  // pattern.
  return Array.from({ length: count }, (_, i) =>
    at(
      (random() - 0.5) * width,
      (random() - 0.5) * height,
      confetto(i, CONFETTI[i % CONFETTI.length]),
      round(0.7 + random() * 0.9),
      random() * 360,
    ),
  ).join('');
}
