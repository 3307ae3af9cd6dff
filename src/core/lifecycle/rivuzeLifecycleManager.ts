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

/** The hooks of each event start in the order of this list. */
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
    // Read now, since a hook may raise the next event before it first waits.
    const to = machine.currentState();
    startHooks(event);
    recordCounter('LifecycleManager', `Transition.${from}.${event}.${to}`, 1);
  } catch (error) {
    Log.error(LOG_TAG, `Uncaught error in lifecycle manager: ${String(error)}`);
    recordError('LifecycleManager', 'LifecycleError.Exception');
  }
}

/** For the application's start. */
export function followDays(): void {
  let day = new Date().toDateString();
  onAppStateChange((state) => {
    const today = new Date().toDateString();
    if (state !== 'active' || today === day || machine.currentState() !== 'mainExperience') return;
    day = today;
    startHooks('onNewDay');
  });
}

/** For the root component, each time it mounts. */
export function startAppLifecycle(): void {
  applyEvent('onAppMount');
}

/**
 * Each `notify…` starts every manifest's hook for its event, waits for none, and never fails. The
 * hooks also run for an event that the present state refuses: to have them run once, ask
 * `getCurrentState` first.
 */
export const rivuzeLifecycleManager = {
  notifyLoginStart: () => applyEvent('onLoginStart'),
  notifyAccountAuthenticated: () => applyEvent('onAccountAuthenticated'),
  notifyOobeStart: () => applyEvent('onOobeStart'),
  notifyMainExperience: () => applyEvent('onMainExperience'),
  notifyLogOut: () => applyEvent('onLogOut'),

  /**
   * Resolves when all sign-out hooks started so far have ended, well or badly: only then has every
   * domain forgotten the last account. It has no time limit of its own.
   */
  async waitForLogOutHooks(): Promise<void> {
    await logOutHooks;
  },

  getCurrentState: (): LifecycleState => machine.currentState(),

  /** For the root component, when it unmounts. The manifests stay. */
  resetStateMachine(): void {
    machine = createMachine();
    tellListeners();
  },
};
