import { DataPipeline, registerDataPipelineSyncListener, type DataPipelineEvent } from '#native';

/** The maximum of traces to remember: the running sync, and those that an outage has delayed. */
const MOST_TRACES = 20;

const latest = new Map<string, DataPipelineEvent>();
const startTimes = new Map<string, number>();
let listening: Promise<unknown> | undefined;

function keep<Value>(map: Map<string, Value>, traceId: string, value: Value) {
  map.delete(traceId);
  map.set(traceId, value);
  const [oldest] = map.keys();
  if (map.size > MOST_TRACES && oldest !== undefined) map.delete(oldest);
}

export async function listenToPipeline(): Promise<void> {
  listening ??= registerDataPipelineSyncListener((event) => keep(latest, event.traceId, event));
  await listening;
}

/**
 * The latest event of each trace. Those from before this start are only included if the phone can
 * report them.
 */
export async function readLatestEvents(): Promise<DataPipelineEvent[]> {
  await listenToPipeline();
  return (await DataPipeline.getLatestEvents?.()) ?? [...latest.values()];
}

export const noteStart = (traceId: string, time: number) => keep(startTimes, traceId, time);

/** Adds the start of the sync to an event, if it's known. Not every phone reports it. */
export const withStartTime = (event: DataPipelineEvent): DataPipelineEvent => ({
  ...event,
  syncStartMillis: event.syncStartMillis ?? startTimes.get(event.traceId),
});
