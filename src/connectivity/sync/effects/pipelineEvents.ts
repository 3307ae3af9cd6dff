import { DataPipeline, registerDataPipelineSyncListener, type DataPipelineEvent } from '#native';

/** The sync that runs, and those that an outage has held up. */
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

/** The latest event of each trace: of those before this start only if the phone can tell them. */
export async function readLatestEvents(): Promise<DataPipelineEvent[]> {
  await listenToPipeline();
  return (await DataPipeline.getLatestEvents?.()) ?? [...latest.values()];
}

export const noteStart = (traceId: string, time: number) => keep(startTimes, traceId, time);

/** With the time of its sync, if that is known. Not every phone says so itself. */
export const withStartTime = (event: DataPipelineEvent): DataPipelineEvent => ({
  ...event,
  syncStartMillis: event.syncStartMillis ?? startTimes.get(event.traceId),
});
