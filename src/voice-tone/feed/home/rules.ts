// Who gets which of the cards that aren't about a conversation.

import { DateTime } from 'luxon';

import { getState } from '#core/store';
import type { PresentableDataRequest } from '#home/contract';

import {
  getDOUCardFirstShownTimestamp,
  getIsLastKnownMicStatusEnabled,
  getLastVisitedToneIngressTimestamp,
  isStoredDeviceToneCapable,
} from '../../data/band';
import { educationLessons } from '../../screens/education';

const isEnrolled = () => getState().verrinDomain?.enrollment.enrollmentStatus === true;
const hasListeningBand = async () => (await isStoredDeviceToneCapable()) === true;

/** Not of somebody who has never been there: their time begins with the first visit. */
export const hasToneBeenVisitedMoreThanTwoWeeksAgo = (lastVisit: string | null): boolean =>
  lastVisit !== null && DateTime.fromISO(lastVisit) < DateTime.now().minus({ weeks: 2 });

/** Also before it is shown at all. */
export const hasDOUCardBeenShownForLessThanWeek = (firstShown: string | null): boolean =>
  firstShown === null || DateTime.fromISO(firstShown) > DateTime.now().minus({ weeks: 1 });

/** Whoever has no voice profile is invited by home's tile already, and once is enough. */
export const shouldFTUECardBeShown = async (): Promise<boolean> => false;

/** For whose band listens, though they no longer look. */
export const shouldDOUCardBeShown = async (): Promise<boolean> =>
  isEnrolled() &&
  (await getIsLastKnownMicStatusEnabled()) &&
  hasToneBeenVisitedMoreThanTwoWeeksAgo(await getLastVisitedToneIngressTimestamp()) &&
  hasDOUCardBeenShownForLessThanWeek(await getDOUCardFirstShownTimestamp()) &&
  hasListeningBand();

export const shouldEducationCardsBeShown = async (
  treatments: PresentableDataRequest['resolvedTreatmentData'],
): Promise<boolean> =>
  treatments?.DeviceBasedHomepageExperience !== 'C' && isEnrolled() && hasListeningBand();

/** One lesson a day, in turn. */
export async function getEducationFeedCardsIndexes(): Promise<number[]> {
  const today = DateTime.now().startOf('day');
  const day = Math.round(today.diff(DateTime.fromObject({ year: 2000 }), 'days').days);
  return [day % educationLessons.length];
}

export const getEducationCardWithIndex = (index: number) => educationLessons[index];
