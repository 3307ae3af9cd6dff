import { readFileSync } from 'node:fs';

const POST_SCRIPT_NAME = 6;
const WINDOWS = 3;

/** The name inside a font's file, by which iOS knows it. */
export function readFaceName(file: string): string {
  const font = readFileSync(file);
  const tables = Array.from({ length: font.readUInt16BE(4) }, (_, index) => 12 + 16 * index);
  const entry = tables.find((at) => font.toString('latin1', at, at + 4) === 'name') ?? NaN;
  const names = font.subarray(font.readUInt32BE(entry + 8));
  const texts = names.subarray(names.readUInt16BE(4));

  for (let at = 6; at < 6 + 12 * names.readUInt16BE(2); at += 12) {
    const [system, id] = [names.readUInt16BE(at), names.readUInt16BE(at + 6)];
    if (system !== WINDOWS || id !== POST_SCRIPT_NAME) continue;
    const [length, start] = [names.readUInt16BE(at + 8), names.readUInt16BE(at + 10)];
    return Buffer.from(texts.subarray(start, start + length))
      .swap16()
      .toString('utf16le');
  }
  throw new Error(`${file} has no name inside.`);
}
