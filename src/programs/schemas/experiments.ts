import { IANAZone } from 'luxon';
import * as v from 'valibot';

import { ifReadable, readableItemsOf, type FieldsOf } from '#platform/utilities';
import type {
  AdherenceDay,
  AdherenceOutcome,
  AdherenceRecord,
  AdherenceSegment,
  ExperimentMetricResult,
  MetricDayValue,
  UserExperimentInstance as UserExperimentInstanceRecord,
  UserExperimentWrapper as UserExperimentWrapperRecord,
} from '#programs/base';

import { Id, OptionalText, Text } from './content';

export const Status = v.picklist(['ACTIVE', 'COMPLETED', 'CANCELLED', 'DELETED']);

const IsoTime = v.pipe(
  v.string(),
  v.check((text) => !Number.isNaN(Date.parse(text)), 'No time.'),
);

export const UserExperimentInstance = v.object({
  experimentInstanceId: Id,
  experimentInstanceVersion: v.number(),
  experimentId: Id,
  experimentVersion: v.string(),
  status: Status,
  startTime: v.number(),
  expectedEndTime: v.number(),
  createdTime: ifReadable(v.number()),
  completedAt: ifReadable(v.number()),
  userTimeZone: ifReadable(v.pipe(v.string(), v.check(IANAZone.isValidZone))),
} satisfies FieldsOf<UserExperimentInstanceRecord>);

const MetricUnit = v.picklist([
  'NOTAPPLICABLE',
  'PERCENTAGE',
  'MASSKILOGRAMS',
  'MASSGRAMS',
  'DISTANCEMETERS',
  'BEATSPERMINUTE',
  'DURATIONMILLISECONDS',
  'COUNT',
  'ENERGYKILOCALORIE',
  'METERSECOND',
  'MINUTEKILOMETER',
  'COUNTSMINUTE',
  'MINUTEOFDAY',
  'MINUTETIME',
  'UNKNOWN',
]);

/** A day's outcome. If it can't be read, nothing is known of the day. */
const Outcome = v.fallback(
  v.object({
    outcomeState: v.picklist(['ADHERED', 'NOT_ADHERED', 'NO_DATA']),
    actualValue: ifReadable(v.number()),
    expectedValue: ifReadable(v.number()),
    metricUnit: ifReadable(MetricUnit),
    metric: OptionalText,
  } satisfies FieldsOf<AdherenceOutcome>),
  { outcomeState: 'NO_DATA' },
);

const Day = v.object({
  dayId: Id,
  startTime: IsoTime,
  endTime: IsoTime,
  outcome: Outcome,
} satisfies FieldsOf<AdherenceDay>);

const Segment = v.object({
  segmentId: Text,
  startTime: IsoTime,
  endTime: IsoTime,
  outcome: Outcome,
  days: readableItemsOf('days', Day),
} satisfies FieldsOf<AdherenceSegment>);

export const Adherence = v.object({
  segments: readableItemsOf('segments', Segment),
  rate: v.fallback(v.object({ isAdhered: v.boolean(), value: v.number() }), {
    isAdhered: false,
    value: 0,
  }),
} satisfies FieldsOf<AdherenceRecord>);

const DayValues = v.fallback(
  readableItemsOf(
    "days' values",
    v.object({ startTime: IsoTime, value: v.number() } satisfies FieldsOf<MetricDayValue>),
  ),
  [],
);

export const Results = v.object({
  metrics: readableItemsOf(
    'results',
    v.object({
      metric: v.string(),
      unit: v.string(),
      baselineValues: DayValues,
      trialValues: DayValues,
    } satisfies FieldsOf<ExperimentMetricResult>),
  ),
});

export const UserExperimentWrapper = v.object({
  userExperimentInstance: UserExperimentInstance,
  adherence: ifReadable(Adherence),
  results: ifReadable(Results),
} satisfies FieldsOf<UserExperimentWrapperRecord>);

export const UserExperiments = readableItemsOf('programs', UserExperimentWrapper);
