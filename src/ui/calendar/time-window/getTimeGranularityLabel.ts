/*
 * Finds the localized name of a granularity through its duration unit: 'W' leads to the keys
 * `rivuze_week` and `rivuze_verbose_week`, so a new unit needs a text for both.
 */
import {
  type RivuzeTimeGranularity,
  RivuzeTimeGranularityToDurationUnit,
} from '#platform/relative-time';
import { inCapitals, platformLocalization } from '#ui/strings';

/** The name of a granularity: "Week", or verbose "BY WEEK". */
export function getTimeGranularityLabel(
  granularity: RivuzeTimeGranularity,
  verbose = false,
): string {
  const unit = RivuzeTimeGranularityToDurationUnit[granularity];
  return verbose
    ? inCapitals(platformLocalization.getString(`rivuze_verbose_${unit}`))
    : platformLocalization.getString(`rivuze_${unit}`);
}
