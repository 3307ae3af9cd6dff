import type { TimeWindow } from '#platform/relative-time';
import { filterMap } from '#platform/utilities';

import {
  getMediumDarkPEBinColor,
  type Phrase,
  type VbmSegment,
  type VbmSession,
} from '../../../data/records';

type Speech = Pick<
  VbmSegment,
  'id' | 'startTime' | 'durationMillis' | 'positivity' | 'energy' | 'descriptors' | 'peBin'
>;

export const endOf = ({ startTimeMillis, durationMillis }: Phrase) =>
  startTimeMillis + durationMillis;

export const calculatePhraseCenterPointMillis = ({ startTimeMillis, durationMillis }: Phrase) =>
  startTimeMillis + durationMillis / 2;

/** A phrase from speech. Undefined if it can't be drawn. */
function toPhrase(speech: Speech, { id: audioId, startTime }: VbmSession): Phrase | undefined {
  const { id, durationMillis, positivity, energy, descriptors, peBin } = speech;
  const startTimeMillis = speech.startTime.toMillis();
  const color = getMediumDarkPEBinColor(peBin);
  if (!color || !Number.isFinite(startTimeMillis + positivity + energy)) return undefined;
  if (!Number.isFinite(durationMillis) || durationMillis <= 0) return undefined;

  const audioOffsetMillis = Math.abs(startTimeMillis - startTime.toMillis());
  return {
    id,
    audioId,
    audioOffsetMillis,
    startTimeMillis,
    durationMillis,
    positivity,
    energy,
    color,
    descriptors,
    peBin,
  };
}

const inOrder = (phrases: Phrase[]) =>
  phrases.sort((a, b) => a.startTimeMillis - b.startTimeMillis);

const phrasesOf = (session: VbmSession) =>
  filterMap(session.segments ?? [], (segment) => toPhrase(segment, session));

/** A phrase for each stretch of speech, the earliest first. */
export const getConversationPhrases = (session: VbmSession): Phrase[] =>
  inOrder(phrasesOf(session));

/** The phrases of the day, cut where they extend beyond it. */
function cutToDay(phrases: Phrase[], { startTime, endTime }: TimeWindow): Phrase[] {
  const [first, last] = [startTime.toMillis(), endTime.toMillis() + 1];
  return filterMap(phrases, (phrase) => {
    const startTimeMillis = Math.max(first, phrase.startTimeMillis);
    const durationMillis = Math.min(last, endOf(phrase)) - startTimeMillis;
    if (durationMillis === phrase.durationMillis) return phrase;
    return durationMillis > 0 ? { ...phrase, startTimeMillis, durationMillis } : undefined;
  });
}

/** A phrase for each conversation that has a result. */
export function getSessionPhrasesForDay(
  sessions: readonly VbmSession[],
  day: TimeWindow,
): Phrase[] {
  const finished = sessions.filter(({ status, isEmpty }) => status === 'Normal' && !isEmpty);
  return cutToDay(inOrder(filterMap(finished, (session) => toPhrase(session, session))), day);
}

/** A phrase for each stretch of speech in any conversation. */
export const getSegmentPhrasesForDay = (
  sessions: readonly VbmSession[],
  day: TimeWindow,
): Phrase[] => cutToDay(inOrder(sessions.flatMap(phrasesOf)), day);

/** The phrase whose middle is closest to the time. */
export function findClosestPhrase(phrases: readonly Phrase[], time: number): Phrase | undefined {
  let closest: Phrase | undefined;
  let shortest = Infinity;
  for (const phrase of phrases) {
    const distance = Math.abs(calculatePhraseCenterPointMillis(phrase) - time);
    if (distance >= shortest) continue;
    closest = phrase;
    shortest = distance;
  }
  return closest;
}

/**
 * The phrase at a time. Undefined in a silence. Between two consecutive phrases, one of them
 * counts.
 */
export function findPhraseNear(
  phrases: readonly Phrase[],
  time: number,
  reachMillis: number,
): Phrase | undefined {
  const near = phrases.filter(
    (phrase) => phrase.startTimeMillis - reachMillis <= time && time <= endOf(phrase) + reachMillis,
  );
  // If several overlap, the one that began last counts.
  return (
    near.findLast((phrase) => phrase.startTimeMillis <= time && time <= endOf(phrase)) ??
    findClosestPhrase(near, time)
  );
}
