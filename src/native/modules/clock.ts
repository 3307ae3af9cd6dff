import { FixedOffsetZone, Settings, type Zone } from 'luxon';

import { QuickZone } from '#native/time-zone';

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
  if (!isOffset) return new QuickZone(timeZone);
  if (minutes !== '00') return FixedOffsetZone.parseSpecifier(`UTC${hours}:${minutes}`);
  const opposite = -Number(hours);
  return `Etc/GMT${opposite < 0 ? '' : '+'}${opposite}`;
}
