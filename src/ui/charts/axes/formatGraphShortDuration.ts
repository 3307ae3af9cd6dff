import { formatUnitOfTimeValueShort, getDurationComponents } from '#ui/numbers';

/** "1h30m". No time gives no text. */
export function formatGraphShortDuration(milliseconds?: number | null): string {
  return getDurationComponents(milliseconds ?? 0)
    .map(({ value, unit }) => formatUnitOfTimeValueShort(value, unit))
    .join('');
}
