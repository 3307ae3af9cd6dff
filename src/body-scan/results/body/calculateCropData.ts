import type { PhotoView } from '../../common';
import {
  idealPoseImageSize,
  idealPoseLandmarks,
  type Landmark,
  type Landmarks,
  type Point,
} from './poses';

interface Size {
  width: number;
  height: number;
}

/** A photo's pixel (x, y) is drawn at (tx + scale * x, ty + scale * y) in the frame. */
interface CropData {
  tx: number;
  ty: number;
  scale: number;
}

type Bone = readonly [Landmark, Landmark];

const TRUNK_AND_ARMS: readonly Bone[] = [
  ['l_shoulder', 'l_elbow'],
  ['r_shoulder', 'r_elbow'],
  ['l_shoulder', 'l_hip'],
  ['r_shoulder', 'r_hip'],
];
const FACING_BONES: readonly Bone[] = [
  ...TRUNK_AND_ARMS,
  ['neck', 'l_shoulder'],
  ['neck', 'r_shoulder'],
  ['l_hip', 'l_knee'],
  ['r_hip', 'r_knee'],
  ['l_hip', 'r_hip'],
];
const ASIDE_BONES: readonly Bone[] = [
  ...TRUNK_AND_ARMS,
  ['l_elbow', 'l_wrist'],
  ['r_elbow', 'r_wrist'],
];
const BONES = { front: FACING_BONES, back: FACING_BONES, left: ASIDE_BONES, right: ASIDE_BONES };

/** Where the neck stands in the frame, in fractions of its size, and how much larger the body is. */
const NECK = { x: 0.4, y: 0.2 };
const ENLARGEMENT = 1.2;

const euclideanDistance = (a: Point, b: Point): number => Math.hypot(a.x - b.x, a.y - b.y);

const toPixels = ({ x, y }: Point, { width, height }: Size): Point => ({
  x: x * width,
  y: y * height,
});

function lengthOf([from, to]: Bone, landmarks: Landmarks, size: Size): number | undefined {
  const [a, b] = [landmarks[from], landmarks[to]];
  return a && b && euclideanDistance(toPixels(a, size), toPixels(b, size));
}

/**
 * The factor by which the person's bones come closest to those of the pose. Without any bone to
 * measure, the person counts as standing like the pose.
 */
function fitBones(view: PhotoView, ideal: Landmarks, landmarks: Landmarks, size: Size): number {
  let [products, squares] = [0, 0];
  for (const bone of BONES[view]) {
    const length = lengthOf(bone, landmarks, size);
    const idealLength = lengthOf(bone, ideal, idealPoseImageSize);
    if (length === undefined || idealLength === undefined) continue;
    products += length * idealLength;
    squares += length * length;
  }
  return squares > 0 ? products / squares : idealPoseImageSize.height / size.height;
}

/** Places a photo in a frame so that bodies of all distances are equally large and stand alike. */
export function calculateCropData(
  view: PhotoView,
  pose: keyof typeof idealPoseLandmarks,
  landmarks: Landmarks,
  image: Size,
  frame: Size,
): CropData {
  const ideal: Landmarks = idealPoseLandmarks[pose][view];
  const fit = fitBones(view, ideal, landmarks, image);
  const scale = ((fit * frame.height) / idealPoseImageSize.height) * ENLARGEMENT;
  const neck = toPixels(landmarks.neck ?? ideal.neck ?? NECK, image);

  // Neither above nor below the photo may the frame stay empty.
  const top = Math.min(NECK.y * frame.height - scale * neck.y, 0);
  const bottom = scale * (image.height - 1) + top;
  const stretch = bottom < frame.height ? frame.height / bottom : 1;
  return {
    tx: NECK.x * frame.width - scale * stretch * neck.x,
    ty: stretch * top,
    scale: scale * stretch,
  };
}
