import { DateTime } from 'luxon';

import type { NativeDateTimePickerProps } from './NativeDateTimePickerProps';

type Mode = NativeDateTimePickerProps['mode'];

// Converts local times for the library, which needs moments. Days and times of day are in UTC, where
// no hour is missing or comes twice. The wheels for both are in the phone's zone, as iOS writes
// "Today" on one of their days.

export function toMoment(value: string, mode: Mode): Date {
  const texts = { date: `${value}T12:00Z`, time: `2000-01-01T${value}Z`, datetime: value };
  const moment = DateTime.fromISO(texts[mode]).toJSDate();
  if (Number.isNaN(moment.getTime())) throw new RangeError(`The picker's value is no ${mode}.`);
  return moment;
}

export function fromMoment(moment: Date, mode: Mode): string {
  if (mode === 'datetime') return DateTime.fromJSDate(moment).toFormat("yyyy-MM-dd'T'HH:mm");
  const text = moment.toISOString();
  return mode === 'date' ? text.slice(0, 10) : text.slice(11, 16);
}
