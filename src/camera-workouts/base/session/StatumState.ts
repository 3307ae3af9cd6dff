import { getAiwState, type RAiwState } from '#camera-workouts/slice';
import type { TaggedLogger } from '#camera-workouts/vocabulary';
import { subscribe } from '#core/store';

import { ComponentTag } from '../files/ComponentTag';
import { domainState } from './workout';

/** Follows the store for as long as the workout runs. To read or change it, take `#core/store`. */
export interface StatumState {
  /**
   * Tells each change of what is selected, and on the next turn what it is now. Without a comparison a
   * change is another identity. Returns the function that ends it.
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
        // The store still tells a change to whom another listener has just ended.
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
