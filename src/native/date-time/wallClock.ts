import { DateTime } from 'luxon';

import type { NativeDateTimePickerProps } from './NativeDateTimePickerProps';

type Mode = NativeDateTimePickerProps['mode'];

const FORMATS = { date: 'yyyy-MM-dd', time: 'HH:mm', datetime: "yyyy-MM-dd'T'HH:mm" };

// Converts local times for the library, which needs moments.

/**
 * The zone of these moments. Times of day are in UTC, where none is missing or comes twice. Days are
 * in the phone's own zone, where the system looks for "Today" and for the limits.
 */
export const zoneOf = (mode: Mode): 'UTC' | undefined => (mode === 'time' ? 'UTC' : undefined);

export function toMoment(value: string, mode: Mode): Date {
  const texts = { date: `${value}T12:00`, time: `2000-01-01T${value}`, datetime: value };
  const time = DateTime.fromISO(texts[mode], { zone: zoneOf(mode) });
  if (!time.isValid) throw new RangeError(`The picker's value is no ${mode}.`);
  return time.toJSDate();
}

export const fromMoment = (moment: Date, mode: Mode): string =>
  DateTime.fromJSDate(moment, { zone: zoneOf(mode) }).toFormat(FORMATS[mode]);
