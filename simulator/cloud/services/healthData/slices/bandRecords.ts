/*
 * Takes in what a band writes and puts it into the record store as the caller's. All seven
 * mutations go through `write`: the input is parsed, a small function turns it into flat records,
 * the call's source is added to each, and `putRecords` stores them together. The sync event goes
 * one step further and has the nights computed from what is stored by then. GraphQL has checked
 * fields and enums before, so the schemas here add the form of times and the length of lists.
 */
import * as v from 'valibot';

import { putRecords, type NewRecord } from '../recordStore';
import { computeRecordedNights } from '../sleep/nights';
import { resolver, type Slice } from '../Slice';
import { bandRecordTypes } from './bandRecordTypes';

/**
 * Counts the points of one quantity record. With 20 such records, a call can bring 20 × 1000 =
 * 20,000 points.
 */
const MAX_POINTS = 1000;
const MAX_QUANTITY_RECORDS = 20;
const MAX_RECORDS = 100;

/**
 * The GraphQL schema has times as plain strings, so a word such as "noon" gets past it and is
 * refused here.
 */
const Instant = v.pipe(v.string(), v.isoTimestamp());
/**
 * `v.object` drops keys it doesn't list, so a stored source has no `deviceMetadata`.
 */
const Source = v.object({ type: v.string(), identifier: v.string() });
const TimeSeries = v.object({ startTime: Instant, endTime: Instant, localTimeOffset: v.number() });

/**
 * The limit itself is still accepted: 100 items pass, 101 fail, and with them the whole call. An
 * empty list passes.
 */
const listOf = <Item extends v.GenericSchema>(item: Item, most = MAX_RECORDS) =>
  v.pipe(v.array(item), v.maxLength(most));

/** A write's resolver. `toRecords` gives them without their source, which is that of the call. */
function write<Input extends { dataSource: NewRecord['dataSource'] }>(
  input: v.GenericSchema<unknown, Input>,
  toRecords: (input: Input) => Pick<NewRecord, '__typename' | 'type' | 'startTime' | 'endTime'>[],
) {
  return resolver(v.object({ input }), ({ input: given }, { personId }) => {
    // The source is spread in last and so wins over one that a record might bring.
    const records = toRecords(given).map((one) => ({ ...one, dataSource: given.dataSource }));
    const output = putRecords(personId, records);
    // One answer serves both result types, `WrittenDataPoints` with its id and `WrittenRecords`
    // with its output. Without any record the id is undefined, which GraphQL answers as null.
    return { id: output[0]?.id, output };
  });
}

/**
 * Type, unit and offset hold for all the points. Each point becomes a record of its own with a
 * copy of them, and ends when it starts.
 */
const QuantityRecord = v.object({
  type: v.string(),
  unit: v.string(),
  localTimeOffset: v.number(),
  quantityDataPoints: listOf(v.object({ amount: v.number(), startTime: Instant }), MAX_POINTS),
});

/**
 * The inner object is loose because its fields are stored as they come. A strict one without
 * entries would empty it.
 */
const SleepBiometric = v.object({
  timeSeries: TimeSeries,
  sleepBiometricEventRecord: v.looseObject({}),
});

/**
 * Strict on purpose of the spread that follows: all that is left beside `timeSeries` gets stored,
 * and a loose object would let `recordData` through as well.
 */
const SleepEvent = v.object({
  timeSeries: TimeSeries,
  newState: v.string(),
  previousState: v.string(),
});

/**
 * Loose, so that the level or the activity survives parsing. The two writes name that field
 * differently.
 */
const Duration = v.looseObject({
  timeSeriesData: TimeSeries,
  quantityRecordData: v.looseObject({}),
});

/**
 * `kind` is what remains of a record: `activityIntensityLevel` in one write,
 * `activityClassificationType` in the other. The type passed in tells the two apart in the store.
 */
const writeDurations = (type: string) =>
  write(v.object({ dataSource: Source, records: listOf(Duration) }), ({ records }) =>
    records.map(({ timeSeriesData, quantityRecordData, ...kind }) => ({
      __typename: 'ConcreteQuantityRecord',
      type,
      ...timeSeriesData,
      ...quantityRecordData,
      ...kind,
    })),
  );

const writeSyncEvent = write(
  v.object({
    dataSource: Source,
    timeSeries: TimeSeries,
    metadata: v.looseObject({}),
    triggerSleepComputeOverride: v.boolean(),
  }),
  ({ timeSeries, metadata, triggerSleepComputeOverride }) => [
    {
      __typename: 'DeviceSyncEvent',
      type: 'DeviceSyncEvent',
      ...timeSeries,
      ...metadata,
      triggerSleepComputeOverride,
    },
  ],
);

/** The band's seven writes. A record is stored flat: its times and its own fields side by side. */
export const bandRecords: Slice = {
  types: bandRecordTypes,
  resolvers: {
    putQuantityDataPoints: write(
      v.object({
        dataSource: Source,
        recordQuantityDataPoints: listOf(QuantityRecord, MAX_QUANTITY_RECORDS),
      }),
      (input) =>
        input.recordQuantityDataPoints.flatMap(({ quantityDataPoints, ...shared }) =>
          quantityDataPoints.map((point) => ({
            __typename: 'ConcreteQuantityRecord',
            ...shared,
            ...point,
            endTime: point.startTime,
          })),
        ),
    ),

    batchPutSleepMovementSummary: write(
      v.object({
        dataSource: Source,
        sleepMovementSummaries: listOf(v.looseObject({ timeSeries: TimeSeries })),
      }),
      (input) =>
        input.sleepMovementSummaries.map(({ timeSeries, ...figures }) => ({
          __typename: 'SleepMovementSummary',
          type: 'SleepMovementSummary',
          ...timeSeries,
          ...figures,
        })),
    ),

    // Sleep events come as "SleepEvent". Stored under that type, they would replace a transition of
    // the same instant.
    batchPutSleepBiometricEvents: write(
      v.object({ dataSource: Source, sleepBiometricEventRecords: listOf(SleepBiometric) }),
      (input) =>
        input.sleepBiometricEventRecords.map(({ timeSeries, sleepBiometricEventRecord }) => ({
          __typename: 'SleepBiometricEvent',
          type: 'SleepBiometricEvent',
          ...timeSeries,
          ...sleepBiometricEventRecord,
        })),
    ),

    batchPutSleepEvents: write(
      v.object({ dataSource: Source, sleepEventRecords: listOf(SleepEvent) }),
      (input) =>
        input.sleepEventRecords.map(({ timeSeries, ...states }) => ({
          __typename: 'SleepEvent',
          type: 'SleepEvent',
          ...timeSeries,
          ...states,
        })),
    ),

    batchPutActivityIntensityRecords: writeDurations('ActivityIntensityDuration'),
    batchPutActivityClassificationRecords: writeDurations('ActivityClassificationDuration'),

    // Stores first and computes second, so that the sync event is also there for the computation.
    // The caller gets the stored event, not the nights.
    putDeviceSyncEvent(args, caller) {
      const written = writeSyncEvent(args, caller);
      // This write comes last, so all records of the sync are there.
      computeRecordedNights(caller.personId);
      return written;
    },
  },
};
