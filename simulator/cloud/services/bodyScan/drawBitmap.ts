const HEADER_BYTES = 54;

/** A BMP file, which every system shows. A colour is a number such as 0xFFCF36. */
export function drawBitmap(
  width: number,
  height: number,
  colorAt: (x: number, y: number) => number,
): Uint8Array<ArrayBuffer> {
  const rowBytes = Math.ceil((width * 3) / 4) * 4;
  const view = new DataView(new ArrayBuffer(HEADER_BYTES + rowBytes * height));
  view.setUint16(0, 0x42_4d);
  view.setUint32(2, view.byteLength, true);
  view.setUint32(10, HEADER_BYTES, true);
  view.setUint32(14, 40, true);
  view.setInt32(18, width, true);
  view.setInt32(22, height, true);
  view.setUint16(26, 1, true);
  view.setUint16(28, 24, true);
  view.setUint32(34, rowBytes * height, true);

  for (let y = 0; y < height; y += 1) {
    // The lowest row comes first.
    const row = HEADER_BYTES + rowBytes * (height - 1 - y);
    for (let x = 0; x < width; x += 1) {
      const color = colorAt(x, y);
      view.setUint16(row + 3 * x, color & 0xffff, true);
      view.setUint8(row + 3 * x + 2, color >> 16);
    }
  }
  return new Uint8Array(view.buffer);
}
