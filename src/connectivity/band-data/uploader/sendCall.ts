import { NativeBandDataUpload } from '#native';
import { isRefusedForGood, type HealthDataClient } from '#platform/health-data';
import { ONE_SECOND_MS, retry } from '#platform/utilities';

import type { MutationCall } from '../mutations/mutationGenerationWorkflow';
import { log, metrics } from './reporting';

const ATTEMPTS = 3;
/** Three of them and the pauses between end before a sync gives up on a silent pipeline. */
const TIME_LIMIT_MS = 15 * ONE_SECOND_MS;

export interface Sending {
  traceId: string;
  client: HealthDataClient;
  mayGoOn: () => Promise<boolean>;
}

async function attempt(call: MutationCall, { traceId, client, mayGoOn }: Sending) {
  if (!(await mayGoOn()) || !(await NativeBandDataUpload.beginCall(traceId))) return 'later';

  try {
    await client.mutate({
      mutation: call.mutationGql,
      variables: call.variables,
      fetchPolicy: 'no-cache',
      timeLimitMs: TIME_LIMIT_MS,
    });
  } catch (error) {
    await NativeBandDataUpload.endCall(traceId, false);
    if (!isRefusedForGood(error)) throw error;

    // Kept, it would hold up every record behind it.
    metrics.recordCounter(call.mutationName, 'Refused');
    log.error(`The service refuses a call of ${call.mutationName}. It is passed over.`);
    return 'done';
  }
  await NativeBandDataUpload.endCall(traceId, true);
  return 'done';
}

/**
 * "later" when the network is gone or somebody else is the current person. Rejects when the
 * service doesn't take the call, and might another time.
 */
export function sendCall(call: MutationCall, sending: Sending): Promise<'done' | 'later'> {
  return retry(() => attempt(call, sending), { retries: ATTEMPTS - 1 });
}
