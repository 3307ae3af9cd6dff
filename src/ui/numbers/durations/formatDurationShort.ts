import { formatDuration } from '#ui/strings';

import { getMissingText, isFigure, type Measured } from '../figures';
import type { UnitOfTime } from './splitDuration';
import { getUnitOfTimeText } from './unitsOfTime';

/** Formats a value with its unit, such as "7h". */
export function formatUnitOfTimeValueShort(value: number, unit: UnitOfTime): string {
  return `${value}${getUnitOfTimeText(unit, 'short')}`;
}

/** Formats a duration such as "7 h 25 min". A missing value is "--". */
export function formatDurationShort(milliseconds: Measured): string {
  return isFigure(milliseconds) ? formatDuration(milliseconds) : getMissingText();
}
