import { DateTime } from 'luxon';

import type { DomainManifest } from '#core/manifest';
import { onAppStateChange } from '#native';
import {
  createRivuzeFiniteStateMachine,
  InvalidStateMachineTransitionError,
  Log,
} from '#platform/utilities';

import {
  lifecycleTransitions,
  type LifecycleEvent,
  type LifecycleState,
} from './lifecycleTransitions';
import { runHook } from './runHook';
import { lifecycleMetricRecorder, LOG_TAG } from './telemetry';

const { recordCounter, recordError } = lifecycleMetricRecorder;

function createMachine() {
  return createRivuzeFiniteStateMachine<LifecycleState, LifecycleEvent>({
    initialState: 'initial',
    transitions: lifecycleTransitions,
  });
}

let machine = createMachine();
let manifests: readonly DomainManifest[] | undefined;
let logOutHooks: Promise<unknown> = Promise.resolve();
const listeners = new Set<() => void>();

/** Sets the manifests. The hooks of each event start in their order. */
export function initializeLifecycleManager(list: Iterable<DomainManifest>): void {
  manifests = [...list];
}

export function subscribeToLifecycle(listener: () => void): () => void {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

function tellListeners(): void {
  for (const listener of listeners) listener();
}

function makeTransition(event: LifecycleEvent): void {
  try {
    machine.makeTransition(event);
    recordCounter('LifecycleTransition', 'SuccessRate', 1);
    tellListeners();
  } catch (error) {
    if (!(error instanceof InvalidStateMachineTransitionError)) throw error;

    const refusal = 'LifecycleError.InvalidTransition';
    Log.error(LOG_TAG, String(error));
    recordCounter('LifecycleTransition', 'SuccessRate', 0);
    recordError('LifecycleManager', refusal);
    recordError('LifecycleManager', `${refusal}.${machine.currentState()}.${event}`);
  }
}

function startHooks(event: LifecycleEvent): void {
  if (!manifests) throw new Error('lifecycle manager is not initialized yet.');

  const hooks = manifests.map((manifest) => runHook(event, manifest));
  if (event === 'onLogOut') logOutHooks = Promise.allSettled([logOutHooks, ...hooks]);
}

function applyEvent(event: LifecycleEvent): void {
  try {
    const from = machine.currentState();
    Log.info(LOG_TAG, `Making lifecycle transition: ${event}`);
    makeTransition(event);
    // The state is read before the hooks start, as one of them may raise the next event.
    const to = machine.currentState();
    startHooks(event);
    recordCounter('LifecycleManager', `Transition.${from}.${event}.${to}`, 1);
  } catch (error) {
    Log.error(LOG_TAG, `Uncaught error in lifecycle manager: ${String(error)}`);
    recordError('LifecycleManager', 'LifecycleError.Exception');
  }
}

/** Begins to watch for new days. Call it at the application's start. */
export function followDays(): void {
  // `Date` keeps the hours of the place where the application started.
  let day = DateTime.now().toISODate();
  onAppStateChange((state) => {
    const today = DateTime.now().toISODate();
    if (state !== 'active' || today === day || machine.currentState() !== 'mainExperience') return;
    day = today;
    startHooks('onNewDay');
  });
}

/** Starts the lifecycle. The root component calls this each time that it mounts. */
export function startAppLifecycle(): void {
  applyEvent('onAppMount');
}

/**
 * Reports events. Each `notify…` starts every manifest's hook for its event, waits for none, and
 * never fails. The hooks run even if the present state doesn't allow the event: to prevent that,
 * check `getCurrentState` first.
 */
export const rivuzeLifecycleManager = {
  notifyLoginStart: () => applyEvent('onLoginStart'),
  notifyAccountAuthenticated: () => applyEvent('onAccountAuthenticated'),
  notifyOobeStart: () => applyEvent('onOobeStart'),
  notifyMainExperience: () => applyEvent('onMainExperience'),
  notifyLogOut: () => applyEvent('onLogOut'),

  /**
   * Waits until all sign-out hooks that have started are done, even if some fail. Only then has
   * every domain forgotten the last account. There's no time limit.
   */
  async waitForLogOutHooks(): Promise<void> {
    await logOutHooks;
  },

  getCurrentState: (): LifecycleState => machine.currentState(),

  /** Resets the state but keeps the manifests. The root component calls this when it unmounts. */
  resetStateMachine(): void {
    machine = createMachine();
    tellListeners();
  },
};
