import { IANAZone } from 'luxon';

const QUARTER_HOUR_MS = 15 * 60_000;

/**
 * A time zone that asks the system only once for each quarter of an hour, as clocks change on one.
 * luxon asks several times for each `DateTime`, which takes Android's engine long.
 */
export class QuickZone extends IANAZone {
  readonly #offsets = new Map<number, number>();

  override offset(millis: number): number {
    const quarterHour = Math.floor(millis / QUARTER_HOUR_MS);
    const offset = this.#offsets.get(quarterHour) ?? super.offset(millis);
    this.#offsets.set(quarterHour, offset);
    return offset;
  }
}
