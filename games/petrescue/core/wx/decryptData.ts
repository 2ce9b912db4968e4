import { cbc } from '@noble/ciphers/aes.js';
import { LOGE } from '../../framework/host';

const bytesOf = (base64: string): Uint8Array =>
  Uint8Array.from(atob(base64), (letter) => letter.charCodeAt(0));

/** Opens what the host sends encrypted; null if that fails. Data and key never reach the log. */
export function decryptData(data: string, iv: string, key: string): Record<string, string> | null {
  try {
    const plain = cbc(bytesOf(key), bytesOf(iv)).decrypt(bytesOf(data));
    return JSON.parse(new TextDecoder('utf-8', { fatal: true }).decode(plain));
  } catch {
    LOGE('QWxSDK.decryptData', 'the host sent something that cannot be opened');
    return null;
  }
}
