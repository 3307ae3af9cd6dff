import {
  type RivuzeTimeGranularity,
  RivuzeTimeGranularityToDurationUnit,
} from '#platform/relative-time';
import { platformLocalization } from '#ui/strings';

/** "Week", or verbose "BY WEEK". */
export function getTimeGranularityLabel(
  granularity: RivuzeTimeGranularity,
  verbose = false,
): string {
  const unit = RivuzeTimeGranularityToDurationUnit[granularity];
  return verbose
    ? platformLocalization.getString(`rivuze_verbose_${unit}`).toUpperCase()
    : platformLocalization.getString(`rivuze_${unit}`);
}
