// The nights that the service knows: from the people's history, and from what devices have sent.

import { DateTime } from 'luxon';

import { BEDSIDE_TYPE, nightEndingOn, type Night } from '#simulator/people';

import { hiddenIn } from '../history';
import { roomOn, sourceOfNights } from './bedsideNights';
import { startComputing, storedNightOn, type ComputedNight, type NightEdit } from './computing';
import { recordedNightsOf } from './recordedNights';

interface KnownNight extends ComputedNight {
  modifiedAt: number;
}

/** It is known without being worked out, and without a sync: but the bedside device sends its own. */
function nightOfHistory(personId: string, day: DateTime): KnownNight | undefined {
  if (sourceOfNights(personId) === BEDSIDE_TYPE) return undefined;
  const night = nightEndingOn(personId, day);
  return night && !hiddenIn(personId)(night.start) ? { night, modifiedAt: night.end } : undefined;
}

export function nightOn(personId: string, day: DateTime): KnownNight | undefined {
  const { computed } = storedNightOn(personId, String(day.toISODate()));
  return computed ?? nightOfHistory(personId, day);
}

/** What of a night lies between the person's own times. If that's nothing, the edit doesn't count. */
function applyEdit(recorded: Night, edit: NightEdit | undefined): ComputedNight {
  if (!edit || edit === 'Reverted') return { night: recorded, edit };

  const stages = recorded.stages
    .map(({ stage, start, end }) => ({
      stage,
      start: Math.max(start, edit.start),
      end: Math.min(end, edit.end),
    }))
    .filter(({ start, end }) => start < end);
  const [first] = stages;
  const last = stages.at(-1);
  if (!first || !last) return { night: recorded };
  return { night: { start: first.start, end: last.end, stages }, edit };
}

/** The last edit, also while it is being worked out. */
function editOf(personId: string, day: string): NightEdit | undefined {
  const { underWay, computed } = storedNightOn(personId, day);
  return (underWay ?? computed)?.edit;
}

function takeUp(personId: string, day: string, recorded: Night): void {
  // Where both tell of the same night, the history's is whole.
  const whole = nightOfHistory(personId, DateTime.fromISO(day))?.night ?? recorded;
  const night = applyEdit(whole, editOf(personId, day));
  startComputing(personId, day, { ...night, recorded, isEdit: false });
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

/** What devices have recorded stays beside it. The same edit twice is one, unless it has failed. */
export function editNight(personId: string, day: string, edit: NightEdit): void {
  const { recorded, underWay, lastEditOutcome } = storedNightOn(personId, day);
  const isSame = JSON.stringify(editOf(personId, day)) === JSON.stringify(edit);
  if (isSame && (underWay || lastEditOutcome === 'Success')) return;

  const whole = nightOfHistory(personId, DateTime.fromISO(day))?.night ?? recorded;
  if (!whole) throw new Error(`There is no night that ended on ${day}.`);
  const edited = applyEdit(whole, edit);
  if (!edited.edit) throw new Error('Nothing was recorded between these times.');
  startComputing(personId, day, { ...edited, isEdit: true });
}

/** Today's and those of the days before it, the latest first. A night can be known and under way. */
export function listNights(personId: string, count = 7) {
  return Array.from({ length: count }, (_, days) => {
    const day = DateTime.now().minus({ days }).startOf('day');
    return {
      day: day.toISODate(),
      known: nightOn(personId, day),
      isComputing: storedNightOn(personId, day.toISODate()).underWay !== undefined,
      hasRoom: roomOn(personId, day) !== undefined,
    };
  });
}
