import type { PhotoView } from '../../common';

export interface Point {
  x: number;
  y: number;
}

export type Landmark = 'neck' | `${'l' | 'r'}_${'shoulder' | 'elbow' | 'wrist' | 'hip' | 'knee'}`;

/** In fractions of the photo's width and height. */
export type Landmarks = Partial<Record<Landmark, Point>>;

/** In pixels. */
export const idealPoseImageSize = { width: 1080, height: 1440 };

/** From the front: the body's left is on the right of the photo. */
const FACING: Landmarks = {
  neck: { x: 0.5, y: 0.2 },
  l_shoulder: { x: 0.6, y: 0.23 },
  r_shoulder: { x: 0.4, y: 0.23 },
  l_elbow: { x: 0.67, y: 0.35 },
  r_elbow: { x: 0.33, y: 0.35 },
  l_wrist: { x: 0.74, y: 0.46 },
  r_wrist: { x: 0.26, y: 0.46 },
  l_hip: { x: 0.56, y: 0.49 },
  r_hip: { x: 0.44, y: 0.49 },
  l_knee: { x: 0.57, y: 0.69 },
  r_knee: { x: 0.43, y: 0.69 },
};

/** Turned to the photo's right, with both arms a little before the body. */
const ASIDE: Landmarks = {
  neck: { x: 0.5, y: 0.2 },
  l_shoulder: { x: 0.49, y: 0.23 },
  r_shoulder: { x: 0.49, y: 0.23 },
  l_elbow: { x: 0.52, y: 0.35 },
  r_elbow: { x: 0.52, y: 0.35 },
  l_wrist: { x: 0.56, y: 0.46 },
  r_wrist: { x: 0.56, y: 0.46 },
  l_hip: { x: 0.5, y: 0.49 },
  r_hip: { x: 0.5, y: 0.49 },
  l_knee: { x: 0.5, y: 0.69 },
  r_knee: { x: 0.5, y: 0.69 },
};

const mirror = (landmarks: Landmarks): Landmarks =>
  Object.fromEntries(Object.entries(landmarks).map(([name, { x, y }]) => [name, { x: 1 - x, y }]));

/** By pose: a capture asks for one alone. */
export const idealPoseLandmarks = {
  armsApart: { front: FACING, back: mirror(FACING), left: mirror(ASIDE), right: ASIDE },
} satisfies Record<string, Record<PhotoView, Landmarks>>;
