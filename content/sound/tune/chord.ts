/**
 * Parses a chord name into pitch classes from 0 to 11, then gives them octaves by trying each
 * chord tone near a middle pitch as the lowest note and keeping the cheapest stack. The last
 * voicing goes back in as the one to move from.
 */
export interface Chord {
  name: string;
  /** Pitch classes, c = 0. */
  root: number;
  bass: number;
  /**
   * The root can be absent: C9 gives 2, 4, 7, 10.
   */
  tones: number[];
}

const LETTERS: Record<string, number> = { c: 0, d: 2, e: 4, f: 5, g: 7, a: 9, b: 11 };

/** Half steps above the root, by what stands behind the letter. */
const KINDS: Record<string, number[]> = {
  '': [0, 4, 7],
  m: [0, 3, 7],
  6: [0, 4, 7, 9],
  m6: [0, 3, 7, 9],
  7: [0, 4, 7, 10],
  m7: [0, 3, 7, 10],
  maj7: [0, 4, 7, 11],
  9: [2, 4, 7, 10],
  m9: [2, 3, 7, 10],
  maj9: [2, 4, 7, 11],
  13: [2, 4, 9, 10],
  '7b9': [1, 4, 7, 10],
  sus: [0, 5, 7],
  '9sus': [2, 5, 7, 10],
  m7b5: [0, 3, 6, 10],
  add9: [0, 2, 4, 7],
};

export function pitchClass(letter: string, sign = ''): number {
  // Adding 12 keeps c flat from going negative: 0 - 1 + 12 is 11.
  return (LETTERS[letter.toLowerCase()] + (sign === '#' ? 1 : sign === 'b' ? -1 : 0) + 12) % 12;
}

/** Reads "Dm7", "F#", "G/B". */
export function readChord(name: string): Chord {
  const match = /^([A-G])([#b]?)([^/]*)(?:\/([A-G])([#b]?))?$/.exec(name);
  if (!match || !KINDS[match[3]]) throw new Error(`Unknown chord "${name}"`);
  const root = pitchClass(match[1], match[2]);
  const bass = match[4] ? pitchClass(match[4], match[5]) : root;
  return { name, root, bass, tones: KINDS[match[3]].map((step) => (root + step) % 12) };
}

/** The inversion nearest to the last one: common tones stay, others move by a step, half-step clusters cost extra. */
export function leadVoices(tones: number[], before: number[], middle: number): number[] {
  let best: number[] = [];
  let least = Number.POSITIVE_INFINITY;
  for (let low = Math.ceil(middle) - 12; low <= middle + 3; low++) {
    if (!tones.includes((low + 120) % 12)) continue;
    // Stacks the other tones within an octave above low: C7 on 64 becomes 64, 67, 70, 72.
    const voicing = tones.map((tone) => low + ((tone - low + 240) % 12)).sort((a, b) => a - b);
    const centre = voicing.reduce((a, b) => a + b) / voicing.length;
    // An empty before makes every cost infinite, and then the result stays empty.
    const moved = voicing.reduce((sum, v) => sum + Math.min(...before.map((b) => Math.abs(b - v))), 0);
    const clusters = voicing.filter((v, i) => v - voicing[i - 1] === 1).length;
    const cost = moved + Math.abs(centre - middle) * 0.7 + clusters * 6;
    if (cost < least) {
      best = voicing;
      least = cost;
    }
  }
  return best;
}
