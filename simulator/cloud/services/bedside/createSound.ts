/**
 * Builds an uncompressed WAV sound in memory: a 44-byte header, then one unsigned byte per sample.
 */
const RATE = 8000;
const HEADER_BYTES = 44;

/** A WAV file with one tone that fades. */
export function createSound(hertz: number, seconds: number): Uint8Array<ArrayBuffer> {
  const count = RATE * seconds;
  const bytes = new Uint8Array(HEADER_BYTES + count);
  const view = new DataView(bytes.buffer);
  const write = (offset: number, text: string) => bytes.set(new TextEncoder().encode(text), offset);

  write(0, 'RIFF');
  // Counts what follows these first 8 bytes: 16,036 for two seconds. WAV numbers have their low
  // byte first, hence "true".
  view.setUint32(4, HEADER_BYTES - 8 + count, true);
  write(8, 'WAVEfmt ');
  view.setUint32(16, 16, true);
  view.setUint16(20, 1, true);
  view.setUint16(22, 1, true);
  view.setUint32(24, RATE, true);
  // Bytes per second equal samples per second, with one channel of 8 bits.
  view.setUint32(28, RATE, true);
  view.setUint16(32, 1, true);
  view.setUint16(34, 8, true);
  write(36, 'data');
  view.setUint32(40, count, true);
  for (let index = 0; index < count; index += 1) {
    // Falls evenly from 60 towards 0, so samples stay between 68 and 188 around the silent 128.
    const loudness = 60 * (1 - index / count);
    bytes[HEADER_BYTES + index] = 128 + loudness * Math.sin((2 * Math.PI * hertz * index) / RATE);
  }
  return bytes;
}
