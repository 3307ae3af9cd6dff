// Parts of the records for all seven mutations, and functions that group them.

import { DataSourceType } from '#platform/health-data';
import { createCustomError, filterMap } from '#platform/utilities';

import type { BandEventData, EventMetadata } from '../events/BandEventData';
import {
  definePlainStep,
  defineStep,
  type MutationWorkflowContext,
} from '../MutationWorkflowContext';
import { chunk, groupBy } from '../workflow/lists';
import { toIsoTime } from './toIsoTime';

/** The variables of one call. */
export type MutationVariables = { input: Record<string, unknown> };

/** The source of a record. The service uses the first band's type for both bands. */
export function shortDataSourceOf({ deviceIdentifier }: MutationWorkflowContext) {
  return { identifier: deviceIdentifier, type: DataSourceType.Rossel };
}

export function dataSourceOf(context: MutationWorkflowContext) {
  return {
    ...shortDataSourceOf(context),
    deviceMetadata: { firmwareVersion: context.accessoryFirmwareVersion },
    softwareMetadata: {
      platform: context.mobilePlatform,
      platformVersion: context.mobilePlatformVersion,
      version: context.appVersion,
    },
  };
}

/** The times of a single event, whose start and end are the same. */
export function timeSeriesOf({ timestamp, timezoneOffset }: EventMetadata) {
  const time = toIsoTime(timestamp);
  return { startTime: time, endTime: time, localTimeOffset: timezoneOffset };
}

/** Thrown when a band that is newer than this version reports a value without a name here. */
export const UnknownKindError = createCustomError('UnknownKindError');

/**
 * Defines a step that turns events into records. Events of an unknown kind are logged and left out.
 */
export function defineRecordStep<Item>(
  name: string,
  toRecord: (data: BandEventData, context: MutationWorkflowContext) => Item,
) {
  return defineStep(name, (events: BandEventData[], context) => {
    const unknown: string[] = [];
    const output = filterMap(events, (data) => {
      try {
        return toRecord(data, context);
      } catch (error) {
        if (!(error instanceof UnknownKindError)) throw error;
        unknown.push(error.message);
        return undefined;
      }
    });
    const stepMetrics = { UnknownKinds: unknown.length };
    return { output, stepMetrics, stepMessages: [...new Set(unknown)] };
  });
}

export const groupByTimezone = (events: BandEventData[]) =>
  groupBy(events, ({ metadata }) => metadata.timezoneOffset);

/** Splits items into groups of the given size, each from one time zone. */
export function batchByTimezone<Item>(
  records: Item[],
  timeSeries: (record: Item) => { localTimeOffset: number },
  size: number,
): Item[][] {
  const zones = groupBy(records, (record) => timeSeries(record).localTimeOffset);
  return [...zones.values()].flatMap((group) => chunk(group, size));
}

/**
 * Defines the last step of most workflows: each group of records becomes a call, in the given
 * field.
 */
export function defineVariablesStep(name: string, field: string) {
  return definePlainStep(name, (runs: object[][], context): MutationVariables[] =>
    runs.map((run) => ({ input: { dataSource: dataSourceOf(context), [field]: run } })),
  );
}
