import * as v from 'valibot';

import type { DataOf } from '#platform/health-data';
import { ifReadable, readableItemsOf } from '#platform/utilities';

import {
  SessionMode,
  tellMoment,
  type VbmDailyAggregation,
  type VbmDailySummary,
  type VbmSession,
} from '../records';
import type { GetVbmDailySummary } from './documents';
import {
  Amount,
  Bin,
  Distribution,
  Finite,
  Instant,
  readEach,
  SegmentSchema,
  SessionBin,
  WeighedSegmentSchema,
  Words,
} from './schemas';

const MODES = {
  VbmAutoDutyCycle: SessionMode.Auto,
  VbmLive: SessionMode.Live,
  VbmManual: SessionMode.Manual,
  Unknown: SessionMode.Unknown,
};
const SUBTYPES = ['VbmAutoDutyCycle', 'VbmLive', 'VbmManual', 'Unknown'] as const;

const AmountOf = (amount: v.GenericSchema<unknown, number>) => v.object({ amount });

const summaryFigures = {
  positivity: AmountOf(Finite),
  energy: AmountOf(Finite),
  numberOfUtterances: AmountOf(Amount),
  vbm2DBin: v.object({ vector: v.tuple([SessionBin]) }),
  vbm2DBinDist: v.object({ vector: Distribution }),
};

const sessionWith = <Summary>(sessionSummary: v.GenericSchema<unknown, Summary>) =>
  v.object({
    id: v.string(),
    version: ifReadable(v.string()),
    startTime: Instant,
    endTime: Instant,
    sessionSubtype: v.fallback(v.picklist(SUBTYPES), 'Unknown'),
    sessionSummary,
  });

const Segments = v.fallback(readableItemsOf('phrases of a conversation', SegmentSchema), []);

const SummarySchema = v.object({
  ...summaryFigures,
  descriptors: Words,
  utterances: Segments,
});
const SessionSchema = sessionWith(SummarySchema);
const WeighedSessionSchema = sessionWith(
  v.object({
    ...summaryFigures,
    descriptorVector: v.fallback(v.object({ vector: v.array(Finite) }), { vector: [] }),
    utterances: v.fallback(
      readableItemsOf('phrases of a conversation of the service', WeighedSegmentSchema),
      [],
    ),
  }),
);

function toSession({
  id,
  version,
  startTime,
  endTime,
  sessionSubtype,
  sessionSummary: summary,
}: v.InferOutput<typeof SessionSchema>): VbmSession {
  return {
    id,
    startTime,
    durationMillis: endTime.toMillis() - startTime.toMillis(),
    segmentCount: summary.numberOfUtterances.amount,
    positivity: summary.positivity.amount,
    energy: summary.energy.amount,
    descriptors: summary.descriptors,
    peBin: summary.vbm2DBin.vector[0],
    peBinDistribution: summary.vbm2DBinDist.vector,
    mode: MODES[sessionSubtype],
    segments: summary.utterances,
    telvoVersion: version,
    isEmpty: summary.numberOfUtterances.amount === 0,
    status: 'Normal',
  };
}

const SHOWN_WORDS = 3;

/** The words with the highest weights, the heaviest first. */
function wordsOf(vector: readonly number[], order: readonly string[]): string[] {
  return order
    .map((word, place) => ({ word, weight: vector[place] ?? 0 }))
    .filter(({ weight }) => weight > 0)
    .toSorted((a, b) => b.weight - a.weight)
    .slice(0, SHOWN_WORDS)
    .map(({ word }) => word);
}

/**
 * Reads a conversation, or undefined for anything else. `order` is that of the weights:
 * `getDescriptorOrder`.
 */
export function parseVbmSessionResult(
  session: unknown,
  order: readonly string[],
): VbmSession | undefined {
  const [read] = readEach([session], WeighedSessionSchema, 'A conversation of the service');
  if (!read) return undefined;

  const { descriptorVector, utterances, ...summary } = read.sessionSummary;
  const toSegment = ({ descriptorVector: vector, ...figures }: (typeof utterances)[number]) => ({
    ...figures,
    descriptors: wordsOf(vector, order),
  });
  return toSession({
    ...read,
    sessionSummary: {
      ...summary,
      descriptors: wordsOf(descriptorVector.vector, order),
      utterances: utterances.map(toSegment),
    },
  });
}

const MomentSchema = v.pipe(
  v.object({
    sessionId: v.string(),
    baseDescriptor: v.string(),
    notableDescriptors: Words,
    startTime: Instant,
    endTime: Instant,
    durationMillis: Amount,
    utterances: Segments,
    notableUtteranceIndices: v.fallback(v.array(Amount), []),
    segmentPEBin: Bin,
  }),
  v.transform((moment) => tellMoment(moment)),
);

const Extreme = ifReadable(v.object({ sessionId: v.string(), value: Finite, time: Instant }));
const Statistics = v.object({ average: AmountOf(Finite) });

const AggregationSchema = v.object({
  mostPositive: Extreme,
  mostNegative: Extreme,
  highestEnergy: Extreme,
  lowestEnergy: Extreme,
  descriptors: ifReadable(v.array(v.string())),
  binMapping: ifReadable(Distribution),
  totalSessionsDurationMillis: ifReadable(Amount),
  positivitySummary: ifReadable(Statistics),
  energySummary: ifReadable(Statistics),
  notableMoments: v.fallback(v.array(v.unknown()), []),
});

function parseAggregation(aggregation: unknown): VbmDailyAggregation {
  if (!aggregation) return {};
  const [read] = readEach([aggregation], AggregationSchema, "A day's figures");
  if (!read) return {};
  return {
    ...read,
    notableMoments: readEach(read.notableMoments, MomentSchema, 'A notable moment'),
  };
}

export function parseGetVbmDailySummaryQueryResult({
  vbmDailySummary: { sessions, dailyAggregation },
}: DataOf<typeof GetVbmDailySummary>): VbmDailySummary {
  return {
    sessions: readEach(sessions, SessionSchema, 'A conversation of the service').map(toSession),
    dailyAggregation: parseAggregation(dailyAggregation),
  };
}
