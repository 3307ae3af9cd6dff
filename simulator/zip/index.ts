/** A file in an archive: its path there, and its content. */
export type ZippedFile = readonly [path: string, content: Uint8Array];

const LOCAL_FILE = 0x04034b50;
const DIRECTORY_ENTRY = 0x02014b50;
const DIRECTORY_END = 0x06054b50;
/** This flag says that paths are UTF-8. */
const FLAGS = 0x0800;

const crcTable = Array.from({ length: 256 }, (_, start) => {
  let value = start;
  for (let bit = 0; bit < 8; bit += 1) value = value & 1 ? (value >>> 1) ^ 0xedb88320 : value >>> 1;
  return value >>> 0;
});

function crcOf(bytes: Uint8Array): number {
  let crc = 0xffffffff;
  for (const byte of bytes) crc = (crc >>> 8) ^ (crcTable[(crc ^ byte) & 0xff] ?? 0);
  return (crc ^ 0xffffffff) >>> 0;
}

type Field = readonly [bytes: 2 | 4, value: number];

function pack(fields: readonly Field[], ...rest: readonly Uint8Array[]): Uint8Array {
  const numbers = fields.flatMap(([bytes, value]) =>
    Array.from({ length: bytes }, (_, index) => (value >>> (8 * index)) & 0xff),
  );
  return joinBytes([Uint8Array.from(numbers), ...rest]);
}

function joinBytes(parts: readonly Uint8Array[]): Uint8Array<ArrayBuffer> {
  const all = new Uint8Array(parts.reduce((sum, { length }) => sum + length, 0));
  let at = 0;
  for (const part of parts) {
    all.set(part, at);
    at += part.length;
  }
  return all;
}

/** Creates an archive that any program opens. Nothing in it is compressed. */
export function createZip(files: readonly ZippedFile[]): Uint8Array<ArrayBuffer> {
  const bodies: Uint8Array[] = [];
  const entries: Uint8Array[] = [];
  let offset = 0;

  for (const [path, content] of files) {
    const name = new TextEncoder().encode(path);
    // These fields are the version, flags, no compression, no date, checksum, both sizes, the
    // name's length, and nothing extra.
    const described: Field[] = [
      [2, 20],
      [2, FLAGS],
      [2, 0],
      [4, 0x00210000],
      [4, crcOf(content)],
      [4, content.length],
      [4, content.length],
      [2, name.length],
      [2, 0],
    ];
    const body = pack([[4, LOCAL_FILE], ...described], name, content);
    const place: Field[] = [
      [2, 0],
      [2, 0],
      [2, 0],
      [4, 0],
      [4, offset],
    ];
    bodies.push(body);
    entries.push(pack([[4, DIRECTORY_ENTRY], [2, 20], ...described, ...place], name));
    offset += body.length;
  }

  const directory = joinBytes(entries);
  const end = pack([
    [4, DIRECTORY_END],
    [4, 0],
    [2, files.length],
    [2, files.length],
    [4, directory.length],
    [4, offset],
    [2, 0],
  ]);
  return joinBytes([...bodies, directory, end]);
}

/** Reads an archive that `createZip` has made. It throws for any other, and for a damaged one. */
export function readZip(bytes: Uint8Array): ZippedFile[] {
  const view = new DataView(bytes.buffer, bytes.byteOffset, bytes.byteLength);
  const endAt = bytes.length - 22;
  if (endAt < 0 || view.getUint32(endAt, true) !== DIRECTORY_END) {
    throw new Error('This is no whole archive.');
  }

  const files: ZippedFile[] = [];
  let at = view.getUint32(endAt + 16, true);
  for (let left = view.getUint16(endAt + 10, true); left > 0; left -= 1) {
    const size = view.getUint32(at + 24, true);
    const nameLength = view.getUint16(at + 28, true);
    const path = new TextDecoder().decode(bytes.slice(at + 46, at + 46 + nameLength));
    const from = view.getUint32(at + 42, true) + 30 + nameLength;
    const content = bytes.slice(from, from + size);
    if (crcOf(content) !== view.getUint32(at + 16, true)) throw new Error(`${path} is damaged.`);
    files.push([path, content]);
    at += 46 + nameLength;
  }
  return files;
}
