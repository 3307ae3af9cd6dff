import { isRefusedForGood, type HealthDataClient } from '#platform/health-data';
import { ONE_SECOND_MS, sleep } from '#platform/utilities';

import type { MutationCall } from '../mutations/mutationGenerationWorkflow';
import type { MutationName } from '../mutations/mutations';
import { metrics } from './reporting';

/**
 * The time limit of an attempt. Three attempts with pauses end before a sync gives up waiting for
 * the pipeline.
 */
const TIME_LIMIT_MS = 15 * ONE_SECOND_MS;

export type Answer = 'taken' | 'refused';

/**
 * How the service has treated each kind of call in this round. A function sends the last accepted
 * call again. "refused" means that it refuses every call of this kind, so the records aren't at
 * fault. "silent" means that three attempts had no answer, and smaller calls may work.
 */
export type Verdicts = Map<MutationName, 'silent' | 'refused' | (() => Promise<unknown>)>;

export interface Sending {
  client: HealthDataClient;
  verdicts: Verdicts;
  /** Records until this time aren't sent, as the person has deleted them. */
  deletedUntil: number;
  /** Called before requests are sent. Answers whether they may be. */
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
  // This waits for all requests, so that nothing is under way any more.
  await end?.(answers.some((one) => one.status === 'fulfilled' && one.value === 'taken'));
  for (const one of answers) if (one.status === 'rejected') throw one.reason;
  return 'answered';
}

/**
 * Checks whether the service works when a call keeps failing: sends another call again that it has
 * accepted, if possible of the same kind. That does no harm. Rejects when the service is in
 * trouble.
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
 * Sends calls at the same time, and reports each answer to `hear`. Calls without an answer are sent
 * again one by one, in case they were too much for the network or the service. If they still have
 * none while the service accepts others, they count as refused.
 *
 * Returns "later" when the network is gone or the person has changed. Rejects when the service is
 * in trouble. A single "refused" may be a mistake of the service.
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
      await sleep(2 * ONE_SECOND_MS);
      return attempt([call]);
    }
  }

  try {
    return await attempt(calls);
  } catch {
    await sleep(ONE_SECOND_MS);
  }
  for (const call of unanswered) {
    const { mutationName: kind } = call;
    // If one call of a kind had no answer, the others of this kind aren't tried again, to save
    // time.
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
