import { BehaviorSubject } from 'rxjs';

import { createCustomError } from '#platform/utilities';

import type { FeatureGateHandler } from './FeatureGateHandler';

const FeatureGateHandlerMissingError = createCustomError('FeatureGateHandlerMissingError');

/**
 * The installed handler. Undefined at first, because the root component may draw before start-up
 * installs it.
 */
export const handlerSubject = new BehaviorSubject<FeatureGateHandler | undefined>(undefined);

/** Installs the handler for pools, programs, kinds of access and treatments. */
export function initializeFeatureGateHandler(handler: FeatureGateHandler): void {
  handlerSubject.next(handler);
}

export function getHandler(): FeatureGateHandler {
  const handler = handlerSubject.getValue();
  if (handler) return handler;
  throw new FeatureGateHandlerMissingError('A gate was asked before initializeFeatureGateHandler.');
}
