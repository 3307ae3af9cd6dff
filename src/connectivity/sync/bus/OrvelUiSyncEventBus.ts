/*
 * Passes each reported stage of a sync on to the registered actors and remembers the state that
 * follows from it. Actors and state belong to the module, so all importers share one bus.
 */
import { describeError, Log } from '#platform/utilities';

import {
  STATE_AFTER,
  type UiSyncActor,
  type UiSyncEventBusEvent,
  type UiSyncEventBusState,
  type UiSyncSignal,
} from './busEvents';

const actors = new Set<UiSyncActor>();
let state: UiSyncEventBusState = 'READY';

/**
 * As this is async, an exception and a rejected promise both end in the log, and neither reaches
 * the sync or the other actors.
 */
async function tell(actor: UiSyncActor, signal: UiSyncSignal) {
  try {
    await actor.send(signal);
  } catch (error) {
    const name = actor.id ?? 'An actor';
    Log.error('UiSyncEventBus', `${name} failed at ${signal.type}: ${describeError(error)}`);
  }
}

/**
 * Tells its actors about each stage of a sync. It decides nothing, and keeps its actors for good.
 */
export const OrvelUiSyncEventBus = {
  send(event: UiSyncEventBusEvent): void {
    if (event.type === 'REGISTER_ACTOR') {
      actors.add(event.payload.actorRef);
      return;
    }
    // Set before the actors are told, so `getState` already gives the new state inside their
    // `send`.
    state = STATE_AFTER[event.payload.type];
    for (const actor of Array.from(actors)) void tell(actor, event.payload);
  },

  getState: (): UiSyncEventBusState => state,
};

export function reportStage(signal: UiSyncSignal): void {
  OrvelUiSyncEventBus.send({ type: 'REPORT_STAGE', payload: signal });
}

/**
 * Each call makes a new actor, so a callback that is registered twice also runs twice.
 */
export function registerOnDataPropagationStart(callback: () => unknown): void {
  const actorRef: UiSyncActor = {
    id: 'WifiDeviceConnectionStatusProviderUiSyncStateMachine',
    send: ({ type }) => type === 'DATA_PROPAGATION_START_SIGNAL' && callback(),
  };
  OrvelUiSyncEventBus.send({ type: 'REGISTER_ACTOR', payload: { actorRef } });
}
