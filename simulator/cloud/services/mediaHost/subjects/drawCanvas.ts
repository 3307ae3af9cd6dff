import type { Ground } from './tones';

const HEIGHT = 180;
const LEAST_WIDTH = 200;

/**
 * A thing before a disc, as the text of a vector picture. The thing's canvas is 240 by 180. In a high
 * picture it stays whole, and in a wide one it has room on both sides.
 */
export function drawCanvas(
  ratio: number,
  [ground, disc]: Ground,
  thing: string,
  leastWidth = LEAST_WIDTH,
): string {
  const width = Math.max(leastWidth, HEIGHT * ratio);
  const height = width / ratio;
  const [x, y] = [120 - width / 2, (HEIGHT - height) / 2];
  return [
    `<svg xmlns="http://www.w3.org/2000/svg" width="${4 * width}" height="${4 * height}" viewBox="${x} ${y} ${width} ${height}">`,
    `<rect x="${x}" y="${y}" width="${width}" height="${height}" fill="${ground}"/>`,
    `<circle cx="120" cy="86" r="74" fill="${disc}"/>`,
    thing,
    '</svg>',
  ].join('');
}
