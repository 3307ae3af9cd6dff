import { fromUint8Array } from 'js-base64';
import { expect, test } from 'vitest';

import type { FitnessDataBatch } from '#native';
import { FitnessData, type IBandEvent, type IBiometricDataPoint } from '#native/band-messages';
import { range } from '#platform/utilities';
import { processorTimeOf, untilFastEnough } from '#simulator/testing';

import { createHiLo } from '../hiLo';
import type { MutationWorkflowContext } from '../MutationWorkflowContext';
import { BATCH_MAXIMA } from '../uploader/generateCalls';
import { mutationGenerationWorkflow } from './mutationGenerationWorkflow';
import { MUTATION_NAMES, type MutationName } from './mutations';

const TEN = '2025-06-13T10:00:00.000Z';
const START = Date.parse(TEN);

const CONTEXT: MutationWorkflowContext = {
  deviceIdentifier: 'ORV1',
  accessoryFirmwareVersion: '120',
  mobilePlatform: 'android',
  mobilePlatformVersion: '14',
  appVersion: '1.2.3',
  lastUserInteractionTime: null,
  workflowInvocationTime: START + 3_600_000,
  lastKnownRivuzeSequenceNumber: 7,
  deletedUntil: 0,
  ...BATCH_MAXIMA,
};

const point = (biometricDataPoint: IBiometricDataPoint): IBandEvent => ({ biometricDataPoint });
const transition = (newState: number): IBandEvent => ({
  sleepDomainTransitionEventV1: { newState, previousState: 2 },
});
const intensity = (activityIntensity: number) =>
  point({ activityIntensityDurationV1: { activityIntensityDurationMs: 300, activityIntensity } });
const activity = (kind: number) =>
  point({ activityDurationV1: { activityDurationMs: 400, activity: kind } });

const HEART_RATE = point({ heartRateV1: { beatsPerMinute: 61 } });
const RR_INTERVAL = point({ rrIntervalV1: { rrIntervalMilliseconds: 980 } });
const SLEEP_STATE = point({ sleepStateV1: { intendToSleep: true, percentageAsleep: 80 } });
const MOVEMENT = point({
  movementSummaryV1: {
    movementSummaryMean: 1,
    movementSummaryStandardDeviation: 2,
    movementSummaryAggregate: 3,
    movementSummaryTotal: 4,
    movementWindowSizeInSeconds: 30,
  },
});
const EVERY_KIND = [
  activity(4),
  intensity(3),
  transition(4),
  SLEEP_STATE,
  MOVEMENT,
  point({ stepCountV1: { absoluteStepCount: 0 } }),
  point({ cadenceV1: { stepsPerMinute: 110 } }),
  point({ caloriesV1: { epochCaloriesBurnedPast_30Seconds: 1.5 } }),
  HEART_RATE,
  RR_INTERVAL,
];

const many = (count: number, event: IBandEvent) =>
  range(0, count).map((index) => ({ ...event, relativeMilliseconds: index }));

function batch(
  events: IBandEvent[],
  { utcOffsetMinutes = 330, start = START, thesselFactor = 0 } = {},
): FitnessDataBatch {
  const { hi, lo } = createHiLo(start);
  const bytes = FitnessData.encode({
    startMillisecondsHi: hi,
    startMillisecondsLo: lo,
    events,
    thesselSamples: thesselFactor ? [{ thesselFactor }] : [],
  }).finish();
  return { fitnessData: fromUint8Array(bytes), metadata: { sequenceNumber: 1, utcOffsetMinutes } };
}

function run(fitnessData: FitnessDataBatch[], context: Partial<MutationWorkflowContext> = {}) {
  const result = mutationGenerationWorkflow.execute({ ...CONTEXT, ...context }, { fitnessData });
  if (result.type === 'failure') throw result.error;
  return {
    ...result.metrics,
    names: result.output.map(({ mutationName }) => mutationName),
    inputsOf: (name: MutationName) =>
      result.output.flatMap((call) => (call.mutationName === name ? [call.variables.input] : [])),
  };
}

