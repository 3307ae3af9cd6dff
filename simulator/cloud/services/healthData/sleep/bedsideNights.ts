import { DateTime } from 'luxon';

import {
  BEDSIDE_TYPE,
  bedsideSentAt,
  devicesOfPerson,
  nightEndingOn,
  readingsOfNight,
  type Night,
  type NightReadings,
} from '#simulator/people';
import { simulatedState } from '#simulator/state';

import { hiddenIn } from '../history';
import { whenDeleted } from '../slices/dataDeletion';

const DEFAULT_TYPE = 'C5VJ8R3NZ6HGDE';

const deletedUntil = simulatedState<Partial<Record<string, number>>>(
  'cloud.healthData.bedsideNightsDeleted',
  () => ({}),
);

const findBand = (personId: string) =>
  devicesOfPerson(personId).find(({ namespace }) => namespace !== BEDSIDE_TYPE);

export const hasBand = (personId: string): boolean => findBand(personId) !== undefined;

/** The type of the person's band, also if they have it no more. */
export const bandTypeOf = (personId: string): string =>
  findBand(personId)?.namespace ?? DEFAULT_TYPE;

function hasMeasured(personId: string, { start }: Night): boolean {
  const device = devicesOfPerson(personId).find(({ namespace }) => namespace === BEDSIDE_TYPE);
  return device !== undefined && (device.joinedAt ?? 0) <= start;
}

/** The bedside device records the nights of who has no band, or hasn't worn it. */
export const isBedsideNight = (personId: string, night: Night): boolean =>
  hasMeasured(personId, night) && (!hasBand(personId) || hiddenIn(personId)(night.start));

/** What the bedside device has sent by now, be it that night's source or not. */
function sentNight(personId: string, day: string): { night: Night; sentAt: number } | undefined {
  const night = nightEndingOn(personId, DateTime.fromISO(day));
  const sentAt = night && hasMeasured(personId, night) && bedsideSentAt(night.end);
  if (!sentAt || night.end <= (deletedUntil.get()[personId] ?? 0)) return undefined;
  return { night, sentAt };
}

export function bedsideNightOn(personId: string, day: string) {
  const sent = sentNight(personId, day);
  return sent && isBedsideNight(personId, sent.night) ? sent : undefined;
}

/** It measures the room in any case. */
export function roomOn(personId: string, day: DateTime): NightReadings['room'] | undefined {
  const sent = sentNight(personId, String(day.toISODate()));
  return sent && readingsOfNight(personId, day, sent.night).room;
}

whenDeleted('ALL_DATA', (personId, before) =>
  deletedUntil.update((all) => ({ ...all, [personId]: before })),
);
