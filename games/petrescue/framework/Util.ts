import { storage } from '#engine';

const UUID_KEY = 'LOCAL_UUID_KEY';

export const Util = {
  /** 32 hexadecimal digits: a random UUID without its hyphens. */
  createUUID(): string {
    const bytes = crypto.getRandomValues(new Uint8Array(16));
    bytes[6] = (bytes[6]! & 0x0f) | 0x40;
    bytes[8] = (bytes[8]! & 0x3f) | 0x80;
    return [...bytes].map((byte) => byte.toString(16).padStart(2, '0')).join('');
  },

  checkLocalUUID(): boolean {
    return !!storage.get(UUID_KEY);
  },

  /** Names this device; made when first asked for, and kept. */
  getLocalUUID(): string {
    const stored = storage.get(UUID_KEY);
    if (stored) return stored;
    const fresh = Util.createUUID();
    storage.set(UUID_KEY, fresh);
    return fresh;
  },
};
