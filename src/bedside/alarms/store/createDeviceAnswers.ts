import { BehaviorSubject } from 'rxjs';

import { AnswerDroppedError, createPersonMemory } from '#platform/authentication';

import type { Endpoint } from '../model/Endpoint';

interface Exchange {
  loading?: Promise<void>;
  /** How many changes the service has answered, or left without an answer. */
  changes: number;
  /** The error of the latest load. */
  failure: BehaviorSubject<unknown>;
}

/** Keeps the answers about each device in order, and separate for each person. */
export function createDeviceAnswers() {
  const memory = createPersonMemory(() => new Map<string, Exchange>());

  function exchangeWith({ endpointId }: Endpoint): Exchange {
    const exchanges = memory.get();
    const exchange = exchanges.get(endpointId) ?? {
      changes: 0,
      failure: new BehaviorSubject<unknown>(undefined),
    };
    exchanges.set(endpointId, exchange);
    return exchange;
  }

  function requireSamePerson(endpoint: Endpoint, exchange: Exchange): void {
    if (exchangeWith(endpoint) === exchange) return;
    throw new AnswerDroppedError('The person has changed before the device’s service answered.');
  }

  return {
    failureOf: (endpoint: Endpoint) => exchangeWith(endpoint).failure,

    /**
     * Loads an answer, which simultaneous calls share. If a change was made meanwhile, it's loaded
     * again.
     */
    load<Answer>(
      endpoint: Endpoint,
      ask: () => Promise<Answer>,
      keep: (answer: Answer) => void,
    ): Promise<void> {
      const exchange = exchangeWith(endpoint);

      async function askUntilCurrent(): Promise<void> {
        for (;;) {
          const { changes } = exchange;
          const answer = await ask();
          requireSamePerson(endpoint, exchange);
          if (changes === exchange.changes) return keep(answer);
        }
      }

      async function loadAndNote(): Promise<void> {
        try {
          await askUntilCurrent();
          exchange.failure.next(undefined);
        } catch (error) {
          if (!(error instanceof AnswerDroppedError)) exchange.failure.next(error);
          throw error;
        } finally {
          exchange.loading = undefined;
        }
      }

      exchange.loading ??= loadAndNote();
      return exchange.loading;
    },

    async change<Answer>(
      endpoint: Endpoint,
      ask: () => Promise<Answer>,
      keep: (answer: Answer) => void,
    ): Promise<Answer> {
      const exchange = exchangeWith(endpoint);
      try {
        const answer = await ask();
        // The change was made for the earlier person, so it isn't shown to another.
        if (exchangeWith(endpoint) === exchange) keep(answer);
        return answer;
      } finally {
        exchange.changes += 1;
      }
    },
  };
}
