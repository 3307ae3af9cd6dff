// The nights that the service knows: from the people's history, and from what devices have sent.

import { DateTime } from 'luxon';

import { nightEndingOn, type Night } from '#simulator/people';

import { hiddenIn } from '../history';
import { startComputing, storedNightOn } from './computing';
import { recordedNightsOf } from './recordedNights';

interface KnownNight {
  night: Night;
  modifiedAt: number;
}

/** It is known without a device, and without being worked out. */
function nightOfHistory(personId: string, day: DateTime): KnownNight | undefined {
  const night = nightEndingOn(personId, day);
  return night && !hiddenIn(personId)(night.start) ? { night, modifiedAt: night.end } : undefined;
}

export function nightOn(personId: string, day: DateTime): KnownNight | undefined {
  const { computed } = storedNightOn(personId, String(day.toISODate()));
  return computed ?? nightOfHistory(personId, day);
}

function takeUp(personId: string, day: string, recorded: Night): void {
  // Where both tell of the same night, the history's is whole.
  const known = nightOfHistory(personId, DateTime.fromISO(day));
  startComputing(personId, day, { recorded, night: known?.night ?? recorded, isEdit: false });
}

/** For a sync: works out what is new since the last one. */
export function computeRecordedNights(personId: string): void {
  for (const { day, night } of recordedNightsOf(personId)) {
    const before = storedNightOn(personId, day).recorded;
    if (before?.start !== night.start || before.end !== night.end) takeUp(personId, day, night);
  }
}

/** As if a device had just sent the night that ended on that day. The history may hide it. */
export function sendNight(personId: string, day: string): void {
  const night = nightEndingOn(personId, DateTime.fromISO(day));
  if (!night) throw new Error(`${personId} has no night that ended on ${day}.`);
  takeUp(personId, day, night);
}

/** Not built yet: the person's own times. The night is worked out anew, and stays as it is. */
export function computeEditedNight(personId: string, day: string): void {
  const known = nightOn(personId, DateTime.fromISO(day));
  if (known) startComputing(personId, day, { night: known.night, isEdit: true });
}
