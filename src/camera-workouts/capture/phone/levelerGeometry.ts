import type { PhoneAngle } from '#native';

/** How far the phone has to lean back, in degrees. */
export const LEVEL_BAND = { minimumAngle: 15, maximumAngle: 25 };

/** Whether the camera sees a person from head to foot. Leaning back is negative. */
export const isPitchWithinThreshold = (angle: number): boolean =>
  angle >= -LEVEL_BAND.maximumAngle && angle <= -LEVEL_BAND.minimumAngle;

/** How a phone leans back: on one of its long sides it rolls. Undefined while that isn't known. */
export function getPhoneAngleBasedOnOrientation(
  { pitch, roll }: PhoneAngle,
  isLandscape: boolean,
): number | undefined {
  if (!isLandscape) return pitch;
  return roll === undefined || Math.abs(roll) < 90 ? roll : (-roll - 180) % 90;
}
