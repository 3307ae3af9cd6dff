import { DataPipeline } from '#native';
import { sleep } from '#platform/utilities';

const POLLING_PERIOD_MS = 100;

async function isStored(traceId: string): Promise<boolean> {
  const event = (await DataPipeline.getLatestEvents()).find((one) => one.traceId === traceId);
  if (!event) return false;
  return event.currentStage === 'DownChannel' || event.overallStatus !== 'InProgress';
}

/** Until then the uploader needs the current person. What it hasn't sent waits for them. */
export async function awaitUpload(traceId: string, isAwaited: () => boolean): Promise<void> {
  while (isAwaited() && !(await isStored(traceId))) await sleep(POLLING_PERIOD_MS);
}
