// Made-up conversations for developers' screens.

import { DateTime } from 'luxon';

import { ONE_HOUR_MS, range } from '#platform/utilities';
import { rivuzeColorsV2 as colors } from '#ui/tokens';

import {
  type ExtremeDataPoint,
  filterNotableMoments,
  getSessionAggregationMetadata,
  PEBinCounts,
  type Phrase,
  SessionMode,
  updateAggregation,
  type VbmCalendarEvent,
  type VbmDailyAggregation,
  type VbmNotableMoment,
  type VbmSegment,
  type VbmSession,
  type VbmSummaryStatistics,
} from '../data/records';

/**
 * Exclusive upper bound for made-up ids, so the largest is 9999999. Nothing checks for duplicates.
 */
const MOST_IDS = 10_000_000;

/** A random whole number, always below the upper bound. */
export const getRandomNumber = (from: number, below: number): number =>
  from + Math.floor(Math.random() * (below - from));

/**
 * Ids aren't padded, so their length varies from one to seven digits.
 */
const getRandomId = (): string => String(getRandomNumber(0, MOST_IDS));
/**
 * The bins count from 0, so the highest is PEBinCounts - 1.
 */
export const getRandomBin = (): number => getRandomNumber(0, PEBinCounts);
/**
 * Whole scores from 0 to 99; 100 is never drawn.
 */
export const getRandomScore = (): number => getRandomNumber(0, 100);

/** A random time of today that isn't in the future. */
function generateRandomTimeToday(): DateTime {
  // Read once, so that midnight and the elapsed time belong to the same day even if the clock
  // passes midnight in between.
  const now = DateTime.now();
  const midnight = now.startOf('day');
  // Luxon takes a plain number as milliseconds. At 10:00 on a day without a clock change the
  // offset is below 36,000,000.
  return midnight.plus(getRandomNumber(0, now.diff(midnight).toMillis()));
}

/** Words by emotion bin. */
const DESCRIPTORS: readonly (readonly string[])[] = [
  ['happy', 'cheerful', 'amused'],
  ['calm', 'content', 'relaxed'],
  ['focused', 'wise', 'interested'],
  ['sad', 'lonely', 'bored'],
  ['angry', 'impatient', 'upset'],
];

/**
 * An empty list gives NaN, because 0 is divided by 0. Callers need at least one value.
 */
const meanOf = (values: readonly number[]): number =>
  values.reduce((sum, value) => sum + value, 0) / values.length;

/** A made-up segment. It starts within the span, or now. */
export function getSegmentMock(start?: number, span?: number): VbmSegment {
  // Drawn first because the words and the bin of the segment must match. A bin without words gets
  // an empty list.
  const peBin = getRandomBin();
  return {
    id: getRandomId(),
    startTime:
      start && span ? DateTime.fromMillis(getRandomNumber(start, start + span)) : DateTime.now(),
    durationMillis: getRandomNumber(100, 1000),
    positivity: getRandomScore(),
    energy: getRandomScore(),
    descriptors: DESCRIPTORS[peBin] ?? [],
    peBin,
    activationNotability: 0,
    valenceNotability: 0,
  };
}

/** A made-up conversation of today. The given fields replace its own. */
export function getSessionMock(fields: Partial<VbmSession> = {}): VbmSession {
  // Segments are drawn first, and the session's bin, scores and count are then derived from them.
  // Given fields are spread last and nothing is derived again: replacing the segments leaves the
  // energy, positivity and distribution of the drawn ones unless these are given too.
  const startTime = generateRandomTimeToday();
  const span = getRandomNumber(1000, 10_000);
  // One to nine segments, never none, which keeps the means below from being NaN.
  const segments = range(0, getRandomNumber(1, 10)).map(() =>
    getSegmentMock(startTime.toMillis(), span),
  );
  // Counts the segments of each bin. With five bins, segments in bins 1, 1 and 3 give [0, 2, 0, 1,
  // 0].
  const peBinDistribution = range(0, PEBinCounts).map(
    (bin) => segments.filter((segment) => segment.peBin === bin).length,
  );
  // The index of the highest count is the bin itself. On a tie the lowest bin wins: [0, 2, 2, 0,
  // 1] gives 1.
  const peBin = peBinDistribution.indexOf(Math.max(...peBinDistribution));

  return {
    id: getRandomId(),
    startTime,
    durationMillis: getRandomNumber(5000, 90_000),
    segmentCount: segments.length,
    energy: meanOf(segments.map(({ energy }) => energy)),
    positivity: meanOf(segments.map(({ positivity }) => positivity)),
    descriptors: DESCRIPTORS[peBin] ?? [],
    peBin,
    peBinDistribution,
    mode: SessionMode.Manual,
    segments,
    telvoVersion: '1',
    isEmpty: false,
    status: 'Normal',
    mlisUploadState: 'Uploaded',
    ...fields,
  };
}

/** Made-up conversations: the same number of each mode, perhaps none. */
export function getRandomSessions(): VbmSession[] {
  // Drawn once, outside the loop over the modes, so that each mode gets the same number. The total
  // is 0, 3, 6 or 9.
  const count = getRandomNumber(0, 4);
  return [SessionMode.Auto, SessionMode.Live, SessionMode.Manual].flatMap((mode) =>
    range(0, count).map(() => getSessionMock({ mode })),
  );
}

