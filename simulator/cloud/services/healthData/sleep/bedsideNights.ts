import { DateTime } from 'luxon';

import {
  BEDSIDE_TYPE,
  bedsideSentAt,
  deviceTypesOf,
  nightEndingOn,
  readingsOfNight,
  type Night,
  type NightReadings,
} from '#simulator/people';
import { simulatedState } from '#simulator/state';

import { whenDeleted } from '../slices/dataDeletion';

const DEFAULT_TYPE = 'C5VJ8R3NZ6HGDE';

const deletedUntil = simulatedState<Partial<Record<string, number>>>(
  'cloud.healthData.bedsideNightsDeleted',
  () => ({}),
);

/** The type of the device that records the person's nights: their band, if they have one. */
export function sourceOfNights(personId: string): string {
  const types = deviceTypesOf(personId);
  return types.find((type) => type !== BEDSIDE_TYPE) ?? types[0] ?? DEFAULT_TYPE;
}

/** What the bedside device has sent by now, be it that night's source or not. */
function sentNight(personId: string, day: string): { night: Night; sentAt: number } | undefined {
  if (!deviceTypesOf(personId).includes(BEDSIDE_TYPE)) return undefined;
  const night = nightEndingOn(personId, DateTime.fromISO(day));
  const sentAt = night && bedsideSentAt(night.end);
  if (!sentAt || night.end <= (deletedUntil.get()[personId] ?? 0)) return undefined;
  return { night, sentAt };
}

export const bedsideNightOn = (personId: string, day: string) =>
  sourceOfNights(personId) === BEDSIDE_TYPE ? sentNight(personId, day) : undefined;

/** It measures the room in any case. */
export function roomOn(personId: string, day: DateTime): NightReadings['room'] | undefined {
  const sent = sentNight(personId, String(day.toISODate()));
  return sent && readingsOfNight(personId, day, sent.night).room;
}

whenDeleted('ALL_DATA', (personId, before) =>
  deletedUntil.update((all) => ({ ...all, [personId]: before })),
);
