const ALPHABET = 'ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789+/';

/** Text as the game server packs it: each half of a rare sign is written by itself, as three bytes. */
export const EncodeDecode = {
  base64Encode: (text: string): string => btoa(EncodeDecode.utf8Encode(text)),

  /** Foreign signs are passed over, and what lacks at the end counts as zero. */
  base64Decode(text: string): number[] {
    const groups = text.replace(/[^A-Za-z0-9+/=]/g, '').match(/.{1,4}/g) ?? [];
    return groups.flatMap((group) => {
      const signs = group.padEnd(4, 'A');
      const bits = [...signs].reduce((sum, sign) => sum * 64 + Math.max(0, ALPHABET.indexOf(sign)), 0);
      const count = signs[2] === '=' ? 1 : signs[3] === '=' ? 2 : 3;
      return [bits >> 16, (bits >> 8) & 255, bits & 255].slice(0, count);
    });
  },

  /** One letter for each byte. */
  utf8Encode(text: string): string {
    let bytes = '';
    for (const unit of text.replace(/\r\n/g, '\n').split('')) {
      const code = unit.charCodeAt(0);
      if (code < 0x80) bytes += unit;
      else if (code < 0x800) bytes += String.fromCharCode(0xc0 | (code >> 6), 0x80 | (code & 63));
      else bytes += String.fromCharCode(0xe0 | (code >> 12), 0x80 | ((code >> 6) & 63), 0x80 | (code & 63));
    }
    return bytes;
  },

  utf8Decode(bytes: readonly number[]): string {
    let text = '';
    for (let at = 0; at < bytes.length; ) {
      const [first = 0, second = 0, third = 0] = bytes.slice(at, at + 3);
      const size = first < 0x80 ? 1 : first >= 0xc0 && first < 0xe0 ? 2 : 3;
      const code = [
        first,
        ((first & 31) << 6) | (second & 63),
        ((first & 15) << 12) | ((second & 63) << 6) | (third & 63),
      ][size - 1];
      text += String.fromCharCode(code);
      at += size;
    }
    return text;
  },
};