/**
 * Templates for notable moments. A random number of them is taken from the start, so the first is
 * in every draw. The event is a title or null, and is turned into a calendar event rather than
 * copied into the moment.
 */
const MOMENTS = [
  {
    sessionId: 'testId',
    baseDescriptor: 'condescending',
    notableDescriptors: ['condescending', 'overwhelmed', 'disappointed'],
    segmentCount: 12,
    sessionPEBin: 2,
    segmentPEBin: 4,
    event: 'Design review',
  },
  {
    sessionId: 'testId2',
    baseDescriptor: 'calm',
    notableDescriptors: ['calm', 'happy', 'satisfied'],
    segmentCount: 12,
    sessionPEBin: 1,
    segmentPEBin: 3,
    event: 'Lunch with Sam',
  },
  {
    sessionId: 'testId3',
    baseDescriptor: 'stressed',
    notableDescriptors: ['stressed', 'tired', 'sad'],
    segmentCount: 15,
    sessionPEBin: 4,
    segmentPEBin: 3,
    event: null,
  },
] as const;

/**
 * The title doubles as the id, so two events with the same title would share an id. The event
 * spans the current hour.
 */
const createEvent = (title: string): VbmCalendarEvent => ({
  id: title,
  title,
  startTime: DateTime.now().startOf('hour'),
  endTime: DateTime.now().endOf('hour'),
});

/** Made-up notable moments. Some have a calendar event. */
const getNotableMoments = (): VbmNotableMoment[] =>
  MOMENTS.slice(0, getRandomNumber(1, MOMENTS.length + 1)).map(({ event, ...moment }) => ({
    ...moment,
    calendarEvents: event ? [createEvent(event)] : undefined,
    telvoSessionVersion: '1',
    cardTitleDurationModifier: 'Momentarily',
    timePeriod: 'Late morning',
    startTime: DateTime.now(),
    endTime: DateTime.now(),
    utterances: range(0, 3).map(() => getSegmentMock()),
    notableUtteranceIndices: [0],
    durationMillis: 3000,
  }));

/**
 * A colour is picked by a random index, so repeating an entry raises its chance: four of the eight
 * entries are core500.
 */
const PHRASE_COLORS = [
  colors.desert400,
  colors.brand400,
  colors.space450,
  colors.tropical400,
  // Half of the made-up speech is neutral.
  ...range(0, 4).map(() => colors.core500),
];

/**
 * The ids are constant, so phrases made here can't be told apart by them. The colour, the bin and
 * the scores are drawn independently and needn't fit each other.
 */
export const generatePhrase = (): Phrase => ({
  id: '1',
  audioId: '1',
  audioOffsetMillis: 0,
  startTimeMillis: Date.now(),
  durationMillis: getRandomNumber(0, 11_000),
  positivity: getRandomScore(),
  energy: getRandomScore(),
  color: PHRASE_COLORS[getRandomNumber(0, PHRASE_COLORS.length)] ?? colors.core500,
  descriptors: ['focused', 'wise', 'interested'],
  peBin: getRandomBin(),
});

/**
 * The session id is random too and isn't taken from any session in the list.
 */
const generateRandomExtremeEvent = (): ExtremeDataPoint => ({
  sessionId: getRandomId(),
  value: getRandomScore(),
  time: generateRandomTimeToday(),
});

/**
 * Called separately for positivity and energy, so their averages are unrelated.
 */
const generateRandomVbmSummaryStatistics = (): VbmSummaryStatistics => ({
  average: { amount: getRandomScore() },
});

/** A day's figures, made up or from the given sessions. The given fields replace them. */
export function getAggregatedSessionsMock(
  sessions?: readonly VbmSession[],
  fields: VbmDailyAggregation = {},
): VbmDailyAggregation {
  // These values are made up even when sessions are given: the duration stays at two hours, and
  // the averages don't follow from the sessions.
  const day: VbmDailyAggregation = {
    descriptors: ['desc1', 'desc2', 'desc3'],
    totalSessionsDurationMillis: 2 * ONE_HOUR_MS,
    positivitySummary: generateRandomVbmSummaryStatistics(),
    energySummary: generateRandomVbmSummaryStatistics(),
  };
  // Just a missing list leads here. An empty one goes on below and yields zero in each bin.
  if (!sessions) {
    return {
      ...day,
      mostPositive: generateRandomExtremeEvent(),
      mostNegative: generateRandomExtremeEvent(),
      highestEnergy: generateRandomExtremeEvent(),
      lowestEnergy: generateRandomExtremeEvent(),
      binMapping: range(0, PEBinCounts).map(() => getRandomNumber(0, 5)),
      notableMoments: getNotableMoments(),
      ...fields,
    };
  }

  // Every bin starts at zero before the sessions are added.
  day.binMapping = range(0, PEBinCounts).map(() => 0);
  // The loop uses no return value: the day object itself carries the totals from one session to
  // the next.
  for (const session of sessions) updateAggregation(day, getSessionAggregationMetadata(session));
  // Given fields come last and so win over the computed bins and moments.
  return { ...day, notableMoments: filterNotableMoments(sessions), ...fields };
}
