import { formatUnitOfTimeValueShort, getDurationComponents } from '#ui/numbers';

/** Formats a duration such as "1h30m". Zero gives an empty text. */
export function formatGraphShortDuration(milliseconds?: number | null): string {
  return getDurationComponents(milliseconds ?? 0)
    .map(({ value, unit }) => formatUnitOfTimeValueShort(value, unit))
    .join('');
}
