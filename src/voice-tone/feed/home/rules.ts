// Rules for the cards that aren't about a conversation.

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

/**
 * Whether the last visit was long ago. False for people who have never visited tone, because the
 * time begins with the first visit.
 */
export const hasToneBeenVisitedMoreThanTwoWeeksAgo = (lastVisit: string | null): boolean =>
  lastVisit !== null && DateTime.fromISO(lastVisit) < DateTime.now().minus({ weeks: 2 });

/** Whether the battery card is new. True before it was first shown. */
export const hasDOUCardBeenShownForLessThanWeek = (firstShown: string | null): boolean =>
  firstShown === null || DateTime.fromISO(firstShown) > DateTime.now().minus({ weeks: 1 });

/**
 * Whether to show the card that invites people to enroll. It never shows, because home's tile
 * already does that.
 */
export const shouldFTUECardBeShown = async (): Promise<boolean> => false;

/** Whether to show the battery card: the band listens, but the person no longer visits tone. */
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

/** The numbers of the cards that explain tone. One shows each day, in turn. */
export async function getEducationFeedCardsIndexes(): Promise<number[]> {
  const today = DateTime.now().startOf('day');
  const day = Math.round(today.diff(DateTime.fromObject({ year: 2000 }), 'days').days);
  return [day % educationLessons.length];
}

export const getEducationCardWithIndex = (index: number) => educationLessons[index];
