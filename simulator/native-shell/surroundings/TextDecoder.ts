const REPLACEMENT = 0xfffd;

/** Reads UTF-8. What is none becomes "�". */
export class TextDecoder {
  decode(given: ArrayBuffer | Uint8Array = new Uint8Array()): string {
    const bytes = given instanceof Uint8Array ? given : new Uint8Array(given);
    const parts: string[] = [];
    for (let at = 0; at < bytes.length;) {
      const first = bytes[at] ?? 0;
      // The first byte begins with as many ones as there are bytes, or with none if it's alone.
      const length = Math.clz32(~first << 24) || 1;
      const rest = bytes.subarray(at + 1, at + length);
      const isWhole =
        (first < 0x80 || (first >= 0xc2 && first < 0xf5)) &&
        rest.length === length - 1 &&
        rest.every((byte) => (byte & 0xc0) === 0x80);
      const start = length === 1 ? first : first & (0x7f >> length);
      const code = rest.reduce((sum, byte) => (sum << 6) | (byte & 0x3f), start);
      parts.push(String.fromCodePoint(isWhole && code <= 0x10ffff ? code : REPLACEMENT));
      at += isWhole ? length : 1;
    }
    return parts.join('');
  }
}
