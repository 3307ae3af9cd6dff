/*
 * Turns behavior payloads into functions that give their present value. Resolving finds the
 * handlers for a payload and its chain of inputs once, and the calculation waits until the
 * function is called. Results are kept on the payload itself, and failures are counted, logged and
 * thrown again.
 */
import { createMetrics } from '#platform/metrics';
import { createLogger, toError } from '#platform/utilities';

import {
  isCallableBehavior,
  type BehaviorPayload,
  type ResolvedBehavior,
  type ValueMaker,
} from './BehaviorPayload';
import { BehaviorError, SubProcessorError, SubProcessorUnknownError } from './errors';
import { getSubProcessor, isBehaviorPayload } from './subProcessorList';

const log = createLogger('BehaviorProcessor');

const { recordCounter } = createMetrics({
  serviceName: 'RivuzeSettingsBehaviorProcessor',
  metrics: {
    resolveBehavior: [
      'SuccessRate',
      'UnknownBehaviorError',
      'UncategorizedBehaviorError',
      'BehaviorIdNotFound',
      'SubProcessorIllegalPayloadError',
      'SubProcessorUnknownError',
      'SubProcessorUncategorizedError',
    ],
  },
});

/**
 * Errors from a handler are counted twice, in total and under the behavior's name.
 */
function recordMetricsForErrorsWhenResolvingBehaviors(error: unknown) {
  const metric = error instanceof BehaviorError ? error.metricName : 'UnknownBehaviorError';
  recordCounter('resolveBehavior', metric);
  if (error instanceof SubProcessorError) {
    recordCounter(`resolveBehavior.${error.behaviorId.name}`, metric);
  }
}

/**
 * The lookup stays outside the try, so an unknown kind keeps its own error instead of being
 * wrapped as a handler's failure.
 */
function valueMakerOf(payload: BehaviorPayload): ValueMaker {
  const resolve = getSubProcessor(payload);
  try {
    return resolve(payload.data, resolveBehavior);
  } catch (error) {
    throw error instanceof SubProcessorError ? error : new SubProcessorUnknownError(payload, error);
  }
}

/**
 * Inputs are joined here and not through resolveBehavior, so a payload and its inputs count as one
 * success or failure.
 */
function joinWithInput(payload: BehaviorPayload): () => unknown {
  const makeValue = valueMakerOf(payload);
  const getInput = payload.input ? joinWithInput(payload.input) : undefined;
  // The input is calculated anew on each call, before the value that needs it: 'returnsOne' fed
  // into 'postfixOne' gives '11'.
  return () => makeValue(getInput?.());
}

function resolveBehavior(payload: BehaviorPayload): ResolvedBehavior {
  if (isCallableBehavior(payload.resolvedHook)) return payload.resolvedHook;

  try {
    // Assigned only after the whole chain is joined, so a failed payload keeps no result and is
    // tried again next time.
    payload.resolvedHook = Object.assign(joinWithInput(payload), { behaviorRef: payload });
    recordCounter('resolveBehavior', 'SuccessRate', 1);
    return payload.resolvedHook;
  } catch (error) {
    recordCounter('resolveBehavior', 'SuccessRate', 0);
    recordMetricsForErrorsWhenResolvingBehaviors(error);
    log.error(toError(error).message);
    throw error;
  }
}

/** Resolves the behaviors in a record's own fields, but not in nested objects. */
function resolveBehaviorsInObject(record: object): Record<string, unknown> {
  return Object.fromEntries(
    Object.entries<unknown>({ ...record }).map(([name, value]) => [
      name,
      isBehaviorPayload(value) ? resolveBehavior(value) : value,
    ]),
  );
}

export const BehaviorProcessor = { resolveBehavior, resolveBehaviorsInObject };
