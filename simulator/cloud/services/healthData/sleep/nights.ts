// The nights that the service knows: from the people's history, and from what devices have sent.

import { DateTime } from 'luxon';

import { BEDSIDE_TYPE, nightEndingOn, nightWithDevice, type Night } from '#simulator/people';

import { hiddenIn } from '../history';
import { bandTypeOf, hasBand, isBedsideNight, roomOn } from './bedsideNights';
import { startComputing, storedNightOn, type ComputedNight, type NightEdit } from './computing';
import { recordedNightsOf } from './recordedNights';

interface KnownNight extends ComputedNight {
  modifiedAt: number;
}

/**
 * A night of the history, known without a computation or a sync. Nights of the bedside device come
 * from the device itself.
 */
function nightOfHistory(personId: string, day: DateTime): KnownNight | undefined {
  const night = nightEndingOn(personId, day);
  if (!night || isBedsideNight(personId, night) || hiddenIn(personId)(night.start))
    return undefined;
  return { night, source: bandTypeOf(personId), modifiedAt: night.end };
}

export function nightOn(personId: string, day: DateTime): KnownNight | undefined {
  const { computed } = storedNightOn(personId, String(day.toISODate()));
  return computed ?? nightOfHistory(personId, day);
}

/** The part of a night between the person's own times. If there is none, the edit doesn't count. */
function applyEdit(recorded: Night, edit: NightEdit | undefined): Omit<ComputedNight, 'source'> {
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

/** The night as it was sent or edited last, even while it is being computed. */
function latestOn(personId: string, day: string): ComputedNight | undefined {
  const { underWay, computed } = storedNightOn(personId, day);
  return underWay ?? computed;
}

function takeUp(personId: string, day: string, recorded: Night, source: string): void {
  const night = applyEdit(recorded, latestOn(personId, day)?.edit);
  startComputing(personId, day, { ...night, source, recorded, isEdit: false });
}

/**
 * Computes the nights that are new since the last sync, unless the history has them already. A
 * band's night replaces the bedside device's.
 */
export function computeRecordedNights(personId: string): void {
  for (const { day, night } of recordedNightsOf(personId)) {
    if (nightOfHistory(personId, DateTime.fromISO(day))) continue;
    const { recorded: before } = storedNightOn(personId, day);
    const isKnown = before?.start === night.start && before.end === night.end;
    if (!isKnown || latestOn(personId, day)?.source === BEDSIDE_TYPE) {
      takeUp(personId, day, night, bandTypeOf(personId));
    }
  }
}

/**
 * Sends that day's night, as if by the band, or else by another device. The history may hide it.
 */
export function sendNight(personId: string, day: string): void {
  const night = nightWithDevice(personId, DateTime.fromISO(day));
  if (!night) throw new Error(`${personId} has no night that ended on ${day}.`);
  const isBands = hasBand(personId) || !isBedsideNight(personId, night);
  takeUp(personId, day, night, isBands ? bandTypeOf(personId) : BEDSIDE_TYPE);
}

/** Stores an edit beside the recorded night. The same edit twice is one, unless it has failed. */
export function editNight(personId: string, day: string, edit: NightEdit): void {
  const { recorded, underWay, lastEditOutcome } = storedNightOn(personId, day);
  const before = latestOn(personId, day) ?? nightOfHistory(personId, DateTime.fromISO(day));
  const isSame = JSON.stringify(before?.edit) === JSON.stringify(edit);
  if (isSame && (underWay || lastEditOutcome === 'Success')) return;

  const whole = nightOfHistory(personId, DateTime.fromISO(day))?.night ?? recorded;
  if (!whole) throw new Error(`There is no night that ended on ${day}.`);
  const edited = applyEdit(whole, edit);
  if (!edited.edit) throw new Error('Nothing was recorded between these times.');
  const source = before?.source ?? bandTypeOf(personId);
  startComputing(personId, day, { ...edited, source, isEdit: true });
}

/** The latest nights, from today's back. A night can be known and be computed again at once. */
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
