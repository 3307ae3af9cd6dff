import { getAiwState, type RAiwState } from '#camera-workouts/slice';
import type { TaggedLogger } from '#camera-workouts/vocabulary';
import { subscribe } from '#core/store';

import { ComponentTag } from '../files/ComponentTag';
import { domainState } from './workout';

/**
 * Follows the store while the workout is running. To read or change the store, use `#core/store`.
 */
export interface StatumState {
  /**
   * Calls the handler after each change of the selected value, on the next turn and with the value
   * at that time. Without a comparison, values are compared by identity. Returns a function that
   * ends the subscription.
   */
  subscribeWith<Value>(
    name: string,
    select: (state: RAiwState) => Value,
    handler: (value: Value, state: RAiwState) => void,
    hasChanged?: (previous: Value, next: Value) => boolean,
  ): () => void;
  clearAll(): void;
  dispose(): void;
}

interface Subscription {
  name: string;
  end: () => void;
}

export function createStatumState({ logger }: { logger: TaggedLogger }): StatumState {
  const log = logger.withTag(ComponentTag.StatumState);
  const subscriptions = new Set<Subscription>();
  let isDisposed = false;

  function clearAll() {
    log.info(`Clearing ${subscriptions.size} state subscriptions`);
    for (const { name, end } of subscriptions) {
      log.debug(`Clearing ${name} subscription`);
      end();
    }
  }

  return {
    subscribeWith(name, select, handler, hasChanged = (previous, next) => previous !== next) {
      if (isDisposed || domainState.value !== 'active') {
        log.warn(`Ignoring subscription for [${name}] - AIW domain is not active`);
        return () => {};
      }
      log.info(`[${name}] subscribe to state change`);

      let state = getAiwState();
      let value = select(state);
      const stopFollowing = subscribe(() => {
        // The store may still report a change after another listener has ended this subscription.
        if (!subscriptions.has(subscription)) return;

        const nextState = getAiwState();
        const next = select(nextState);
        if (!hasChanged(value, next)) return;
        state = nextState;
        value = next;
        handler(value, state);
      });
      const firstCall = setTimeout(() => handler(value, state));

      const subscription: Subscription = {
        name,
        end() {
          if (!subscriptions.delete(subscription)) return;
          stopFollowing();
          clearTimeout(firstCall);
          log.info(`[${name}] unsubscribe from state change`);
        },
      };
      subscriptions.add(subscription);
      return subscription.end;
    },
    clearAll,
    dispose() {
      log.info('Disposing StatumState');
      isDisposed = true;
      clearAll();
    },
  };
}
