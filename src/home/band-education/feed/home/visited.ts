// Remembers which cards the person has followed, so that they aren't offered again.

import * as v from 'valibot';

import { createPersonRecord } from '#platform/authentication';
import { describeError, Log } from '#platform/utilities';

import type { VideoCardIndex } from './VideoCardData';

export type EducationCard = VideoCardIndex | 'textMessages';

/** After a failure, the worst that can happen is that a card is offered once more. */
const logFailure = (error: unknown): void =>
  Log.error('AccessoryEducationVideoCardStorage', `A visit is lost: ${describeError(error)}`);

const visitOf = (card: EducationCard) =>
  createPersonRecord(`bandEducation.${card}`, v.boolean(), {
    isOnlyCopy: true,
    ...(card === 'textMessages' && {
      former: { key: 'TEXT_MESSAGES_EDUCATION_CARD_VISITED_KEY', meaning: true },
    }),
  });

/** Visits to the videos' cards, as earlier releases kept them. */
const formerVisits = createPersonRecord(
  'ACCESSORY_EDUCATION_VIDEO_CARD_VISITED_KEY',
  v.array(v.string()),
  { isOnlyCopy: true },
);

const readVisit = async (card: EducationCard) =>
  (await visitOf(card).read()) ?? (await formerVisits.read())?.includes(card);

export const wasVisited = async (card: EducationCard): Promise<boolean> =>
  (await readVisit(card).catch(logFailure)) === true;

export const noteVisit = (card: EducationCard): Promise<void> =>
  visitOf(card).write(true).catch(logFailure);

export const forgetVisit = (card: EducationCard): Promise<void> => visitOf(card).write(false);
