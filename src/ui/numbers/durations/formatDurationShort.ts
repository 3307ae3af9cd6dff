import { formatDuration } from '#ui/strings';

import { getMissingText, isFigure, type Measured } from '../figures';
import type { UnitOfTime } from './splitDuration';
import { getUnitOfTimeText } from './unitsOfTime';

/** "7h" */
export function formatUnitOfTimeValueShort(value: number, unit: UnitOfTime): string {
  return `${value}${getUnitOfTimeText(unit, 'short')}`;
}

/** "7 h 25 min", or "--" for what wasn't measured. */
export function formatDurationShort(milliseconds: Measured): string {
  return isFigure(milliseconds) ? formatDuration(milliseconds) : getMissingText();
}
