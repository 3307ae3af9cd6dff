import type { PhotoView } from '../../common';

interface Point {
  x: number;
  y: number;
}

/** Points by their names, in fractions of the picture's width and height. */
export type PoseLandmarks = Readonly<Partial<Record<string, Point>>>;

export const idealPoseImageSize = { width: 720, height: 1280 };

const NECK = { x: 0.5, y: 0.23 };

/**
 * The joints on one side of a body that is seen from the front: how far each is from the middle,
 * and how far down in the picture.
 */
const HALF = {
  shoulder: [0.08, 0.27],
  elbow: [0.15, 0.38],
  wrist: [0.22, 0.48],
  hip: [0.05, 0.53],
  knee: [0.075, 0.71],
} as const;

/**
 * Places a body's points. The width depends on the side from which it's seen. The person's left may
 * be on the right.
 */
function placeBody(width: number): PoseLandmarks {
  const sides = Object.entries(HALF).flatMap(([name, [aside, y]]) => [
    [`l_${name}`, { x: NECK.x + aside * width, y }] as const,
    [`r_${name}`, { x: NECK.x - aside * width, y }] as const,
  ]);
  return { neck: NECK, ...Object.fromEntries(sides) };
}

/** The pose of a person in a photo that shows them whole. */
export const idealPoseLandmarks = {
  armsApart: {
    front: placeBody(1),
    left: placeBody(0.2),
    back: placeBody(-1),
    right: placeBody(-0.2),
  },
} satisfies Record<string, Record<PhotoView, PoseLandmarks>>;
