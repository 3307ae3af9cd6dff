import { isRefusedForGood, type HealthDataClient } from '#platform/health-data';
import { ONE_SECOND_MS, retry, sleep } from '#platform/utilities';

import type { MutationCall } from '../mutations/mutationGenerationWorkflow';
import type { MutationName } from '../mutations/mutations';
import { metrics } from './reporting';

/** For each call. */
const ATTEMPTS = 3;
/** Three of them and the pauses between end before a sync gives up on a silent pipeline. */
const TIME_LIMIT_MS = 15 * ONE_SECOND_MS;

export type Answer = 'taken' | 'refused';

/**
 * How the service takes each kind of call in one round. A kind that it refuses whatever it's sent
 * says nothing against the records.
 */
export type Verdicts = Map<MutationName, Answer>;

export interface Sending {
  client: HealthDataClient;
  verdicts: Verdicts;
  /** What was recorded until then isn't sent. */
  deletedUntil: number;
  /** Whether the next requests may leave. */
  begin: () => Promise<boolean>;
  end?: (isStored: boolean) => Promise<void>;
}

async function send(call: MutationCall, { client, verdicts }: Sending): Promise<Answer> {
  try {
    await client.mutate({
      mutation: call.mutationGql,
      variables: call.variables,
      fetchPolicy: 'no-cache',
      timeLimitMs: TIME_LIMIT_MS,
    });
  } catch (error) {
    if (!isRefusedForGood(error)) throw error;
    metrics.recordCounter(call.mutationName, 'Refused');
    return 'refused';
  }
  verdicts.set(call.mutationName, 'taken');
  return 'taken';
}

/**
 * Sends calls side by side, and tells `hear` of each answer at once. What has none after that is sent
 * again one by one, in case it was too much for the network or the service.
 *
 * "later" when the network is gone or somebody else is the current person. Rejects when the
 * service is in trouble. "refused" is its answer to one call, and it may be wrong.
 */
export async function sendCalls<Call extends MutationCall>(
  calls: readonly Call[],
  sending: Sending,
  hear: (call: Call, answer: Answer) => void | Promise<void>,
): Promise<'answered' | 'later'> {
  if (calls.length === 0) return 'answered';
  const unanswered = new Set(calls);

  async function attempt(together: readonly Call[]) {
    if (!(await sending.begin())) return 'later';
    const answers = await Promise.allSettled(
      together.map(async (call) => {
        const answer = await send(call, sending);
        unanswered.delete(call);
        await hear(call, answer);
        return answer;
      }),
    );
    // Only now: nothing is under way any more.
    await sending.end?.(answers.some((one) => one.status === 'fulfilled' && one.value === 'taken'));
    for (const one of answers) if (one.status === 'rejected') throw one.reason;
    return 'answered';
  }

  try {
    return await attempt(calls);
  } catch {
    await sleep(ONE_SECOND_MS);
  }
  const options = { retries: ATTEMPTS - 2, minTimeout: 2 * ONE_SECOND_MS };
  for (const call of unanswered) {
    const outcome = await retry(() => attempt([call]), options);
    if (outcome === 'later') return 'later';
  }
  return 'answered';
}
