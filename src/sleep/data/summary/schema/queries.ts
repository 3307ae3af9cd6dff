// One query for each kind of period. A part of an answer that can't be read counts as missing.

import * as v from 'valibot';

import { defineQuery, orNull, type DataOf } from '#platform/health-data';
import { readableItemsOf } from '#platform/utilities';

import type { TimeInterval } from './SleepSummarySchema';

// A night can have thousands of times, and luxon would take longer for them than the whole page.
const Time = v.pipe(
  v.string(),
  v.regex(/^\d{4}-\d\d-\d\d(T|$)/),
  v.check((text) => !Number.isNaN(Date.parse(text))),
);
/**
 * An amount that isn't a number becomes null, which costs the figure its value but not the answer.
 */
const Quantity = v.object({ amount: orNull(v.number()) });
/**
 * The time is required while the data may be null: a point without a valid time can't be placed,
 * but a night without a value is normal.
 */
const Point = v.object({ timeString: Time, data: orNull(Quantity) });
/**
 * Checks each item by itself, so one bad point is dropped and logged without taking the list with
 * it.
 */
const Points = orNull(readableItemsOf('points of nights', Point));
const span = { startTime: Time, endTime: Time };
/**
 * Equal times pass, so an interval of no length is kept. One that ends before it starts is
 * refused.
 */
const isForward = ({ startTime, endTime }: TimeInterval) =>
  Date.parse(startTime) <= Date.parse(endTime);
const Interval = v.pipe(
  v.object(span),
  v.check((one) => isForward(one)),
);
const StageInterval = v.pipe(
  v.object({ stage: v.string(), ...span }),
  v.check((one) => isForward(one)),
);

/**
 * These selections belong to the schemas Quantity, Point and span above. A field added to one side
 * has to be added to the other, or it is never asked for or never read.
 */
const QUANTITY = 'amount';
const POINT = 'timeString data { amount }';
const INTERVAL = 'startTime endTime';

/** Figures that the service may switch off for a person, or for a period. */
const SWITCHED_FIGURES = [
  'sleepScore',
  'deepSleepDuration',
  'lightSleepDuration',
  'remSleepDuration',
  'unknownSleepDuration',
  'sleepOnsetLatency',
  'lightSleepPercentage',
  'remSleepPercentage',
  'deepSleepPercentage',
] as const;

/**
 * Each name here becomes part of the query, of the schema and of the type ServiceFigure, so a new
 * figure needs no further entry in this module.
 */
const FIGURES = [
  ...SWITCHED_FIGURES,
  'inBedDuration',
  'sleepAwakenings',
  'sleepDuration',
  'sleepEfficiency',
  'wakeAfterSleepOnsetDuration',
] as const;

/** Readings that only the bedside device has. */
const ROOM_READINGS = [
  'averageAmbientLightLevel',
  'lightDisturbances',
  'averageHumidity',
  'averageTemperature',
] as const;

/**
 * Asked for by weeks and months, not by days.
 */
const POINT_LISTS = [
  'sleepScoreDataPoints',
  'sleepDurationDataPoints',
  'inBedDurationDataPoints',
  'remSleepPercentageDataPoints',
  'lightSleepPercentageDataPoints',
  'deepSleepPercentageDataPoints',
  'sleepOnsetLatencyDataPoints',
  'sleepEfficiencyDataPoints',
  'sleepAwakeningsDataPoints',
  'wakeAfterSleepOnsetDurationDataPoints',
] as const;

/**
 * The names double as keys of sleepSummaryFeatures, which is how a gate finds its switch.
 */
export type SwitchedFigure = (typeof SWITCHED_FIGURES)[number];
export type ServiceFigure = (typeof FIGURES)[number];
export type ServiceRoomReading = (typeof ROOM_READINGS)[number];
export type ServicePointList = (typeof POINT_LISTS)[number];
export type ServicePoint = v.InferOutput<typeof Point>;

/**
 * Writes the same selection for each field: ['sleepScore', 'sleepDuration'] with 'amount' gives
 * "sleepScore { amount }" and "sleepDuration { amount }" on two lines.
 */
const select = (fields: readonly string[], selection: string) =>
  fields.map((field) => `${field} { ${selection} }`).join('\n');

/**
 * A member of a union. For any other member, such as "GenericGatedFeature", "GenericOmittedFeature"
 * or an unknown one, only the type's name is read.
 */
function memberOf<Entries extends v.ObjectEntries>(entries: Entries) {
  // The entries passed in must accept a missing value. With a required one, a withheld member
  // would fail as a whole and become null, and would then be read as omitted instead of
  // unavailable.
  return orNull(v.object({ __typename: v.string(), ...entries }));
}

/**
 * The switches come with the figures in each period, since a figure without an amount could
 * otherwise mean either no data or switched off.
 */
const commonSelection = `
  ${select(FIGURES, QUANTITY)}
  sleepSummaryFeatures { ${select(SWITCHED_FIGURES, 'enabled')} }
`;

/**
 * The type's name stands outside the fragment, so it also arrives for a withheld or omitted
 * reading, where the fragment gives nothing.
 */
const selectReadings = (readings: readonly ServiceRoomReading[], more: string) =>
  select(
    readings,
    `__typename ... on SleepEnvironmentReading @ifKnown { quantity { ${QUANTITY} } ${more} }`,
  );

