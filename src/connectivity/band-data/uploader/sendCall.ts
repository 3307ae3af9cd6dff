import * as v from 'valibot';

import { NativeBandDataUpload } from '#native';
import { MeshLineError, type HealthDataClient } from '#platform/health-data';
import { ONE_SECOND_MS, retry } from '#platform/utilities';

import type { MutationCall } from '../mutations/mutationGenerationWorkflow';
import { log, metrics } from './reporting';

const ATTEMPTS = 3;
/** Three of them and the pauses between end before a sync gives up on a silent pipeline. */
const TIME_LIMIT_MS = 15 * ONE_SECOND_MS;

/**
 * How the service says that the records themselves are wrong: it would say so again. All else is
 * about the token, the address or the moment, and the band keeps its records until that has passed.
 */
const InvalidInput = v.object({ extensions: v.object({ code: v.literal('BAD_USER_INPUT') }) });
const InvalidRequest = v.object({ statusCode: v.picklist([400, 413, 422]) });

function isRefusedForGood(error: unknown): boolean {
  if (!(error instanceof MeshLineError)) return false;
  const { graphQLErrors, networkError } = error;
  if (graphQLErrors.length === 0) return v.is(InvalidRequest, networkError);
  return graphQLErrors.every((entry) => v.is(InvalidInput, entry));
}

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
