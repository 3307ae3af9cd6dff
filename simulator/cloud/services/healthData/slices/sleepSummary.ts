/*
 * Declares the sleep part of the schema and hands its queries and mutations to the code that
 * computes and edits nights. The fields that the daily, weekly and monthly summaries share are
 * written once, as text built from lists of names, and spliced into each type. For a summary, the
 * period is turned into days, the function for that kind of period computes the answer, and any
 * trouble that was set is applied last. Edits and reverts go through one function and answer with
 * the day alone; their progress is asked for separately.
 */
import * as v from 'valibot';

import { daysOf, PeriodInput } from '../periods';
import { processingOf } from '../sleep/computing';
import { editNight } from '../sleep/nights';
import { sleepSummaryOf } from '../sleep/summaries';
import { SWITCHED, withSleepTrouble } from '../sleep/troubles';
import { resolver, type Slice } from '../Slice';

/**
 * Each name becomes a Quantity field on all three summary types. The names in SWITCHED are also
 * the fields of SleepSummaryFeatures, so one added there turns up in both places. A name from
 * SWITCHED must not be repeated here, as a GraphQL type cannot declare a field twice.
 */
const FIGURES = [
  ...SWITCHED,
  'inBedDuration',
  'sleepAwakenings',
  'sleepDuration',
  'sleepEfficiency',
  'wakeAfterSleepOnsetDuration',
];

/**
 * The suffix makes sleepScore into sleepScoreDataPoints. These fields are for weeks and months
 * only, and a figure added to FIGURES gets no list of points until it is named here too.
 */
const POINT_LISTS = [
  'sleepScore',
  'sleepDuration',
  'inBedDuration',
  'remSleepPercentage',
  'lightSleepPercentage',
  'deepSleepPercentage',
  'sleepOnsetLatency',
  'sleepEfficiency',
  'sleepAwakenings',
  'wakeAfterSleepOnsetDuration',
].map((figure) => `${figure}DataPoints`);

/**
 * Writes one field per line: the names sleepScore and sleepDuration with the type Quantity give
 * "sleepScore: Quantity" and "sleepDuration: Quantity". The constants below call it while the
 * module loads, so it has to stand above them.
 */
const fieldsOf = (names: string[], type: string) =>
  names.map((name) => `${name}: ${type}`).join('\n');

/**
 * Goes straight into the daily type, and into the weekly and monthly ones by way of
 * OF_SEVERAL_NIGHTS. A field added here therefore appears for every kind of period. All of them
 * may be null, which leaves room for a figure that is switched off or has no night behind it.
 */
const COMMON = `
  ${fieldsOf(FIGURES, 'Quantity')}
  "What the service may switch off, for a person or for a period."
  sleepSummaryFeatures: SleepSummaryFeatures
  averageAmbientLightLevel: SleepEnvironmentFeature
  lightDisturbances: SleepEnvironmentFeature
  averageHumidity: SleepEnvironmentFeature
  averageTemperature: SleepEnvironmentFeature
`;

/**
 * Where a day has one skin temperature, several nights have an aggregate, whose deviation is a
 * list of points with one day each.
 */
const OF_SEVERAL_NIGHTS = `
  ${COMMON}
  ${fieldsOf(POINT_LISTS, '[SleepDataPoint]')}
  skinTemperatureAggregate: SkinTemperatureAggregateFeature
`;

/**
 * Accepts the form of a single day only, so a week such as 2026-W52 is refused before any night is
 * looked up.
 */
const CanonicalDay = v.pipe(v.string(), v.isoDate());
/**
 * Becomes milliseconds since 1970, so that different spellings of one instant are equal:
 * 2026-12-25T07:00:00+01:00 and 2026-12-25T06:00:00Z give the same number.
 */
const Instant = v.pipe(v.string(), v.isoTimestamp(), v.transform(Date.parse));
/**
 * Quality and recall are plain strings here because the GraphQL enums have already limited them
 * when the resolver runs. Both may be null or left out.
 */
const EditInput = v.object({
  canonicalDay: CanonicalDay,
  userAnnotatedStartTime: Instant,
  userAnnotatedEndTime: Instant,
  perceivedSleepQuality: v.nullish(v.string()),
  disturbanceRecall: v.nullish(v.string()),
});

