/*
 * Picks from each conversation the stretch of speech that stands out most, and words it for a
 * card. Segments are ranked by notability, the winner is cut out with its direct neighbors, and
 * `tellMoment` adds the texts for length and time of day. Calendar events and the filter by
 * session ids are separate steps on finished moments, which return new arrays and leave their
 * input as it was.
 */
import { Log } from '#platform/utilities';

import { vbmCounterMetricsRecorder } from '../../features';
import { vbmL10n, type VbmStringKey } from '../../strings';
import type { VbmCalendarEvent, VbmNotableMoment } from './VbmDailySummary';
import type { VbmSegment, VbmSession } from './VbmSession';

const BRIEF_MS = 3000;

export function convertDurationToString(milliseconds: number): string {
  return vbmL10n.getString(
    milliseconds < BRIEF_MS
      ? 'notable_moment_duration_briefly'
      : 'notable_moment_duration_momentarily',
  );
}

/** The parts of the day, by the hours at which they end. */
const PERIODS: readonly (readonly [endHour: number, name: VbmStringKey])[] = [
  [5, 'notable_moment_period_overnight'],
  [9, 'notable_moment_period_early_morning'],
  [12, 'notable_moment_period_late_morning'],
  [15, 'notable_moment_period_early_afternoon'],
  [18, 'notable_moment_period_late_afternoon'],
  [21, 'notable_moment_period_early_evening'],
  [24, 'notable_moment_period_late_evening'],
];

/**
 * The first period that ends after the hour wins, so the table has to stay in ascending order: 9
 * isn't below 9 and falls to the period ending at 12. Without the check for negative hours, -1
 * would count as overnight. NaN, the hour of an invalid Luxon time, finds no period either.
 */
export function convertHourToPeriodString(hour: number): string {
  const period = hour >= 0 ? PERIODS.find(([endHour]) => hour < endHour) : undefined;
  if (period) return vbmL10n.getString(period[1]);

  Log.error(
    'NotableMomentsUtils',
    `Cannot convert out of bounds hour value ${hour} to a period string. Returning generic period string.`,
  );
  vbmCounterMetricsRecorder.recordCounter('VBMNotableMomentInvalidHourError', 'count');
  return vbmL10n.getString('notable_moment_period_earlier_today');
}

type MomentFigures = Omit<VbmNotableMoment, 'cardTitleDurationModifier' | 'timePeriod'>;

/** Adds the texts about a moment. Its duration excludes the speech around it. */
export function tellMoment(moment: MomentFigures): VbmNotableMoment {
  const duration = moment.notableUtteranceIndices.reduce(
    (sum, place) => sum + (moment.utterances[place]?.durationMillis ?? 0),
    0,
  );
  // The texts come after the spread, so they win over any that the moment already carries.
  // `durationMillis` stays the whole span, neighbors included.
  return {
    ...moment,
    cardTitleDurationModifier: convertDurationToString(duration),
    timePeriod: convertHourToPeriodString(moment.startTime.hour),
  };
}

/** Adds to each moment the calendar events during which it began. */
export function enrichNotableMomentsWithCalendarEvents(
  moments: readonly VbmNotableMoment[],
  events: readonly VbmCalendarEvent[],
): VbmNotableMoment[] {
  // Both ends count, so an event that ends at the very instant the moment starts is included.
  return moments.map((moment) => ({
    ...moment,
    calendarEvents: events.filter(
      ({ startTime, endTime }) => startTime <= moment.startTime && endTime >= moment.startTime,
    ),
  }));
}

export function filterNotableMomentsWithSessionIds(
  moments: readonly VbmNotableMoment[],
  sessions: readonly VbmSession[],
): VbmNotableMoment[] {
  const ids = new Set(sessions.map(({ id }) => id));
  return moments.filter(({ sessionId }) => ids.has(sessionId));
}

/** How much a stretch of speech has to stand out, from 0 to 1. */
const NOTABLE = 0.7;

const notabilityOf = ({ activationNotability, valenceNotability }: VbmSegment) =>
  Math.max(activationNotability, valenceNotability);

/** The stretch of speech that stands out most, with its neighbors. */
function momentOf({ id, segments = [] }: VbmSession): VbmNotableMoment[] {
  const [peak] = segments.toSorted((a, b) => notabilityOf(b) - notabilityOf(a));
  // Exactly 0.7 is enough. A session without segments has no peak and yields no moment.
  if (!peak || notabilityOf(peak) < NOTABLE) return [];

  const place = segments.indexOf(peak);
  // The lower bound matters for a peak in first place: a start of -1 would count from the end and
  // could leave the slice empty.
  const utterances = segments.slice(Math.max(0, place - 1), place + 2);
  const [first = peak, last = peak] = [utterances[0], utterances.at(-1)];
  const endTime = last.startTime.plus({ milliseconds: last.durationMillis });
  return [
    tellMoment({
      sessionId: id,
      baseDescriptor: peak.descriptors[0] ?? '',
      notableDescriptors: peak.descriptors,
      startTime: first.startTime,
      endTime,
      utterances,
      notableUtteranceIndices: [utterances.indexOf(peak)],
      segmentPEBin: peak.peBin,
      durationMillis: endTime.diff(first.startTime).toMillis(),
    }),
  ];
}

/** The notable moments of these sessions: at most one of each. */
export function filterNotableMoments(sessions: readonly VbmSession[]): VbmNotableMoment[] {
  return sessions.flatMap(momentOf);
}