/**
 * Read for all three periods. A period that doesn't select one of these fields gets null for it,
 * as a day does for datapoints.
 */
const commonEntries = {
  ...v.entriesFromList(FIGURES, orNull(Quantity)),
  sleepSummaryFeatures: orNull(
    v.object(
      v.entriesFromList(SWITCHED_FIGURES, orNull(v.object({ enabled: orNull(v.boolean()) }))),
    ),
  ),
  ...v.entriesFromList(
    ROOM_READINGS,
    memberOf({
      quantity: orNull(Quantity),
      datapoints: Points,
      /** Only a day has a graph. */
      graph: orNull(
        v.object({ occurrences: orNull(readableItemsOf('disturbances of a night', Interval)) }),
      ),
    }),
  ),
};

/**
 * Goes together with severalNightsEntries: this asks for the fields, and that one reads them.
 */
const severalNightsSelection = `
  ${selectReadings(ROOM_READINGS, `datapoints { ${POINT} }`)}
  ${select(POINT_LISTS, POINT)}
  skinTemperatureAggregate { ... on SkinTemperatureAggregate { deviationDuringSleep { ${POINT} } } }
`;

/**
 * The lists aren't gated by type, so they are read as they are. Skin temperature is, and needs its
 * type's name kept.
 */
const severalNightsEntries = {
  ...v.entriesFromList(POINT_LISTS, Points),
  skinTemperatureAggregate: memberOf({ deviationDuringSleep: Points }),
};

/** A summary whose type doesn't match the period counts as missing. */
function defineSummaryQuery<const TypeName extends string, Entries extends v.ObjectEntries>(
  period: 'Day' | 'Week' | 'Month',
  typeName: TypeName,
  selection: string,
  entries: Entries,
) {
  // The period sets both the query's name and the argument of its input: 'Day' gives
  // SleepSummaryDayQuery and period: Day.
  return defineQuery({
    document: /* GraphQL */ `
      query SleepSummary${period}Query($timeString: String!) {
        sleepSummary(input: { timeString: $timeString, period: ${period} }) {
          ... on ${typeName} { ${commonSelection} ${selection} }
        }
      }
    `,
    variables: v.object({ timeString: v.string() }),
    answer: v.object({
      sleepSummary: orNull(
        v.object({ __typename: v.literal(typeName), ...commonEntries, ...entries }),
      ),
    }),
  });
}

/**
 * Light disturbances are selected apart from the other readings, as they alone bring a graph of
 * intervals. The entries below mirror the selection field by field.
 */
export const SleepSummaryDayQuery = defineSummaryQuery(
  'Day',
  'DailySleepSummary',
  `${selectReadings(['averageAmbientLightLevel', 'averageHumidity', 'averageTemperature'], '')}
   ${selectReadings(['lightDisturbances'], `graph { occurrences { ${INTERVAL} } }`)}
   lastModifiedTime @ifKnown
   isSimplifiedSleep @ifKnown
   temperatureNeedsBaseline @ifKnown
   stageIntervals @ifKnown { stage ${INTERVAL} }
   skinTemperature { ... on SkinTemperature { deviationDuringSleep { ${QUANTITY} } } }
   sourceAttributes { ... on SleepSourceAttributesDevice { deviceTypeId } }
   editSessionType
   editSleepAction { ... on EditSleepActionAllowed { enablePerceivedAccuracyFeedback } }`,
  {
    lastModifiedTime: orNull(v.string()),
    isSimplifiedSleep: orNull(v.boolean()),
    temperatureNeedsBaseline: orNull(v.boolean()),
    stageIntervals: orNull(readableItemsOf('stages of a night', StageInterval)),
    skinTemperature: memberOf({ deviationDuringSleep: orNull(Quantity) }),
    sourceAttributes: memberOf({ deviceTypeId: orNull(v.string()) }),
    editSessionType: orNull(v.string()),
    editSleepAction: memberOf({ enablePerceivedAccuracyFeedback: orNull(v.boolean()) }),
  },
);

export const SleepSummaryWeekQuery = defineSummaryQuery(
  'Week',
  'WeeklySleepSummary',
  severalNightsSelection,
  severalNightsEntries,
);

/**
 * Differs from the week in its type and in the best night, which is a single point and not a list.
 */
export const SleepSummaryMonthQuery = defineSummaryQuery(
  'Month',
  'MonthlySleepSummary',
  `${severalNightsSelection} bestScoreDataPoint { ${POINT} }`,
  { ...severalNightsEntries, bestScoreDataPoint: orNull(Point) },
);

/**
 * Derived from the queries, so a change to the entries reaches the parsers through the type
 * checker.
 */
export type DayAnswer = DataOf<typeof SleepSummaryDayQuery>;
export type WeekAnswer = DataOf<typeof SleepSummaryWeekQuery>;
export type MonthAnswer = DataOf<typeof SleepSummaryMonthQuery>;

export type DailySummary = NonNullable<DayAnswer['sleepSummary']>;
/**
 * Either a week or a month, so code that takes it can read just what both have. The best night of
 * a month isn't among that.
 */
export type SummaryOfNights = NonNullable<(WeekAnswer | MonthAnswer)['sleepSummary']>;
export type AnySummary = DailySummary | SummaryOfNights;