/** Sleep summaries. A night belongs to the day on which it ended. Durations are milliseconds. */
export const sleepSummary: Slice = {
  types: /* GraphQL */ `
    extend type Query {
      sleepSummary(input: PeriodInput! @invented): SleepSummary
      "One answer for each day, in their order: how far the service has got with all it has stored."
      sleepProcessing(days: [String!]!): [SleepProcessing!]! @invented @unpromised
    }

    extend type Mutation {
      "The same times twice are one change."
      manualEditSleepSession(input: ManualEditSleepSessionInput!): SleepSessionEdit! @invented
      "Brings back what was recorded."
      manualRevertSleepSession(input: ManualRevertSleepSessionInput!): SleepSessionEdit! @invented
    }

    union SleepSummary = DailySleepSummary | WeeklySleepSummary | MonthlySleepSummary

    type DailySleepSummary {
      ${COMMON}
      lastModifiedTime: String @invented @unpromised
      "Recorded without stages: only asleep and awake."
      isSimplifiedSleep: Boolean! @invented @unpromised
      temperatureNeedsBaseline: Boolean! @invented @unpromised
      "In order. Null without a night."
      stageIntervals: [SleepStageInterval] @invented @unpromised
      skinTemperature: SkinTemperatureFeature
      sourceAttributes: SleepSourceAttributes
      editSessionType: EditSessionType
      editSleepAction: EditSleepAction
    }

    type WeeklySleepSummary {
      ${OF_SEVERAL_NIGHTS}
    }

    type MonthlySleepSummary {
      ${OF_SEVERAL_NIGHTS}
      bestScoreDataPoint: SleepDataPoint
    }

    type SleepSummaryFeatures {
      ${fieldsOf(SWITCHED, 'SleepSummaryFeature')}
    }
    type SleepSummaryFeature {
      enabled: Boolean!
    }

    "The time is the day, such as 2026-12-25."
    type SleepDataPoint {
      timeString: String!
      data: Quantity
    }

    scalar SleepStage
    type SleepStageInterval {
      stage: SleepStage!
      startTime: String!
      endTime: String!
    }

    union SleepEnvironmentFeature =
      | SleepEnvironmentReading
      | GenericGatedFeature
      | GenericOmittedFeature
      | SleepNovelty
    "For a feature of later on, which no application knows yet."
    type SleepNovelty {
      name: String
    }
    type SleepEnvironmentReading @invented @unpromised {
      quantity: Quantity
      datapoints: [SleepDataPoint]
      "Only a day's."
      graph: SleepEnvironmentGraph
    }
    type SleepEnvironmentGraph {
      occurrences: [SleepOccurrence]
    }
    type SleepOccurrence {
      startTime: String!
      endTime: String!
    }

    union SkinTemperatureFeature =
      | SkinTemperature
      | GenericGatedFeature
      | GenericOmittedFeature
      | SleepNovelty
    type SkinTemperature {
      deviationDuringSleep: Quantity
    }
    union SkinTemperatureAggregateFeature =
      | SkinTemperatureAggregate
      | GenericGatedFeature
      | GenericOmittedFeature
      | SleepNovelty
    type SkinTemperatureAggregate {
      deviationDuringSleep: [SleepDataPoint]
    }

    union SleepSourceAttributes = SleepSourceAttributesDevice
    type SleepSourceAttributesDevice {
      deviceTypeId: String
    }

    enum EditSessionType {
      EditedSleep
      OverwrittenByEditedSleep
    }
    union EditSleepAction = EditSleepActionAllowed | EditSleepActionDisallowed
    type EditSleepActionAllowed {
      enablePerceivedAccuracyFeedback: Boolean
    }
    type EditSleepActionDisallowed {
      reason: String
    }

    enum SleepProcessingStatus {
      Current
      Processing
    }
    enum SleepEditOutcome {
      Success
      InternalError
      InvalidInput
    }
    type SleepProcessing {
      day: String!
      status: SleepProcessingStatus!
      "Null for a night that nobody has edited."
      lastEditOutcome: SleepEditOutcome
    }

    enum SleepSessionQuality {
      Great
      Good
      Fair
      Poor
      Undefined
    }
    enum RecallFeedbackBucket {
      Accurate
      FalsePositives
      FalseNegatives
      FalsePositivesAndNegatives
    }
    input ManualEditSleepSessionInput {
      canonicalDay: String!
      userAnnotatedStartTime: String!
      userAnnotatedEndTime: String!
      perceivedSleepQuality: SleepSessionQuality
      disturbanceRecall: RecallFeedbackBucket
    }
    input ManualRevertSleepSessionInput {
      canonicalDay: String!
    }
    type SleepSessionEdit {
      canonicalDay: String!
    }
  `,
  resolvers: {
    sleepSummary: resolver(v.object({ input: PeriodInput }), ({ input }, { personId }) =>
      withSleepTrouble(input.timeString, sleepSummaryOf[input.period](personId, daysOf(input))),
    ),

    sleepProcessing: resolver(v.object({ days: v.array(CanonicalDay) }), ({ days }, { personId }) =>
      days.map((day) => processingOf(personId, day)),
    ),
    manualEditSleepSession: resolver(v.object({ input: EditInput }), ({ input }, { personId }) => {
      // The day picks the night by when it ended, so a start on the evening before still goes with
      // the later date. Null is turned into undefined, which leaves the editing code with one form
      // of a missing answer.
      editNight(personId, input.canonicalDay, {
        start: input.userAnnotatedStartTime,
        end: input.userAnnotatedEndTime,
        perceivedQuality: input.perceivedSleepQuality ?? undefined,
        disturbanceRecall: input.disturbanceRecall ?? undefined,
      });
      // Says only which day was meant. How the edit went is read from lastEditOutcome in
      // sleepProcessing.
      return { canonicalDay: input.canonicalDay };
    }),
    manualRevertSleepSession: resolver(
      v.object({ input: v.object({ canonicalDay: CanonicalDay }) }),
      ({ input }, { personId }) => {
        // The word takes the place of an edit's times, so a revert is recorded by the same
        // function as an edit of that day.
        editNight(personId, input.canonicalDay, 'Reverted');
        // Can be returned as it is, since the checked input holds just the canonicalDay that
        // SleepSessionEdit declares.
        return input;
      },
    ),
  },
};
