import { DateTime } from 'luxon';

import {
  BEDSIDE_TYPE,
  bedsideSentAt,
  devicesOfPerson,
  nightEndingOn,
  nightWithDevice,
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

/** The type of the person's band, even if they no longer have it. */
export const bandTypeOf = (personId: string): string =>
  findBand(personId)?.namespace ?? DEFAULT_TYPE;

const findBedside = (personId: string) =>
  devicesOfPerson(personId).find(({ namespace }) => namespace === BEDSIDE_TYPE);

function hasMeasured(personId: string, { start }: Night): boolean {
  const device = findBedside(personId);
  return device !== undefined && (device.joinedAt ?? 0) <= start;
}

/**
 * Whether the bedside device has recorded the night, because the person has no band or hasn't worn
 * it.
 */
export const isBedsideNight = (personId: string, night: Night): boolean =>
  hasMeasured(personId, night) && (!hasBand(personId) || hiddenIn(personId)(night.start));

/** A night that the bedside device has sent by now, whether or not it is that night's source. */
function sentNight(personId: string, day: string): { night: Night; sentAt: number } | undefined {
  // Whoever is new has no nights from before the set-up, and so none from a device without one.
  const nightOf = findBedside(personId)?.joinedAt ? nightWithDevice : nightEndingOn;
  const night = nightOf(personId, DateTime.fromISO(day));
  const sentAt = night && hasMeasured(personId, night) && bedsideSentAt(night.end);
  if (!sentAt || night.end <= (deletedUntil.get()[personId] ?? 0)) return undefined;
  return { night, sentAt };
}

export function bedsideNightOn(personId: string, day: string) {
  const sent = sentNight(personId, day);
  return sent && isBedsideNight(personId, sent.night) ? sent : undefined;
}

/** The bedside device's readings of the room. They exist even if a band has recorded the night. */
export function roomOn(personId: string, day: DateTime): NightReadings['room'] | undefined {
  const sent = sentNight(personId, String(day.toISODate()));
  return sent && readingsOfNight(personId, day, sent.night).room;
}

whenDeleted('ALL_DATA', (personId, before) =>
  deletedUntil.update((all) => ({ ...all, [personId]: before })),
);
