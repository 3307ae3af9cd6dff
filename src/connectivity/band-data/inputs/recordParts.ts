// What the records of all seven mutations are made of, and how they are packed.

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

/** The service knows both bands by the first one's type. */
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

/** Of a single event: it ends when it starts. */
export function timeSeriesOf({ timestamp, timezoneOffset }: EventMetadata) {
  const time = toIsoTime(timestamp);
  return { startTime: time, endTime: time, localTimeOffset: timezoneOffset };
}

/** The band is newer than this version, and has told of something that has no name here. */
export const UnknownKindError = createCustomError('UnknownKindError');

/** Makes a record of each event that has one. An unknown kind costs its own event, and is logged. */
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

/** Runs of at most that size, each of one time zone. */
export function batchByTimezone<Item>(
  records: Item[],
  timeSeries: (record: Item) => { localTimeOffset: number },
  size: number,
): Item[][] {
  const zones = groupBy(records, (record) => timeSeries(record).localTimeOffset);
  return [...zones.values()].flatMap((group) => chunk(group, size));
}

/** The last step of most workflows: each run of records becomes a call, under that field. */
export function defineVariablesStep(name: string, field: string) {
  return definePlainStep(name, (runs: object[][], context): MutationVariables[] =>
    runs.map((run) => ({ input: { dataSource: dataSourceOf(context), [field]: run } })),
  );
}
