import type { PhotoView } from '../../common';
import { idealPoseImageSize, idealPoseLandmarks, type PoseLandmarks } from './idealPose';

interface Size {
  width: number;
  height: number;
}

interface Point {
  x: number;
  y: number;
}

/** A point of the photo is drawn at `tx + scale * x` and `ty + scale * y` in the frame. */
interface CropData {
  tx: number;
  ty: number;
  scale: number;
}

type Bone = readonly [from: string, to: string];

const ARMS: readonly Bone[] = [
  ['l_shoulder', 'l_elbow'],
  ['r_shoulder', 'r_elbow'],
];
const TRUNK: readonly Bone[] = [
  ['l_shoulder', 'l_hip'],
  ['r_shoulder', 'r_hip'],
];
const FACING: readonly Bone[] = [
  ['neck', 'l_shoulder'],
  ['neck', 'r_shoulder'],
  ...ARMS,
  ...TRUNK,
  ['l_hip', 'l_knee'],
  ['r_hip', 'r_knee'],
  ['l_hip', 'r_hip'],
];
const ASIDE: readonly Bone[] = [...ARMS, ['l_elbow', 'l_wrist'], ['r_elbow', 'r_wrist'], ...TRUNK];
const BONES: Record<PhotoView, readonly Bone[]> = {
  front: FACING,
  back: FACING,
  left: ASIDE,
  right: ASIDE,
};

/** The neck's place in the frame, as a share of its width and height. */
const NECK_PLACE = { x: 0.4, y: 0.2 };
const ENLARGEMENT = 1.2;

const euclideanDistance = (a: Point, b: Point): number => Math.hypot(a.x - b.x, a.y - b.y);

function findPoint(landmarks: PoseLandmarks, name: string, { width, height }: Size) {
  const point = landmarks[name];
  return point && { x: point.x * width, y: point.y * height };
}

function lengthOf([from, to]: Bone, landmarks: PoseLandmarks, size: Size): number {
  const [start, end] = [findPoint(landmarks, from, size), findPoint(landmarks, to, size)];
  return start && end ? euclideanDistance(start, end) : 0;
}

/** Finds the scale at which the person's bones are closest to the lengths of the reference. */
function fitBones(view: PhotoView, ideal: PoseLandmarks, own: PoseLandmarks, size: Size): number {
  let product = 0;
  let square = 0;
  for (const bone of BONES[view]) {
    const length = lengthOf(bone, own, size);
    product += length * lengthOf(bone, ideal, idealPoseImageSize);
    square += length ** 2;
  }
  // If no bone is known, the photo is taken to show as much as the reference.
  return square > 0 ? product / square : idealPoseImageSize.height / size.height;
}

/**
 * Places a photo in a frame. All photos show the person with the same size and the neck at the same
 * place, as far as the photo still fills the frame.
 */
export function calculateCropData(
  view: PhotoView,
  poseSet: keyof typeof idealPoseLandmarks,
  landmarks: PoseLandmarks,
  imageSize: Size,
  frameSize: Size,
): CropData {
  const ideal = idealPoseLandmarks[poseSet][view];
  const fit = fitBones(view, ideal, landmarks, imageSize);
  const wanted = (fit * frameSize.height * ENLARGEMENT) / idealPoseImageSize.height;
  const neck = findPoint({ ...ideal, ...landmarks }, 'neck', imageSize) ?? { x: 0, y: 0 };

  // The photo's upper edge stays above that of the frame, and its lower edge below.
  const top = Math.min(NECK_PLACE.y * frameSize.height - wanted * neck.y, 0);
  const bottom = wanted * (imageSize.height - 1) + top;
  const stretch = Math.max(
    1,
    frameSize.height / bottom,
    frameSize.width / (wanted * imageSize.width),
  );
  const scale = wanted * stretch;

  // The photo's sides also have to reach those of the frame.
  const left = NECK_PLACE.x * frameSize.width - scale * neck.x;
  const leftmost = frameSize.width - scale * imageSize.width;
  return { tx: Math.min(Math.max(left, leftmost), 0), ty: stretch * top, scale };
}
