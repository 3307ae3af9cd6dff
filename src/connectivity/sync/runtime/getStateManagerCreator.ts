import type { StateManager } from '#connectivity/sync-state';
import { describeError, Log } from '#platform/utilities';

import type { DiagnosticChannel, SyncMetrics } from './diagnostics';

/** What a message comes to. */
export interface StateUpdate<State, Effect> {
  /** The very same one if nothing changes. */
  state: State;
  /** What is to be done, in this order. */
  effects: readonly Effect[];
  metrics?: SyncMetrics;
}

export interface EffectContext<State, Message> {
  send: (message: Message) => Promise<void>;
  /** The internal state that the effect follows from. */
  state: State;
  diagnosticChannel: DiagnosticChannel;
}

export interface StateManagerOptions<PublicState, Implementation> {
  /** The tag of its log lines. */
  name: string;
  listeners: readonly ((state: PublicState) => void)[];
  diagnosticChannel: DiagnosticChannel;
  effectImplementation: Implementation;
  initialState: PublicState;
}

/**
 * Makes running managers out of a pure machine and the performer of its effects. A failing
 * listener, diagnostics call or effect is logged and stops nothing. When one of the two pure
 * functions throws, nothing changes and `send` rejects.
 *
 * `advance` looks its answer up in one table of phase and message: `sync/machine` is the model.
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

    /** All but the effects' own work is done when it returns. */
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

        // The queue grows while it is worked off.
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
