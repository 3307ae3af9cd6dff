import { FixedOffsetZone, Settings } from 'luxon';

import { nativeModule } from '../nativeModule';
import { onAppStateChange } from './appState';

/**
 * The time itself comes from `Date` and the global timers, which are the phone's clock: on the
 * simulated phone they follow it. Only the time zone has to be asked for.
 */
export interface ClockModule {
  /** Such as "Europe/Berlin". */
  readonly timeZone: string;
}

const Clock = nativeModule<ClockModule>('Clock');

/**
 * Makes the phone's time zone that of every `DateTime`, now and after each return to the
 * foreground: the application may sleep through a flight.
 */
export function followPhoneTimeZone(): void {
  Settings.defaultZone = findZone();
  onAppStateChange((state) => {
    if (state === 'active') Settings.defaultZone = findZone();
  });
}

/** Some phones only know "GMT+02:00". Services take that as "Etc/GMT-2", which turns the sign. */
function findZone() {
  const { timeZone } = Clock;
  if (!/^(GMT|UTC)?[+-]\d/.test(timeZone)) return timeZone;
  const minutes = new Date().getTimezoneOffset();
  const hours = minutes / 60;
  return Number.isInteger(hours)
    ? `Etc/GMT${hours < 0 ? '' : '+'}${hours}`
    : FixedOffsetZone.instance(-minutes);
}
