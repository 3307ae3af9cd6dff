import { isRefusedForGood, type HealthDataClient } from '#platform/health-data';
import { ONE_SECOND_MS } from '#platform/utilities';

import type { MutationCall } from '../mutations/mutationGenerationWorkflow';
import type { MutationName } from '../mutations/mutations';
import { pause } from './pause';
import { metrics } from './reporting';

/** Three attempts at a call and the pauses between end before a sync gives up on a silent pipeline. */
const TIME_LIMIT_MS = 15 * ONE_SECOND_MS;

export type Answer = 'taken' | 'refused';

/**
 * How the service takes each kind of call in one round: what sends the last one again that it took, or
 * "refused". A kind that it refuses whatever it's sent says nothing against the records. "silent" has
 * cost three attempts, and may go well in smaller pieces.
 */
export type Verdicts = Map<MutationName, 'silent' | 'refused' | (() => Promise<unknown>)>;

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
  const request = () =>
    client.mutate({
      mutation: call.mutationGql,
      variables: call.variables,
      fetchPolicy: 'no-cache',
      timeLimitMs: TIME_LIMIT_MS,
    });
  try {
    await request();
  } catch (error) {
    if (!isRefusedForGood(error)) throw error;
    metrics.recordCounter(call.mutationName, 'Refused');
    return 'refused';
  }
  verdicts.set(call.mutationName, request);
  return 'taken';
}

async function sendTogether(requests: (() => Promise<Answer>)[], { begin, end }: Sending) {
  if (!(await begin())) return 'later';
  const answers = await Promise.allSettled(requests.map((request) => request()));
  // Only now: nothing is under way any more.
  await end?.(answers.some((one) => one.status === 'fulfilled' && one.value === 'taken'));
  for (const one of answers) if (one.status === 'rejected') throw one.reason;
  return 'answered';
}

/**
 * For a call that fails again and again: sends another once more that the service took before, of the
 * same kind if there is one. That does no harm, and rejects when the service is in trouble.
 */
async function ensureOthersAreTaken(call: MutationCall, error: unknown, sending: Sending) {
  const { verdicts } = sending;
  const sendOther = [verdicts.get(call.mutationName), ...verdicts.values()].find(
    (verdict) => typeof verdict === 'function',
  );
  if (!sendOther) throw error;
  return sendTogether([() => sendOther().then(() => 'taken')], sending);
}

/**
 * Sends calls side by side, and tells `hear` of each answer at once. What has none after that is sent
 * again one by one, in case it was too much for the network or the service. What still has none while
 * the service takes others counts as refused.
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
  const { verdicts } = sending;
  const unanswered = new Set(calls);

  const attempt = (together: readonly Call[]) =>
    sendTogether(
      together.map((call) => async () => {
        const answer = await send(call, sending);
        unanswered.delete(call);
        await hear(call, answer);
        return answer;
      }),
      sending,
    );

  async function attemptTwice(call: Call) {
    try {
      return await attempt([call]);
    } catch {
      await pause(2 * ONE_SECOND_MS);
      return attempt([call]);
    }
  }

  try {
    return await attempt(calls);
  } catch {
    await pause(ONE_SECOND_MS);
  }
  for (const call of unanswered) {
    const { mutationName: kind } = call;
    // One of a kind has cost enough time.
    if (verdicts.get(kind) !== 'silent') {
      try {
        if ((await attemptTwice(call)) === 'later') return 'later';
        continue;
      } catch (error) {
        if ((await ensureOthersAreTaken(call, error, sending)) === 'later') return 'later';
      }
      if (!verdicts.has(kind)) verdicts.set(kind, 'silent');
    }
    metrics.recordCounter(kind, 'Refused');
    await hear(call, 'refused');
  }
  return 'answered';
}
