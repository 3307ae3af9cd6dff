import { platformLocalization } from '#ui/strings';

/** A measured value. Null or undefined means that there is no data. */
export type Measured = number | null | undefined;

export function isFigure(value: Measured): value is number {
  return Number.isFinite(value);
}

export function getMissingText(): string {
  return platformLocalization.getString('rivuze_null_data_value');
}

/** Rounds a value. A half goes up, and values close to zero have no minus sign. */
export function roundFigure(value: number, decimals = 0): number {
  const shift = 10 ** decimals;
  return Math.round(value * shift) / shift || 0;
}

/** Formats a number with the phone's grouping, but the same digits as all other texts. */
function format(value: number, options?: Intl.NumberFormatOptions): string {
  const text = value.toLocaleString(undefined, { numberingSystem: 'latn', ...options });
  // An iPhone keeps to its language's own digits. Where these are others, it gets English numbers.
  return /\d/.test(text) ? text : value.toLocaleString('en-US', options);
}

/**
 * Formats a value with the phone's digit grouping and exactly that many decimals. Anything that
 * isn't a number is "--".
 */
export function formatFigure(value: Measured, decimals = 0): string {
  if (!isFigure(value)) return getMissingText();
  return format(roundFigure(value, decimals), {
    minimumFractionDigits: decimals,
    maximumFractionDigits: decimals,
  });
}

/** Formats a value with up to that many decimals, without zeros at the end. */
export function formatFigureShort(value: Measured, mostDecimals: number): string {
  return isFigure(value) ? format(roundFigure(value, mostDecimals)) : getMissingText();
}
