import type { NativeDateTimePickerProps } from './NativeDateTimePickerProps';

type Mode = NativeDateTimePickerProps['mode'];

// Converts local times for the library, which needs moments. They are in UTC, where no hour is
// missing or comes twice.

export function toUtcMoment(value: string, mode: Mode): Date {
  const texts = { date: `${value}T12:00`, time: `2000-01-01T${value}`, datetime: value };
  const moment = new Date(`${texts[mode]}:00Z`);
  if (Number.isNaN(moment.getTime())) throw new RangeError(`The picker's value is no ${mode}.`);
  return moment;
}

export function fromUtcMoment(moment: Date, mode: Mode): string {
  const text = moment.toISOString();
  return { date: text.slice(0, 10), time: text.slice(11, 16), datetime: text.slice(0, 16) }[mode];
}
