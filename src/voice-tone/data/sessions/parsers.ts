import * as v from 'valibot';

import type { DataOf } from '#platform/health-data';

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
  WeighedSegmentSchema,
} from './schemas';

const MODES = {
  VbmAutoDutyCycle: SessionMode.Auto,
  VbmLive: SessionMode.Live,
  VbmManual: SessionMode.Manual,
};

const AmountOf = (amount: v.GenericSchema<unknown, number>) => v.object({ amount });

const summaryFigures = {
  positivity: AmountOf(Finite),
  energy: AmountOf(Finite),
  numberOfUtterances: AmountOf(Amount),
  vbm2DBin: v.object({ vector: v.tuple([Bin]) }),
  vbm2DBinDist: v.object({ vector: Distribution }),
};

const sessionWith = <Summary>(sessionSummary: v.GenericSchema<unknown, Summary>) =>
  v.object({
    id: v.string(),
    version: v.string(),
    startTime: Instant,
    endTime: Instant,
    sessionSubtype: v.picklist(['VbmAutoDutyCycle', 'VbmLive', 'VbmManual']),
    sessionSummary,
  });

const SummarySchema = v.object({
  ...summaryFigures,
  descriptors: v.array(v.string()),
  utterances: v.array(SegmentSchema),
});
const SessionSchema = sessionWith(SummarySchema);
const WeighedSessionSchema = sessionWith(
  v.object({
    ...summaryFigures,
    descriptorVector: v.object({ vector: v.array(Finite) }),
    utterances: v.array(WeighedSegmentSchema),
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

/** The words with the most weight, the heaviest first. */
function wordsOf(vector: readonly number[], order: readonly string[]): string[] {
  return order
    .map((word, place) => ({ word, weight: vector[place] ?? 0 }))
    .filter(({ weight }) => weight > 0)
    .toSorted((a, b) => b.weight - a.weight)
    .slice(0, SHOWN_WORDS)
    .map(({ word }) => word);
}

/** `order` is that of the weights: `getDescriptorOrder`. Undefined for what is no conversation. */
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
    telvoSessionVersion: v.string(),
    baseDescriptor: v.string(),
    notableDescriptors: v.array(v.string()),
    outlierDimension: v.nullish(v.object({ name: v.string() }), { name: '' }),
    startTime: Instant,
    endTime: Instant,
    durationMillis: Amount,
    utterances: v.array(SegmentSchema),
    notableUtteranceIndices: v.array(Amount),
    segmentCount: Amount,
    sessionPEBin: Bin,
    segmentPEBin: Bin,
  }),
  v.transform((moment) => tellMoment(moment)),
);

/** Nothing in the place of what is missing or can't be read. */
const orMissing = <Part>(part: v.GenericSchema<unknown, Part>) =>
  v.fallback(v.optional(part), undefined);

const Extreme = orMissing(v.object({ sessionId: v.string(), value: Finite, time: Instant }));
const Statistics = v.object({ average: AmountOf(Finite) });

const AggregationSchema = v.object({
  mostPositive: Extreme,
  mostNegative: Extreme,
  highestEnergy: Extreme,
  lowestEnergy: Extreme,
  descriptors: orMissing(v.array(v.string())),
  binMapping: orMissing(Distribution),
  totalSessionsDurationMillis: orMissing(Amount),
  positivitySummary: orMissing(Statistics),
  energySummary: orMissing(Statistics),
  notableMoments: v.nullish(v.array(v.unknown()), []),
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
