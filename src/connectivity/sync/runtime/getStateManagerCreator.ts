import type { StateManager } from '#connectivity/sync-state';
import { describeError, Log } from '#platform/utilities';

import type { DiagnosticChannel, SyncMetrics } from './diagnostics';

/** The result of a message. */
export interface StateUpdate<State, Effect> {
  /** The new state. It's the same object if nothing changes. */
  state: State;
  /** The effects to carry out, in this order. */
  effects: readonly Effect[];
  metrics?: SyncMetrics;
}

export interface EffectContext<State, Message> {
  send: (message: Message) => Promise<void>;
  /** The internal state from which the effect follows. */
  state: State;
  diagnosticChannel: DiagnosticChannel;
}

export interface StateManagerOptions<PublicState, Implementation> {
  /** The tag in the log. */
  name: string;
  listeners: readonly ((state: PublicState) => void)[];
  diagnosticChannel: DiagnosticChannel;
  effectImplementation: Implementation;
  initialState: PublicState;
}

/**
 * Creates managers from a pure state machine and a function that performs its effects. If a
 * listener, a diagnostics call or an effect fails, that is logged and stops nothing. If one of the
 * two pure functions throws, nothing changes and `send` rejects.
 *
 * `advance` should look up its answer in a table of phases and messages, as in `sync/machine`.
 */
export function getStateManagerCreator<
  State,
  PublicState,
  Message extends { type: string },
  Effect extends { type: string },
  Implementation,
>(
  advance: (state: State, message: Message) => StateUpdate<State, Effect>,
  updatePublicState: (
    before: PublicState,
    message: Message,
    state: State,
  ) => { state: PublicState },
  performEffect: (
    effect: Effect,
    implementation: Implementation,
    context: EffectContext<State, Message>,
  ) => unknown,
  initialInternalState: State,
) {
  return (
    options: StateManagerOptions<PublicState, Implementation>,
  ): StateManager<PublicState, Message> => {
    const { name, diagnosticChannel, effectImplementation } = options;
    const subscriptions = new Set(options.listeners.map((listener) => ({ listener })));
    const queue: (() => void)[] = [];
    let state = initialInternalState;
    let publicState = options.initialState;

    async function attempt(what: string, work: () => unknown) {
      try {
        await work();
      } catch (error) {
        Log.error(name, `${what} failed: ${describeError(error)}`);
      }
    }

    function diagnose(message: Message, metrics: SyncMetrics | undefined) {
      if (metrics) {
        void attempt('Recording', () => diagnosticChannel({ type: 'MetricDiagnostic', metrics }));
      }
      void attempt('The summary', () =>
        diagnosticChannel({ type: 'StateUpdateSummary', message, allMetrics: metrics ?? {} }),
      );
    }

    /** Applies a message. When it returns, only the effects' own work may still be running. */
    async function apply(message: Message) {
      const { state: next, effects, metrics } = advance(state, message);
      publicState = updatePublicState(publicState, message, next).state;
      state = next;

      for (const { listener } of Array.from(subscriptions)) {
        void attempt('A listener', () => listener(publicState));
      }
      diagnose(message, metrics);

      const context = { send, state, diagnosticChannel };
      await Promise.all(
        effects.map((effect) =>
          attempt(effect.type, () => performEffect(effect, effectImplementation, context)),
        ),
      );
    }

    function send(message: Message): Promise<void> {
      return new Promise((resolve) => {
        const isBusy = queue.length > 0;
        queue.push(() => resolve(apply(message)));
        if (isBusy) return;

        // The queue may grow during this loop.
        for (const applyNext of queue) applyNext();
        queue.length = 0;
      });
    }

    return {
      send,
      getState: () => publicState,
      onChange(listener) {
        const subscription = { listener };
        subscriptions.add(subscription);
        return () => void subscriptions.delete(subscription);
      },
    };
  };
}
