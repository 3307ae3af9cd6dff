import * as v from 'valibot';

import { braskMetrics } from '#movement/for-workouts';
import { PersonDetection } from '#native';
import { describeError, parseJson } from '#platform/utilities';

import { log } from '../../base/log';

/** The points by their places in the detector's answer. */
export enum KeyPoint {
  /** The top of the head. */
  TOP,
  NECK,
  R_SHOULDER,
  R_ELBOW,
  R_WRIST,
  L_SHOULDER,
  L_ELBOW,
  L_WRIST,
  R_HIP,
  R_KNEE,
  R_ANKLE,
  L_HIP,
  L_KNEE,
  L_ANKLE,
}

export const KEY_POINT_COUNT = 14;

const DetectedPoint = v.object({
  /** The point's x and y, in fractions of the picture. */
  maxPoint: v.optional(v.array(v.number())),
  maxConfidence: v.optional(v.number()),
});

/** The detected points. Null for those that can't be read. */
const DetectedPoints = v.array(v.fallback(v.nullable(DetectedPoint), null));

export type DetectedPoint = v.InferOutput<typeof DetectedPoint>;
export type DetectedPoints = v.InferOutput<typeof DetectedPoints>;

/** Reads the detector's answer. If it can't be read, it counts as "nobody". */
export const parseKeyPoints = (answer: string): DetectedPoints =>
  parseJson(answer, DetectedPoints) ?? [];

/** Asks the camera for a person's points. Without an answer, there is nobody. */
export async function getPoseKeyPoints(): Promise<DetectedPoints> {
  try {
    return parseKeyPoints(await PersonDetection.getPoseKeyPoints());
  } catch (error) {
    log.warn(`The person detection has failed: ${describeError(error)}`);
    braskMetrics.recordCounter('getPoseKeyPoints', 'Failure', 1);
    return [];
  }
}

/** A box, in fractions of the picture. */
export interface Box {
  xMin: number;
  xMax: number;
  yMin: number;
  yMax: number;
}

/** Whether the detector is sure enough of the point, and the point is inside the box. */
export function isSeenWithinBox(
  point: DetectedPoint | null | undefined,
  box: Box,
  minConfidence: number,
): boolean {
  const [x, y] = point?.maxPoint ?? [];
  return (
    (point?.maxConfidence ?? 0) >= minConfidence &&
    x !== undefined &&
    y !== undefined &&
    box.xMin <= x &&
    x <= box.xMax &&
    box.yMin <= y &&
    y <= box.yMax
  );
}
