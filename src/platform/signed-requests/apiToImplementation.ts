import type * as v from 'valibot';

import { createPersonCheck } from '#platform/authentication';
import { createMetrics } from '#platform/metrics';
import { ANSWER_LIMIT_MS, MOST_ATTEMPTS, parseJson } from '#platform/utilities';

import type { Call } from './Call';
import { ResponseNotOkError, ResponseParseError } from './errors';
import { injectFaults } from './injectFaults';
import type { IdentityPool, OperationDescription } from './OperationDescription';
import { sendWithRetries } from './sendWithRetries';

/**
 * A build setting or a function that reads it. Use a function, so that a build without the setting
 * fails on the call, and not on import.
 */
type Setting<Value> = Value | (() => Value);

/** The service to call. The host can also be an address that begins with "https://". */
type Target = [host: Setting<string>, logTag: string, pool?: Setting<IdentityPool>];

/**
 * The function that calls an operation. `callerId` is the calling feature's name for metrics and
 * errors, such as "savedListPage".
 */
type Operation<Args extends unknown[], Result> = (
  callerId: string,
  ...args: Args
) => Promise<Result>;

/**
 * Converts the answer. The arguments' types come only from `onArgs`. `NoInfer` would also do that,
 * but loses optional ones.
 */
type OnSuccess<Args extends unknown[], Answer, Result> = (
  answer: Answer,
  ...args: [Args][Args extends unknown ? 0 : never]
) => Result | Promise<Result>;

const signedRequestMetrics = createMetrics({ serviceName: 'SignedRequests' });

async function fetchAnswer<Answer>(
  call: Call,
  { answer: schema, onHeaders }: Pick<OperationDescription<never, Answer>, 'answer' | 'onHeaders'>,
): Promise<Answer | undefined> {
  const { ok, status, headers, text } = await sendWithRetries(call);
  call.ensureSamePerson();
  const subject = `${call.name}:${call.callerId}`;
  if (!ok) throw new ResponseNotOkError(`RESPONSE_NOT_OK:${subject}:${status}`, status, text);
  onHeaders?.(headers, status);
  if (!schema) return undefined;

  // An answer without a body counts as null.
  const answer = parseJson(text || 'null', schema);
  if (answer === undefined) throw new ResponseParseError(`RESPONSE_UNREADABLE:${subject}`);
  return answer;
}

/**
 * Creates the function that calls a REST operation, from its description. With an identity pool,
 * its requests are signed. Without one, they have a person's token. After temporary failures,
 * the request is repeated up to twice, unless the operation isn't safe to repeat.
 *
 * A call belongs to the person for whom it begins. If they leave, it is neither sent nor repeated,
 * and the caller gets a `PersonChangedError` in any case. Signed requests belong to nobody, and one
 * that names its person continues.
 */
export function apiToImplementation<Args extends unknown[], Answer, Result>(
  description: OperationDescription<Args, Answer> & {
    answer: v.GenericSchema<unknown, Answer>;
    onSuccess: OnSuccess<Args, Answer, Result>;
  },
  ...target: Target
): Operation<Args, Result>;
export function apiToImplementation<Args extends unknown[], Answer = void>(
  description: OperationDescription<Args, Answer>,
  ...target: Target
): Operation<Args, Answer>;
export function apiToImplementation<Args extends unknown[], Answer>(
  description: OperationDescription<Args, Answer> & {
    onSuccess?: OnSuccess<Args, Answer, unknown>;
  },
  ...[host, logTag, pool]: Target
): Operation<Args, unknown> {
  const { name, method, path, getApiKey, authorize, attempts = MOST_ATTEMPTS } = description;
  const { getTimeLimitMs = () => ANSWER_LIMIT_MS } = description;
  const { onArgs, onSuccess, onFailure } = description;
  const operation = {
    name,
    method,
    path,
    getApiKey,
    authorize,
    attempts,
    getTimeLimitMs,
    logTag,
    metrics: description.metrics ?? signedRequestMetrics,
    getHost: typeof host === 'function' ? host : () => host,
    getPool: typeof pool === 'function' ? pool : () => pool,
  };

  return (callerId, ...args) =>
    injectFaults(name, logTag, async () => {
      const parts = onArgs(...args);
      const isSomebodys = !pool && parts.personId === undefined;
      const ensureSamePerson = isSomebodys ? createPersonCheck() : () => {};
      try {
        const call = { ...operation, callerId, parts, ensureSamePerson };
        const answer = await fetchAnswer(call, description);
        return answer !== undefined && onSuccess ? await onSuccess(answer, ...args) : answer;
      } catch (error) {
        ensureSamePerson();
        onFailure?.(error);
        throw error;
      }
    });
}
