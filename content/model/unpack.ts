import { gunzipSync } from 'node:zlib';

/** Our 3D files as any glTF tool reads them: `gunzip` does the same. */
export const unpack = (file: Uint8Array): Uint8Array =>
  file[0] === 0x1f && file[1] === 0x8b ? gunzipSync(file) : file;
