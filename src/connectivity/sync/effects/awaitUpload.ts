import { sleep } from '#platform/utilities';

import { hasStopped } from '../machine/traceEvents';
import { readLatestEvents } from './pipelineEvents';

const POLLING_PERIOD_MS = 100;

async function isStored(traceId: string): Promise<boolean> {
  const event = (await readLatestEvents()).find((one) => one.traceId === traceId);
  if (!event) return false;
  return event.currentStage === 'DownChannel' || hasStopped(event);
}

/**
 * Waits until the data are stored, as the uploader needs the current person until then. The rest
 * waits for them.
 */
export async function awaitUpload(traceId: string, isAwaited: () => boolean): Promise<void> {
  while (isAwaited() && !(await isStored(traceId))) await sleep(POLLING_PERIOD_MS);
}
