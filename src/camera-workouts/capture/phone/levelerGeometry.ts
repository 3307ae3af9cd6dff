import type { PhoneAngle } from '#native';

/** The angles, in degrees, at which the phone leans back far enough. */
export const LEVEL_BAND = { minimumAngle: 15, maximumAngle: 25 };

/** Whether the camera can see a whole person. The angle is negative when the phone leans back. */
export const isPitchWithinThreshold = (angle: number): boolean =>
  angle >= -LEVEL_BAND.maximumAngle && angle <= -LEVEL_BAND.minimumAngle;

/**
 * The phone's angle when it stands on a long side, where leaning back means rolling. Undefined
 * while the orientation isn't known.
 */
export function getPhoneAngleBasedOnOrientation(
  { pitch, roll }: PhoneAngle,
  isLandscape: boolean,
): number | undefined {
  if (!isLandscape) return pitch;
  return roll === undefined || Math.abs(roll) < 90 ? roll : (-roll - 180) % 90;
}
