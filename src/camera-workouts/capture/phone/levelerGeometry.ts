import type { PhoneAngle } from '#native';
import { rivuzeColorsV2 } from '#ui/tokens';

// In degrees. Leaning back is negative.
const HEAD_TO_ANKLE_ALIGNMENT_THRESHOLD = 25;
export const MINIMUM_ANGLE_ALIGNMENT = 15;

/** Whether the camera sees a person from head to foot. */
export const isPitchWithinThreshold = (angle: number): boolean =>
  angle >= -HEAD_TO_ANKLE_ALIGNMENT_THRESHOLD && angle <= -MINIMUM_ANGLE_ALIGNMENT;

/** How a phone leans back: on one of its long sides it rolls. Undefined while that isn't known. */
export function getPhoneAngleBasedOnOrientation(
  { pitch, roll }: PhoneAngle,
  isLandscape: boolean,
): number | undefined {
  if (!isLandscape) return pitch;
  return roll === undefined || Math.abs(roll) < 90 ? roll : (-roll - 180) % 90;
}

/** The leveler's bar. It ends in the middle of the screen when the phone stands right. */
export function getLevelRectangleParams(angle: number, screenHeight: number) {
  const middleAngle = (HEAD_TO_ANKLE_ALIGNMENT_THRESHOLD + MINIMUM_ANGLE_ALIGNMENT) / 2;
  const position = screenHeight / 2 + (screenHeight / 180) * (angle + middleAngle);
  const height = Number.isNaN(position)
    ? 0
    : Math.min(Math.max(screenHeight - position, 0), screenHeight);
  const { brand500, tropical600 } = rivuzeColorsV2;
  return { height, color: isPitchWithinThreshold(angle) ? brand500 : tropical600 };
}
