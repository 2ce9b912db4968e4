import { storage } from '#engine';

const UUID_KEY = 'LOCAL_UUID_KEY';

export const Util = {
  /** The game was opened by a QR code. */
  isSceneQrCode: (scene: number): boolean => [1047, 1048, 1049].includes(scene),

  /** 32 hexadecimal digits: a random UUID without its hyphens. */
  createUUID(): string {
    const bytes = crypto.getRandomValues(new Uint8Array(16));
    bytes[6] = (bytes[6] & 0x0f) | 0x40;
    bytes[8] = (bytes[8] & 0x3f) | 0x80;
    return [...bytes].map((byte) => byte.toString(16).padStart(2, '0')).join('');
  },

  checkLocalUUID: (): boolean => Util.getItemFromLocalStorage(UUID_KEY, '') !== '',

  /** Names this device; made when first asked for, and kept. */
  getLocalUUID(): string {
    const stored = Util.getItemFromLocalStorage(UUID_KEY, '');
    if (stored) return stored;
    const fresh = Util.createUUID();
    Util.setItemToLocalStorage(UUID_KEY, fresh);
    return fresh;
  },

  getItemFromLocalStorage: (key: string, defaultValue: string): string => storage.get(key) || defaultValue,

  setItemToLocalStorage(key: string, value: unknown): void {
    storage.set(key, String(value));
  },
};
