import { place } from './things';

/** A thing on the table: what it is, where its middle stands, and how large it is. */
export type Thing = readonly [thing: string, x: number, scale?: number];

export const svg = (width: number, height: number, content: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="${4 * width}" height="${4 * height}" viewBox="0 0 ${width} ${height}">${content}</svg>`;

interface Table {
  width?: number;
  height?: number;
  wall: string;
  top: string;
  things: readonly Thing[];
}

/** Things on a table before a wall. */
export function drawTable({ width = 320, height = 180, wall, top, things }: Table) {
  const line = Math.round(height * 0.84);
  const shadows = things.map(
    ([, x, scale = 1]) =>
      `<ellipse cx="${x}" cy="${line}" rx="${52 * scale}" ry="${6 * scale}" fill="#00464F" opacity="0.16"/>`,
  );
  return svg(
    width,
    height,
    [
      `<rect width="${width}" height="${height}" fill="${wall}"/>`,
      `<circle cx="${width / 2}" cy="${line - 0.36 * height}" r="${0.44 * height}" fill="#fff" opacity="0.5"/>`,
      `<rect y="${line - 0.05 * height}" width="${width}" height="${height}" fill="${top}"/>`,
      ...shadows,
      ...things.map(([thing, x, scale]) => place(thing, x, line, scale)),
    ].join(''),
  );
}
