import { DateTime, IANAZone } from 'luxon';

import type { ClockModule } from '#native';
import { simulatedState } from '#simulator/state';

import { simulateModule } from '../bridge/simulateModule';

interface FixedStart {
  millis: number;
  timeZone: string;
  /**
   * Called when the clock was set, for those that keep their own time or zone, such as fake timers.
   */
  onSet(millis: number, timeZone: string): void;
}

/** The window's real `Date`. A proxy of it that follows the clock has the same prototype. */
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
  // The offset has to be read first: a new phone determines it on the first read, which mustn't
  // happen before its start.
  const { offset } = setting.get();
  return RealDate.now() + offset;
}

/** Makes new phones start at this moment from now on, and no longer at the real one. */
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

/**
 * The phone's clock. It is the global `Date`, which application, simulator and services all read.
 */
export const clock = {
  now: () => Date.now(),
  timeZone: () => setting.get().timeZone,

  /**
   * Sets the clock, which then runs on, and answers the moment. A text without an offset is a time
   * in the phone's zone.
   */
  set(time: string | number): number {
    const zone = clock.timeZone();
    const millis = typeof time === 'string' ? DateTime.fromISO(time, { zone }).toMillis() : time;
    if (!Number.isFinite(millis)) throw new RangeError(`"${time}" is no time.`);
    setClock(millis, zone);
    return millis;
  },

  /** Moves time without running any timer, as on a phone that slept. */
  jump(ms: number) {
    clock.set(Date.now() + ms);
  },

  setTimeZone(zone: string) {
    if (!IANAZone.isValidZone(zone)) throw new RangeError(`"${zone}" is no time zone.`);
    setClock(Date.now(), zone);
  },
};
