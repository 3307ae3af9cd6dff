import { drawBitmap } from './drawBitmap';

/** What determines the model's shape. */
export interface Build {
  sex: 'Female' | 'Male';
  heightMeters: number;
  weightKg: number;
}

/** A cut through a part of the body, in fractions of its height. The body faces positive z. */
type Ring = [y: number, x: number, halfWidth: number, halfDepth: number];

const TRUNK: Ring[] = [
  [0.45, 0, 0.01, 0.01],
  [0.48, 0, 0.088, 0.062],
  [0.53, 0, 0.096, 0.07],
  [0.61, 0, 0.076, 0.054],
  [0.7, 0, 0.09, 0.062],
  [0.78, 0, 0.1, 0.058],
  [0.815, 0, 0.1, 0.046],
  [0.835, 0, 0.05, 0.04],
  [0.86, 0, 0.032, 0.034],
  [0.89, 0, 0.04, 0.048],
  [0.94, 0, 0.044, 0.056],
  [0.98, 0, 0.032, 0.042],
  [1, 0, 0.001, 0.001],
];
const LEG: Ring[] = [
  [0, 0.062, 0.022, 0.05],
  [0.03, 0.062, 0.022, 0.03],
  [0.08, 0.06, 0.02, 0.022],
  [0.2, 0.058, 0.032, 0.034],
  [0.28, 0.056, 0.03, 0.032],
  [0.4, 0.052, 0.044, 0.05],
  [0.5, 0.048, 0.048, 0.058],
];
const ARM: Ring[] = [
  [0.42, 0.205, 0.004, 0.008],
  [0.47, 0.196, 0.014, 0.022],
  [0.51, 0.186, 0.014, 0.016],
  [0.62, 0.156, 0.02, 0.022],
  [0.74, 0.122, 0.026, 0.028],
  [0.81, 0.096, 0.02, 0.024],
];

const mirrored = (rings: Ring[]) => rings.map(([y, x, ...size]): Ring => [y, -x, ...size]);
const CLOTHED = [TRUNK, LEG, mirrored(LEG)];
const PARTS = [...CLOTHED, ARM, mirrored(ARM)];
const CORNERS = 12;

const SKIN = 0xd8a48a;
const CLOTH = 0x00464f;
const HAIR = 0x4a3428;
const WALL = 0xf5ebf1;

function colorOf(part: Ring[], y: number): number {
  if (!CLOTHED.includes(part)) return SKIN;
  if (y > 0.95) return HAIR;
  return (y > 0.45 && y < 0.56) || (y > 0.69 && y < 0.77) ? CLOTH : SKIN;
}

/** How much wider the ring is than on a slender body. */
function girthAt([y, x]: Ring, { sex, heightMeters, weightKg }: Build): number {
  const girth = Math.sqrt(weightKg / heightMeters ** 2 / 21);
  const isBelly = x === 0 && y > 0.5 && y < 0.7;
  const isShoulder = y >= 0.7 && y < 0.83;
  if (isBelly) return girth ** 1.6;
  return isShoulder && sex === 'Male' ? girth * 1.1 : girth;
}

const toBytes = (numbers: Float32Array<ArrayBuffer> | Uint16Array<ArrayBuffer>) =>
  new Uint8Array(numbers.buffer);

/**
 * The scan's own file: x, y and z of each vertex in metres, as 32-bit floats, low byte first. The feet
 * stand at 0.
 */
export function createVertices(build: Build): Uint8Array<ArrayBuffer> {
  const places = PARTS.flat().flatMap((ring) => {
    const [y, x, halfWidth, halfDepth] = ring;
    const girth = girthAt(ring, build);
    return Array.from({ length: CORNERS }, (_, corner) => {
      const angle = (2 * Math.PI * corner) / CORNERS;
      return [
        x * girth + halfWidth * girth * Math.sin(angle),
        y,
        halfDepth * girth * Math.cos(angle),
      ];
    });
  });
  return toBytes(Float32Array.from(places.flat(), (place) => place * build.heightMeters));
}

/** The scan's colours from head to foot: the arms' in the right half, all others' in the left. */
export function drawTextureMap(): Uint8Array<ArrayBuffer> {
  return drawBitmap(8, 128, (x, y) => colorOf(x < 4 ? TRUNK : ARM, 1 - y / 128));
}

/** A photo from the front, as the camera would take one of the model. */
export function drawPhoto(build: Build): Uint8Array<ArrayBuffer> {
  const [width, height] = [72, 128];
  return drawBitmap(width, height, (column, row) => {
    const y = 1.14 - (1.3 * row) / height;
    const x = (1.3 * (column - width / 2)) / height;
    const part = PARTS.find((one) => isWithin(one, build, [x, y]));
    return part ? colorOf(part, y) : WALL;
  });
}

/** Whether a point lies in that part of the body, seen from the front. */
function isWithin(part: Ring[], build: Build, [x, y]: [number, number]): boolean {
  const above = part.findIndex(([top]) => top >= y);
  const [upper, lower] = [part[above], part[above - 1]];
  if (!upper || !lower) return false;

  const share = (y - lower[0]) / (upper[0] - lower[0]);
  const between = (one: number, other: number) => one + share * (other - one);
  const girth = between(girthAt(lower, build), girthAt(upper, build));
  const distance = Math.abs(x - between(lower[1], upper[1]) * girth);
  return distance < between(lower[2], upper[2]) * girth;
}

/**
 * What all models share. Two 16-bit counts, of triangles and of vertices, low byte first as all here.
 * Then three 16-bit places in the list of vertices for each triangle, and for each vertex its place
 * in the texture map: two 16-bit fractions of 65,535, from the left and from the top.
 */
export function createTriangles(): Uint8Array<ArrayBuffer> {
  const triangles: number[] = [];
  const textures: number[] = [];
  let first = 0;
  for (const part of PARTS) {
    for (const [index, [y]] of part.entries()) {
      for (let corner = 0; corner < CORNERS; corner += 1) {
        textures.push(CLOTHED.includes(part) ? 16_384 : 49_151);
        textures.push(Math.round(65_535 * (1 - y)));
        if (index === part.length - 1) continue;
        const next = (corner + 1) % CORNERS;
        const [a, b] = [first + corner, first + next];
        triangles.push(a, b, b + CORNERS, a, b + CORNERS, a + CORNERS);
      }
      first += CORNERS;
    }
  }
  return toBytes(Uint16Array.of(triangles.length / 3, first, ...triangles, ...textures));
}

/** Where the joints are in the model: a 4 by 4 matrix of 32-bit floats for each, column by column. */
export function createJointMatrices(): Uint8Array<ArrayBuffer> {
  const joints = PARTS.flatMap((part) => [part[1], part.at(-2)]);
  return toBytes(
    Float32Array.from(
      joints.flatMap((joint) => {
        const [y = 0, x = 0] = joint ?? [];
        return [1, 0, 0, 0, 0, 1, 0, 0, 0, 0, 1, 0, x, y, 0, 1];
      }),
    ),
  );
}
