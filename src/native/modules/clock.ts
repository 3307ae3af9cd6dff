import { Settings } from 'luxon';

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
  Settings.defaultZone = Clock.timeZone;
  onAppStateChange((state) => {
    if (state === 'active') Settings.defaultZone = Clock.timeZone;
  });
}
