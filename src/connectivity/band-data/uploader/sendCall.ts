import { isRefusedForGood, type HealthDataClient } from '#platform/health-data';
import { ONE_SECOND_MS, retry } from '#platform/utilities';

import type { MutationCall } from '../mutations/mutationGenerationWorkflow';
import type { MutationName } from '../mutations/mutations';
import { metrics } from './reporting';

const ATTEMPTS = 3;
/** Three of them and the pauses between end before a sync gives up on a silent pipeline. */
const TIME_LIMIT_MS = 15 * ONE_SECOND_MS;

/**
 * How the service takes each kind of call in one round. A kind that it refuses whatever it's sent
 * says nothing against the records.
 */
export type Verdicts = Map<MutationName, 'taken' | 'refused'>;

export interface Sending {
  client: HealthDataClient;
  verdicts: Verdicts;
  /** What was recorded until then isn't sent. */
  deletedUntil: number;
  /** Whether the next request may leave. */
  begin: () => Promise<boolean>;
  end?: (isStored: boolean) => Promise<void>;
}

async function attempt(call: MutationCall, { client, verdicts, begin, end }: Sending) {
  if (!(await begin())) return 'later';

  try {
    await client.mutate({
      mutation: call.mutationGql,
      variables: call.variables,
      fetchPolicy: 'no-cache',
      timeLimitMs: TIME_LIMIT_MS,
    });
  } catch (error) {
    await end?.(false);
    if (!isRefusedForGood(error)) throw error;
    metrics.recordCounter(call.mutationName, 'Refused');
    return 'refused';
  }
  await end?.(true);
  verdicts.set(call.mutationName, 'taken');
  return 'taken';
}

/**
 * "later" when the network is gone or somebody else is the current person. Rejects when the
 * service is in trouble. "refused" is its answer to this call, and it may be wrong.
 */
export function sendCall(
  call: MutationCall,
  sending: Sending,
): Promise<'taken' | 'refused' | 'later'> {
  return retry(() => attempt(call, sending), { retries: ATTEMPTS - 1 });
}
