import { PEBinCounts } from './PEBins';
import {
  EXTREMES,
  type ExtremeDataPoint,
  type SessionAggregationMetadata,
  type VbmDailyAggregation,
} from './VbmDailySummary';
import { MAX_PE_VALUE, MIN_PE_VALUE, type VbmSegment, type VbmSession } from './VbmSession';

type Extreme = (typeof EXTREMES)[number];

const KINDS: Readonly<Record<Extreme, 'MAX' | 'MIN'>> = {
  mostPositive: 'MAX',
  mostNegative: 'MIN',
  highestEnergy: 'MAX',
  lowestEnergy: 'MIN',
};

/**
 * Chooses the more extreme value. A 0 counts as missing, so a true 0 is soon replaced. On a tie,
 * the present one stays.
 */
function chooseExtreme(
  current: ExtremeDataPoint | undefined,
  candidate: ExtremeDataPoint | undefined,
  extreme: Extreme,
): ExtremeDataPoint | undefined {
  if (!candidate || !current) return candidate ?? current;
  const isBeyond =
    KINDS[extreme] === 'MAX'
      ? candidate.value > (current.value || MIN_PE_VALUE)
      : candidate.value < (current.value || MAX_PE_VALUE);
  return isBeyond ? candidate : current;
}

const dimensionOf = (extreme: Extreme): 'positivity' | 'energy' =>
  extreme === 'mostPositive' || extreme === 'mostNegative' ? 'positivity' : 'energy';

function addSegment(
  metadata: SessionAggregationMetadata,
  segment: VbmSegment,
  sessionId: string,
): void {
  for (const extreme of EXTREMES) {
    const point = { sessionId, value: segment[dimensionOf(extreme)], time: segment.startTime };
    metadata[extreme] = chooseExtreme(metadata[extreme], point, extreme);
  }
}

/** The figures of a session. Empty if its segments aren't known. */
export function getSessionAggregationMetadata(
  session: VbmSession | undefined,
): SessionAggregationMetadata {
  if (!session?.segments) return {};
  const metadata: SessionAggregationMetadata = { binMapping: session.peBinDistribution };
  for (const segment of session.segments) addSegment(metadata, segment, session.id);
  return metadata;
}

/** Adds a session to the day, which is changed in place. */
export function updateAggregation(
  aggregation: VbmDailyAggregation,
  metadata: SessionAggregationMetadata,
): void {
  // A stored day may contain nulls or invalid values.
  aggregation.binMapping = Array.from(
    { length: PEBinCounts },
    (_, bin) => (aggregation.binMapping?.[bin] || 0) + (metadata.binMapping?.[bin] ?? 0),
  );
  for (const extreme of EXTREMES) {
    const candidate = metadata[extreme];
    if (!candidate?.value) continue;
    aggregation[extreme] = chooseExtreme(aggregation[extreme], { ...candidate }, extreme);
  }
}

/**
 * Replaces the extremes of these sessions with new ones, in place. Those of other sessions stay.
 */
export function updateExtremeValues(
  aggregation: VbmDailyAggregation,
  sessions: readonly VbmSession[],
): void {
  for (const extreme of EXTREMES) {
    const point = aggregation[extreme];
    const session = point && sessions.find(({ id }) => id === point.sessionId);
    if (session) aggregation[extreme] = getSessionAggregationMetadata(session)[extreme];
  }
}

/** Whether the day has enough speech for its extremes. */
export function shouldShowDailyAggregation(sessions: readonly VbmSession[]): boolean {
  const finished = sessions.filter(({ status }) => status === 'Normal');
  return finished.reduce((count, { segments = [] }) => count + segments.length, 0) > 1;
}
