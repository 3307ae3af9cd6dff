import { FixedOffsetZone, IANAZone, Settings, type Zone } from 'luxon';

import { nativeModule } from '../nativeModule';
import { onAppStateChange } from './appState';

/**
 * The phone's time zone. The time itself comes from `Date` and the global timers, which use the
 * phone's clock. On the simulated phone they follow it.
 */
export interface ClockModule {
  /** The time zone, such as "Europe/Berlin". */
  readonly timeZone: string;
}

const Clock = nativeModule<ClockModule>('Clock');

const QUARTER_HOUR_MS = 15 * 60_000;

/**
 * A zone that asks the phone only once for each quarter of an hour, as clocks change on one. luxon
 * asks several times for each `DateTime`, which takes Android's engine long.
 * The answers are forgotten at the next return to the foreground, with the zone.
 */
class PhoneZone extends IANAZone {
  readonly #offsets = new Map<number, number>();

  override offset(millis: number): number {
    const quarterHour = Math.floor(millis / QUARTER_HOUR_MS);
    const offset = this.#offsets.get(quarterHour) ?? super.offset(millis);
    this.#offsets.set(quarterHour, offset);
    return offset;
  }
}

/**
 * Makes the phone's time zone the default for every `DateTime`. It's read now and after each return
 * to the foreground, as the application may have slept during a flight.
 */
export function followPhoneTimeZone(): void {
  Settings.defaultZone = readPhoneTimeZone();
  onAppStateChange((state) => {
    if (state === 'active') Settings.defaultZone = readPhoneTimeZone();
  });
}

/**
 * The phone's present time zone. Some phones only know "GMT+02:00", which services accept as
 * "Etc/GMT-2", with the opposite sign.
 */
export function readPhoneTimeZone(): Zone | string {
  const { timeZone } = Clock;
  const [isOffset, hours, minutes = '00'] =
    /^(?:GMT|UTC)?([+-]\d\d?):?(\d\d)?$/.exec(timeZone) ?? [];
  if (!isOffset) return new PhoneZone(timeZone);
  if (minutes !== '00') return FixedOffsetZone.parseSpecifier(`UTC${hours}:${minutes}`);
  const opposite = -Number(hours);
  return `Etc/GMT${opposite < 0 ? '' : '+'}${opposite}`;
}
