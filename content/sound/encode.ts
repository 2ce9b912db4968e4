import { createMp3Encoder, createOggEncoder } from 'wasm-media-encoders';
import { type Mono, SAMPLE_RATE } from './signal/signal';

export type Format = 'ogg' | 'mp3';

/** Short files lose their last 6 ms in some decoders, so a little silence follows. */
const TAIL = 441;
/** Loops carry this much of themselves on both sides, so one exact turn can be played whatever a decoder adds. */
export const LOOP_MARGIN = 0.1;

export async function encode(
  channels: Mono[],
  format: Format,
  kind: 'music' | 'effect',
): Promise<Uint8Array> {
  const shape = { channels: channels.length as 1 | 2, sampleRate: SAMPLE_RATE } as const;
  const encoder = format === 'ogg' ? await createOggEncoder() : await createMp3Encoder();
  if (format === 'ogg') encoder.configure({ ...shape, vbrQuality: kind === 'music' ? 0 : 1 } as never);
  else encoder.configure({ ...shape, bitrate: kind === 'music' ? 96 : 64 } as never);
  // The encoder uses its memory again for the next piece: copy each.
  const body = Buffer.from(encoder.encode(channels));
  return Buffer.concat([body, encoder.finalize()]);
}

export const withTail = (sound: Mono): Mono =>
  Float32Array.from({ length: sound.length + TAIL }, (_, i) => sound[i] ?? 0);

export function withMargins(turn: Mono): Mono {
  const margin = Math.round(LOOP_MARGIN * SAMPLE_RATE);
  return Float32Array.from(
    { length: turn.length + 2 * margin },
    (_, i) => turn[(i - margin + turn.length) % turn.length],
  );
}
