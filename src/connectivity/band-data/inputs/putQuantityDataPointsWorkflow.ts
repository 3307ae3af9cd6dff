import { RecordType, Unit } from '#platform/health-data';

import { dataPointOf, isThesselEventContainer, type BandEventData } from '../events/BandEventData';
import { definePlainStep, defineStep } from '../MutationWorkflowContext';
import { createWorkflow } from '../workflow/createWorkflow';
import { chunk, groupBy } from '../workflow/lists';
import { defineVariablesStep } from './recordParts';
import { toIsoTime } from './toIsoTime';

interface Quantity {
  type: RecordType;
  unit: Unit;
  /** The event's amount of this quantity. Undefined for other events. */
  amountOf(data: BandEventData): number | null | undefined;
}

/** The quantities that events can carry. If an event carries several, only the first counts. */
const QUANTITIES: Quantity[] = [
  {
    type: RecordType.SleepThesselFactor,
    unit: Unit.Opaque,
    amountOf: ({ eventContainer }) =>
      isThesselEventContainer(eventContainer) ? eventContainer.thesselFactor : undefined,
  },
  {
    type: RecordType.Steps,
    unit: Unit.Count,
    amountOf: (data) => dataPointOf(data).stepCountV1?.absoluteStepCount,
  },
  {
    type: RecordType.Calories,
    unit: Unit.Count,
    amountOf: (data) => dataPointOf(data).caloriesV1?.epochCaloriesBurnedPast_30Seconds,
  },
  {
    type: RecordType.HeartRate,
    unit: Unit.BeatsPerMinute,
    amountOf: (data) => dataPointOf(data).heartRateV1?.beatsPerMinute,
  },
  {
    type: RecordType.SleepRRInterval,
    unit: Unit.Duration_Milliseconds,
    amountOf: (data) => dataPointOf(data).rrIntervalV1?.rrIntervalMilliseconds,
  },
];

export const quantityOf = (data: BandEventData) =>
  QUANTITIES.find((quantity) => quantity.amountOf(data) != null);

interface Group<Member> {
  quantity: Quantity;
  members: Member[];
}

interface DataPoint {
  amount: number;
  startTime: string;
  timezoneOffset: number;
}

const sizesOf = (groups: Group<unknown>[]) =>
  Object.fromEntries(groups.map(({ quantity, members }) => [quantity.type, members.length]));

const groupByRecordTypeStep = defineStep('groupByRecordTypeStep', (events: BandEventData[]) => {
  const groups = groupBy(events, quantityOf);
  const output = [...groups].flatMap(([quantity, members]) =>
    quantity ? [{ quantity, members }] : [],
  );
  const Unknown = groups.get(undefined)?.length ?? 0;
  return { output, stepMetrics: { Unknown, ...sizesOf(output) } };
});

const createQuantityDataPointInputStep = defineStep(
  'createQuantityDataPointInputStep',
  (groups: Group<BandEventData>[]) => {
    const output = groups.map(({ quantity, members }) => ({
      quantity,
      members: members.map((data) => ({
        amount: quantity.amountOf(data) ?? 0,
        startTime: toIsoTime(data.metadata.timestamp),
        timezoneOffset: data.metadata.timezoneOffset,
      })),
    }));
    return { output, stepMetrics: sizesOf(output) };
  },
);

const batchQuantityInputsStep = definePlainStep(
  'batchStepQuantityInputsStep',
  (groups: Group<DataPoint>[], { maxQuantityDataPointInputs }) =>
    groups.flatMap(({ quantity, members }) =>
      chunk(members, maxQuantityDataPointInputs).map((run) => ({ quantity, members: run })),
    ),
);

const createRecordQuantityDataPointsInputStep = definePlainStep(
  'createRecordQuantityDataPointsInputStep',
  (runs: Group<DataPoint>[]): object[] =>
    runs.flatMap(({ quantity: { type, unit }, members }) =>
      [...groupBy(members, (point) => point.timezoneOffset)].map(([localTimeOffset, points]) => ({
        type,
        unit,
        quantityDataPoints: points.map(({ amount, startTime }) => ({ amount, startTime })),
        localTimeOffset,
      })),
    ),
);

const batchRecordQuantityInputsStep = definePlainStep(
  'batchRecordQuantityInputsStep',
  (records: object[], context) => chunk(records, context.maxRecordQuantityDataPointsInput),
);

export const putQuantityDataPointsWorkflow = createWorkflow([
  groupByRecordTypeStep,
  createQuantityDataPointInputStep,
  batchQuantityInputsStep,
  createRecordQuantityDataPointsInputStep,
  batchRecordQuantityInputsStep,
  defineVariablesStep('createPutQuantityDataPointsVariablesStep', 'recordQuantityDataPoints'),
]);
