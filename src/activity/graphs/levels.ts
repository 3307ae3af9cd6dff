import type { IntensityLevel } from '#activity/data';
import { activityLocalization } from '#activity/strings';
import { rivuzeColorsV2 } from '#ui/tokens';

export const INTENSITY_COLORS: Record<IntensityLevel, string> = {
  High: rivuzeColorsV2.tropical600,
  Medium: rivuzeColorsV2.tropical400,
  Low: rivuzeColorsV2.tropical300,
  None: rivuzeColorsV2.core400,
};

export const BAR_CORNER_RADIUS = 2;

export function getIntensityName(level: IntensityLevel): string {
  return activityLocalization.getString(`activity_intensity_level_${level}`);
}
