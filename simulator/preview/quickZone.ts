import { IANAZone } from 'luxon';

const QUARTER_HOUR_MS = 15 * 60_000;

/**
 * A faster time zone. The services calculate many hours, which luxon does slowly, and clocks only
 * change on a quarter hour.
 */
class QuickZone extends IANAZone {
  readonly #offsets = new Map<number, number>();

  override offset(millis: number): number {
    const quarterHour = Math.floor(millis / QUARTER_HOUR_MS);
    const offset = this.#offsets.get(quarterHour) ?? super.offset(millis);
    this.#offsets.set(quarterHour, offset);
    return offset;
  }
}

let latest = new QuickZone('utc');

/** The quick version of a zone. It's kept as long as the phone stays in that zone. */
export function quickZone(name: string): IANAZone {
  if (latest.name !== name) latest = new QuickZone(name);
  return latest;
}
