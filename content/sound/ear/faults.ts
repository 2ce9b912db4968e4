/*
 * Measures a rendered sound and turns each limit it breaks into a phrase, so several can come back
 * together. Peaks are taken per channel, while offset, ends, balance and phone loss are read from
 * the average of the channels. Silence returns early, because its spectral centre would be zero
 * divided by zero.
 */
import { filter } from '../signal/filter';
import type { Mono } from '../signal/signal';
import { loudness, punch } from './loudness';
import { BIN, spectrum } from './spectrum';

const HIGHEST_PEAK = -1.5;
/** What a phone's speaker still plays. */
const PHONE_LOWEST = 350;

/** Everything wrong with a sound that numbers can tell; empty for a good one. */
export function faults(channels: Mono[], kind: { loop: boolean; centre: [number, number] }): string[] {
  const found: string[] = [];
  const middle = channels.length === 1 ? channels[0] : channels[0].map((l, i) => (l + channels[1][i]) / 2);
  if (!Number.isFinite(loudness(channels)) || middle.every((x) => x === 0))
    return ['is no sound (NaN or silence)'];

  // Averaging would hide a peak on one side: 1.0 left and 0 right average to 0.5, 6 dB lower.
  const peak = Math.max(...channels.map(truePeak));
  if (peak > HIGHEST_PEAK) found.push(`peaks at ${peak.toFixed(1)} dB; the codec needs room up to -1`);
  const offset = middle.reduce((a, b) => a + b, 0) / middle.length;
  if (Math.abs(offset) > 0.003) found.push(`is off centre by ${offset.toFixed(4)}`);
  if (kind.loop) {
    // A loop may end away from zero, since its own start follows; only the bend there counts.
    if (seamRoughness(middle) > 2) found.push('clicks at the seam');
  } else if (Math.max(Math.abs(middle[0]), Math.abs(middle.at(-1)!)) > 0.002) {
    found.push('starts or ends in a click');
  }
  const centre = centreOf(middle);
  if (centre < kind.centre[0]) found.push(`is muffled (centre ${Math.round(centre)} Hz)`);
  if (centre > kind.centre[1]) found.push(`is shrill (centre ${Math.round(centre)} Hz)`);
  const thin = filter('high');
  const lost = punch([middle]) - punch([middle.map((x) => thin(x, PHONE_LOWEST))]);
  if (lost > 6) found.push(`loses ${Math.round(lost)} dB on a phone's speaker`);
  return found;
}

/** Highest point of the curve, also between the samples, in dB. */
function truePeak(sound: Mono): number {
  const between = [0.25, 0.5, 0.75].map((part) =>
    Array.from({ length: 12 }, (_, k) => {
      // Distance from the wanted point to tap k, from -5.25 to 5.75 for the quarter point; it is
      // never 0, which would divide by zero.
      const d = k - 5 - part;
      return (Math.sin(Math.PI * d) / (Math.PI * d)) * Math.cos((Math.PI * d) / 13) ** 2;
    }),
  );
  let peak = 0;
  for (let i = 0; i < sound.length; i++) {
    const here = Math.abs(sound[i]);
    peak = Math.max(peak, here);
    if (here < peak * 0.6) continue;
    for (const taps of between) {
      let value = 0;
      for (let k = 0; k < 12; k++) value += taps[k] * (sound[i + k - 5] ?? 0);
      peak = Math.max(peak, Math.abs(value));
    }
  }
  return 20 * Math.log10(peak + 1e-9);
}

/** A click is a corner: the bend at the seam against the roughest ordinary spots of the sound. */
function seamRoughness(x: Mono): number {
  const n = x.length;
  const bend = (i: number): number => Math.abs(x[(i + 1) % n] - 2 * x[i % n] + x[(i + n - 1) % n]);
  const ordinary = Float32Array.from({ length: 4000 }, (_, k) =>
    bend(Math.floor((k * (n - 4)) / 4000) + 2),
  ).sort();
  // Entry 3960 of 4000 sorted bends is the 99th percentile, so a few sharp spots do not set the
  // measure.
  return Math.max(bend(0), bend(n - 1)) / (ordinary[3960] || 1e-9);
}

/** The pitch at which a sound balances. */
function centreOf(sound: Mono): number {
  // Both sums run over all windows before dividing, so loud windows weigh more: power 3 at 400 Hz
  // and 1 at 2000 Hz balance at 800.
  let weighted = 0;
  let total = 0;
  for (let at = 0; at < sound.length; at += 2048) {
    spectrum(sound, at).forEach((power, i) => {
      weighted += power * i * BIN;
      total += power;
    });
  }
  return weighted / total;
}
