import { OrvelUiSyncEventBus, type UiSyncActor } from '#connectivity/sync';

const actorRef: UiSyncActor = {
  id: 'RegisteredDeviceConnectionUiSyncStateMachine',

  // Handles the bus's signals. The bus doesn't wait for this, and logs failures.
  async send(signal) {
    if (signal.type !== 'PRECHECK_START_SIGNAL') return;
    const reason = signal.payload.syncStartReason;
    if (reason !== 'APP_FOREGROUNDED' && reason !== 'PULL_TO_REFRESH') return;

    const check = await import('./navigateToDeviceDisconnectedIfAppropriate');
    await check.navigateToDeviceDisconnectedIfAppropriate();
  },
};

/** From now on, each sync that a person starts also checks whether they still have a device. */
export function registerDeviceConnectionStateMachine(): void {
  OrvelUiSyncEventBus.send({ type: 'REGISTER_ACTOR', payload: { actorRef } });
}
