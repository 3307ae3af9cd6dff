import { isIOS } from '#native';

import { describeObject, log } from '../../base/log';
import {
  type Box,
  type DetectedPoints,
  getPoseKeyPoints,
  isSeenWithinBox,
  KEY_POINT_COUNT,
  KeyPoint,
} from './keyPoints';

export interface Detection {
  isPersonDetected: boolean;
  keyPoints: DetectedPoints;
}

/** Looks for a person once, by its own rule. It never rejects. */
export type PersonDetectionProcessor = () => Promise<Detection>;

// A strict rule: the whole person has to be inside a frame, with some room for their exercises.

/** The frame in a picture of 480 by 640 points is from 90 to 390 and from 45 to 620. */
const FRAME: Box = { xMin: 0.1875, xMax: 0.8125, yMin: 0.0703125, yMax: 0.96875 };
const MIN_PRODUCT = 0.3;
const MIN_JOINT_CONFIDENCE = 0.4;

const { TOP, NECK } = KeyPoint;
const { R_SHOULDER, R_ELBOW, R_WRIST, R_HIP, R_KNEE, R_ANKLE } = KeyPoint;
const { L_SHOULDER, L_ELBOW, L_WRIST, L_HIP, L_KNEE, L_ANKLE } = KeyPoint;
const SIDES = [
  [TOP, NECK, R_SHOULDER, R_ELBOW, R_WRIST, R_HIP, R_KNEE, R_ANKLE],
  [TOP, NECK, L_SHOULDER, L_ELBOW, L_WRIST, L_HIP, L_KNEE, L_ANKLE],
];

const getPoseKeyConfidencesProduct = (side: readonly KeyPoint[], points: DetectedPoints) =>
  side.reduce((product, point) => product * (points[point]?.maxConfidence ?? 1), 1);

export function isWhollyInFrame(points: DetectedPoints): boolean {
  const products = SIDES.map((side) => getPoseKeyConfidencesProduct(side, points));
  if (Math.max(...products) < MIN_PRODUCT) {
    log.info('Person is not in frame');
    return false;
  }
  const outside = points.filter((point, index) => {
    if (isSeenWithinBox(point, FRAME, MIN_JOINT_CONFIDENCE)) return false;
    log.debug(`Point not in box ${KeyPoint[index]}, point: ${describeObject(point)}`);
    return true;
  });
  return points.length - outside.length >= KEY_POINT_COUNT;
}

/** The rule for assessments. Every joint counts. */
export const insideBoxProcessor: PersonDetectionProcessor = async () => {
  const keyPoints = await getPoseKeyPoints();
  log.verbose(`Return key points: ${describeObject(keyPoints)}`);
  return { isPersonDetected: isWhollyInFrame(keyPoints), keyPoints };
};

// A lenient rule: head and feet may be anywhere in the picture.

const PICTURE: Box = { xMin: 0, xMax: 1, yMin: 0, yMax: 1 };
const ENDS = { head: TOP, rankle: R_ANKLE, lankle: L_ANKLE };

export function hasHeadAndAnkles(points: DetectedPoints): boolean {
  if (points.length < KEY_POINT_COUNT) {
    log.error(`Too few points from algo: ${points.length}`);
    return false;
  }
  const minConfidence = isIOS() ? 0.4 : 0.6;
  const missing = Object.entries(ENDS).find(
    ([, point]) => !isSeenWithinBox(points[point], PICTURE, minConfidence),
  );
  if (!missing) return true;
  log.info(`Point not in frame: ${missing[0]}`);
  return false;
}

/** The lenient rule. */
export const headAnklesProcessor: PersonDetectionProcessor = async () => {
  const keyPoints = await getPoseKeyPoints();
  log.debug(`Return key points: ${describeObject(keyPoints)}`);
  return { isPersonDetected: hasHeadAndAnkles(keyPoints), keyPoints };
};
