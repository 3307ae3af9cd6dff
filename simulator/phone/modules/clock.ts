import { DateTime, IANAZone } from 'luxon';

import type { ClockModule } from '#native';
import { simulatedState } from '#simulator/state';

import { simulateModule } from '../bridge/simulateModule';

interface FixedStart {
  millis: number;
  timeZone: string;
  /** Tells what keeps a time or zone of its own, as fake timers do. */
  onSet(millis: number, timeZone: string): void;
}

/** The window's own `Date`, also while a proxy of it follows the clock: they share the prototype. */
export function realDateOf(realm: typeof globalThis): DateConstructor {
  return Reflect.get(realm.Date.prototype, 'constructor');
}

const RealDate = realDateOf(globalThis);
let fixedStart: FixedStart | undefined;

const setting = simulatedState('phone.clock', () => ({
  offset: fixedStart ? fixedStart.millis - RealDate.now() : 0,
  timeZone: fixedStart?.timeZone ?? new Intl.DateTimeFormat().resolvedOptions().timeZone,
}));

simulateModule<ClockModule>('Clock', {
  get timeZone() {
    return setting.get().timeZone;
  },
});

export function simulatedMillis(): number {
  // In this order: a new phone takes its offset when first asked, and mustn't read before its start.
  const { offset } = setting.get();
  return RealDate.now() + offset;
}

/** A new phone starts at this moment from now on, and no longer at the real one. */
export function fixClockStart(start: FixedStart): void {
  fixedStart = start;
}

export function announceClockReset(): void {
  fixedStart?.onSet(fixedStart.millis, fixedStart.timeZone);
}

function setClock(millis: number, timeZone: string) {
  fixedStart?.onSet(millis, timeZone);
  setting.set({ offset: millis - RealDate.now(), timeZone });
}

/** The one clock is the global `Date`: application, simulator and services all read that. */
export const clock = {
  now: () => Date.now(),
  timeZone: () => setting.get().timeZone,

  /** A text without an offset is a time in the phone's zone. Answers the moment: the clock runs on. */
  set(time: string | number): number {
    const zone = clock.timeZone();
    const millis = typeof time === 'string' ? DateTime.fromISO(time, { zone }).toMillis() : time;
    if (!Number.isFinite(millis)) throw new RangeError(`"${time}" is no time.`);
    setClock(millis, zone);
    return millis;
  },

  /** Time moves and no timer runs, as on a phone that slept. */
  jump(ms: number) {
    clock.set(Date.now() + ms);
  },

  setTimeZone(zone: string) {
    if (!IANAZone.isValidZone(zone)) throw new RangeError(`"${zone}" is no time zone.`);
    setClock(Date.now(), zone);
  },
};
