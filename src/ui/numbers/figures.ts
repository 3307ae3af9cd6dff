import { platformLocalization } from '#ui/strings';

/** A measured value, or nothing when there is no data. */
export type Measured = number | null | undefined;

export function isFigure(value: Measured): value is number {
  return Number.isFinite(value);
}

export function getMissingText(): string {
  return platformLocalization.getString('rivuze_null_data_value');
}

/** A half goes up, and what is nearly zero loses its minus sign. */
export function roundFigure(value: number, decimals = 0): number {
  const shift = 10 ** decimals;
  return Math.round(value * shift) / shift || 0;
}

/** Grouped as on the phone, but in the digits of all other texts. */
const format = (value: number, options?: Intl.NumberFormatOptions) =>
  value.toLocaleString(undefined, { numberingSystem: 'latn', ...options });

/** With the phone's digit grouping and exactly that many decimals. "--" for what isn't a number. */
export function formatFigure(value: Measured, decimals = 0): string {
  if (!isFigure(value)) return getMissingText();
  return format(roundFigure(value, decimals), {
    minimumFractionDigits: decimals,
    maximumFractionDigits: decimals,
  });
}

/** With up to that many decimals: none that would be a zero at the end. */
export function formatFigureShort(value: Measured, mostDecimals: number): string {
  return isFigure(value) ? format(roundFigure(value, mostDecimals)) : getMissingText();
}
