import type * as v from 'valibot';

import { createPersonCheck } from '#platform/authentication';
import { createMetrics } from '#platform/metrics';
import { ANSWER_LIMIT_MS, parseJson } from '#platform/utilities';

import type { Call } from './Call';
import { ResponseNotOkError, ResponseParseError } from './errors';
import { injectFaults } from './injectFaults';
import type { IdentityPool, OperationDescription } from './OperationDescription';
import { sendWithRetries } from './sendWithRetries';

/** A function is asked at each call: so a build that lacks the setting fails there, not at load. */
type Setting<Value> = Value | (() => Value);

/** The host may be given as an address, which begins with "https://". */
type Target = [host: Setting<string>, logTag: string, pool?: Setting<IdentityPool>];

/** `callerId` names the calling feature, for metrics and errors: "savedListPage". */
type Operation<Args extends unknown[], Result> = (
  callerId: string,
  ...args: Args
) => Promise<Result>;

/** `onArgs` alone decides the arguments. `NoInfer` would say so too, but loses optional ones. */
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

  // An answer without a body reads as null.
  const answer = parseJson(text || 'null', schema);
  if (answer === undefined) throw new ResponseParseError(`RESPONSE_UNREADABLE:${subject}`);
  return answer;
}

/**
 * Turns the description of a REST operation into the function that calls it. With an identity
 * pool its requests are signed; without one they carry a person's token. What fails in
 * passing is sent once more, unless the operation says that it isn't safe to repeat.
 *
 * A call belongs to the person for whom it begins. Once they have left it is neither sent nor
 * repeated, and whatever has come of it, the caller gets a `PersonChangedError`. Signed requests are
 * nobody's, and one that names its person goes on.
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
  const { name, method, path, getApiKey, authorize, attempts = 2 } = description;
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