test('events of every kind become the seven calls, and the sync event comes last', () => {
  const { names, inputsOf, totalMetrics } = run([batch(EVERY_KIND, { thesselFactor: 0.25 })]);

  const source = { identifier: 'ORV1', type: 'Rossel' };
  const dataSource = {
    ...source,
    deviceMetadata: { firmwareVersion: '120' },
    softwareMetadata: { platform: 'android', platformVersion: '14', version: '1.2.3' },
  };
  const timeSeries = { startTime: TEN, endTime: TEN, localTimeOffset: 5.5 };
  const recordData = { type: 'SleepEvent' };
  const quantity = (type: string, unit: string, amount: number) => ({
    type,
    unit,
    quantityDataPoints: [{ amount, startTime: TEN }],
    localTimeOffset: 5.5,
  });
  const duration = (amount: number) => ({
    timeSeriesData: timeSeries,
    quantityRecordData: { amount, unit: 'Duration_Milliseconds' },
  });

  expect(names).toEqual(MUTATION_NAMES);
  expect(names.flatMap(inputsOf)).toStrictEqual(
    [
      {
        recordQuantityDataPoints: [
          quantity('Steps', 'Count', 0),
          quantity('Calories', 'Count', 1.5),
          quantity('HeartRate', 'BeatsPerMinute', 61),
          quantity('SleepRRInterval', 'Duration_Milliseconds', 980),
          quantity('SleepThesselFactor', 'Opaque', 0.25),
        ],
      },
      {
        sleepMovementSummaries: [
          {
            timeSeries,
            mean: 1,
            standardDeviation: 2,
            aggregate: 3,
            total: 4,
            windowSizeSeconds: 30,
          },
        ],
      },
      {
        sleepBiometricEventRecords: [
          {
            dataSource,
            timeSeries,
            recordData,
            sleepBiometricEventRecord: {
              intendToSleep: true,
              sleepPercent: 80,
              shouldBeProcessedForSleep: false,
              intendToSleepLastChange: TEN,
            },
          },
        ],
      },
      {
        sleepEventRecords: [
          {
            dataSource: source,
            timeSeries,
            recordData,
            newState: 'Asleep',
            previousState: 'Intent',
          },
        ],
      },
      { records: [{ ...duration(300), activityIntensityLevel: 'Medium' }] },
      { records: [{ ...duration(400), activityClassificationType: 'Bicycling' }] },
      {
        metadata: {
          workflowInvocationTime: '2025-06-13T11:00:00.000Z',
          totalSyncSize: 11,
          sequenceNumber: 7,
        },
        timeSeries,
        recordData: { type: 'DeviceSyncEvent' },
        triggerSleepComputeOverride: false,
      },
    ].map((fields) => ({ dataSource, ...fields })),
  );
  expect(totalMetrics).toMatchObject({
    'inputGenerationStep.WorkflowSuccess': 7,
    'inputGenerationStep.groupByRecordTypeStep.HeartRate': 1,
    'mutationGenerationResultStep.PutQuantityDataPoints': 1,
  });
});

test('no batches make no call', () => {
  expect(run([])).toMatchObject({ names: [], totalMetrics: { 'decodeStep.InputBatches': 0 } });
});

test('data points are cut into records, those by time zone, and the records into calls', () => {
  const { inputsOf } = run(
    [batch(many(130, HEART_RATE)), batch(many(120, HEART_RATE), { utcOffsetMinutes: -210 })],
    { maxQuantityDataPointInputs: 100, maxRecordQuantityDataPointsInput: 3 },
  );

  const record = (length: number, localTimeOffset: number) => ({
    localTimeOffset,
    quantityDataPoints: expect.objectContaining({ length }),
  });
  expect(inputsOf('PutQuantityDataPoints')).toMatchObject([
    { recordQuantityDataPoints: [record(100, 5.5), record(30, 5.5), record(70, -3.5)] },
    { recordQuantityDataPoints: [record(50, -3.5)] },
  ]);
});

test.each([
  ['BatchPutSleepBiometricEvent', SLEEP_STATE, [100, 60]],
  ['BatchPutSleepMovementSummary', MOVEMENT, [100, 50, 10]],
  ['BatchPutSleepEvents', transition(1), [100, 50, 10]],
  ['PutActivityIntensityRecords', intensity(1), [100, 50, 10]],
  ['PutActivityClassificationRecords', activity(1), [100, 50, 10]],
] as const)('%s packs the records of two time zones', (name, event, sizes) => {
  const { inputsOf } = run([
    batch(many(150, event)),
    batch(many(10, event), { utcOffsetMinutes: 0 }),
  ]);

  expect(inputsOf(name).map((input) => Object.values(input).find(Array.isArray)?.length)).toEqual(
    sizes,
  );
  expect(inputsOf('PutDeviceSyncEvent')).toMatchObject([
    { metadata: { totalSyncSize: 150 }, timeSeries: { endTime: '2025-06-13T10:00:00.149Z' } },
    { metadata: { totalSyncSize: 10 }, timeSeries: { localTimeOffset: 0 } },
  ]);
});

