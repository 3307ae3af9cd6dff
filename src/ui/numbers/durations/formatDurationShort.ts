import { getMissingText, isFigure, type Measured } from '../figures';
import { getDurationComponents, type UnitOfTime } from './splitDuration';
import { getUnitOfTimeText } from './unitsOfTime';

/** "7h" */
export function formatUnitOfTimeValueShort(value: number, unit: UnitOfTime): string {
  return `${value}${getUnitOfTimeText(unit, 'short')}`;
}

/** The two largest units that aren't zero: "7h 12m", "3m 20s", "2h". */
export function formatDurationShort(milliseconds: Measured): string {
  if (!isFigure(milliseconds)) return getMissingText();

  const pieces = getDurationComponents(milliseconds)
    .slice(0, 2)
    .map(({ value, unit }) => formatUnitOfTimeValueShort(value, unit));
  return pieces.join(' ') || formatUnitOfTimeValueShort(0, 'minutes');
}
