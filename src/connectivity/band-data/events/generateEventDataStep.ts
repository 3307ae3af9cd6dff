import { MINUTES_IN_HOUR } from '#platform/utilities';

import { defineStep } from '../MutationWorkflowContext';
import { dataPointOf, isThesselEventContainer, type BandEventData } from './BandEventData';
import { startOf, type DecodedBatch } from './decodeStep';

function splitIntoEvents({ message, metadata }: DecodedBatch): BandEventData[] {
  const start = startOf(message);
  const timezoneOffset = metadata.utcOffsetMinutes / MINUTES_IN_HOUR;
  const after = (milliseconds?: number | null) => ({
    timestamp: start + (milliseconds ?? 0),
    timezoneOffset,
  });

  return [
    ...message.events.map((event) => ({
      metadata: after(event.relativeMilliseconds),
      eventContainer: { event },
    })),
    ...message.thesselSamples.map((sample) => ({
      metadata: after(sample.relativeMilliseconds),
      eventContainer: { thesselFactor: sample.thesselFactor ?? 0 },
    })),
  ];
}

/** JSON has no NaN and no infinity, and the service would refuse the whole call. */
function hasFiniteFigures(data: BandEventData): boolean {
  const { eventContainer } = data;
  if (isThesselEventContainer(eventContainer)) return Number.isFinite(eventContainer.thesselFactor);

  const { caloriesV1, movementSummaryV1 } = dataPointOf(data);
  const floats = caloriesV1 ?? movementSummaryV1;
  return !floats || Object.values(floats).every(Number.isFinite);
}

export const generateEventDataStep = defineStep(
  'generateEventDataStep',
  (batches: DecodedBatch[], { deletedUntil }) => {
    const events = batches
      .flatMap(splitIntoEvents)
      .filter(({ metadata }) => metadata.timestamp > deletedUntil);
    const output = events.filter(hasFiniteFigures);
    const UnusableEvents = events.length - output.length;
    return { output, stepMetrics: { Events: output.length, UnusableEvents } };
  },
);