test.each([
  [-60_001, false],
  [-60_000, true],
  [135_000, false],
  [330_000, true],
])('an interaction %d ms after the first of two events asks for sleep: %s', (after, isAsked) => {
  const events = [{ ...HEART_RATE, relativeMilliseconds: 270_000 }, HEART_RATE];
  const { inputsOf, totalMetrics } = run([batch(events)], {
    lastUserInteractionTime: START + after,
  });

  expect(inputsOf('PutDeviceSyncEvent')).toMatchObject([
    {
      triggerSleepComputeOverride: isAsked,
      metadata: { lastUserInteractionTime: new Date(START + after).toISOString() },
      timeSeries: { startTime: TEN, endTime: '2025-06-13T10:04:30.000Z' },
    },
  ]);
  expect(totalMetrics['inputGenerationStep.createSyncEventInputStep.computeSleep']).toBe(+isAsked);
});

test.each([
  ['BatchPutSleepEvents', transition(6), 'SleepEventState from SleepDomainStateV1: 6'],
  ['PutActivityIntensityRecords', intensity(9), 'Unknown activity intensity level: 9'],
  ['PutActivityClassificationRecords', activity(9), 'Unknown activity classification type: 9'],
] as const)(
  'a kind that only a newer band knows costs %s that event alone',
  (name, event, message) => {
    const known = run([batch(EVERY_KIND)]);
    const { names, inputsOf, totalMessages } = run([batch([event, ...EVERY_KIND, event])]);

    expect(names).toEqual(MUTATION_NAMES);
    expect(inputsOf(name)).toEqual(known.inputsOf(name));
    expect(totalMessages).toEqual([expect.stringContaining(message)]);
  },
);

const sound = batch([HEART_RATE]);

test.each([
  ['with foreign characters', `!${sound.fitnessData}`],
  ['cut short', sound.fitnessData.slice(0, -4)],
  ['without a time', batch([HEART_RATE], { start: 0 }).fitnessData],
  ['with a time that has no date', batch([HEART_RATE], { start: 2 ** 53 }).fitnessData],
])('a batch %s is skipped, and told of by its length alone', (_, fitnessData) => {
  const { inputsOf, totalMessages, totalMetrics } = run([sound, { ...sound, fitnessData }, sound]);

  expect(inputsOf('PutDeviceSyncEvent')).toMatchObject([{ metadata: { totalSyncSize: 2 } }]);
  expect(totalMessages).toEqual([
    `decodeStep: Failed to decode a batch of ${fitnessData.length} characters`,
  ]);
  expect(totalMetrics).toMatchObject({ 'decodeStep.DecodeFailures': 1 });
});

test('a figure that is no number costs its own event, not the call', () => {
  const broken = [
    point({ caloriesV1: { epochCaloriesBurnedPast_30Seconds: NaN } }),
    point({ movementSummaryV1: { movementSummaryTotal: Infinity } }),
  ];
  const { names, totalMetrics } = run([
    batch([...broken, HEART_RATE], { thesselFactor: Infinity }),
  ]);

  expect(names).toEqual(['PutQuantityDataPoints', 'PutDeviceSyncEvent']);
  expect(totalMetrics).toMatchObject({ 'generateEventDataStep.UnusableEvents': 3 });
});

test('a day of records becomes calls in well under a second', async () => {
  const night = [...many(20, SLEEP_STATE), ...many(20, MOVEMENT), transition(4)];
  const events = [...many(30, HEART_RATE), ...many(625, RR_INTERVAL), ...night].map(
    (event, index) => ({ ...event, relativeMilliseconds: index * 2500 }),
  );
  const day = range(0, 48).map((index) => batch(events, { start: START + index * 1_800_000 }));

  await untilFastEnough(() => expect(processorTimeOf(() => run(day))).toBeLessThan(400));
});

test('200,000 events in one group fit the stack', () => {
  const { inputsOf } = run([batch(many(200_000, RR_INTERVAL))]);

  expect(inputsOf('PutQuantityDataPoints')).toHaveLength(10);
  expect(inputsOf('PutDeviceSyncEvent')).toMatchObject([{ metadata: { totalSyncSize: 200_000 } }]);
});
