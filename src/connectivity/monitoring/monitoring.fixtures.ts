import { vi } from 'vitest';

import { launch } from '#simulator/testing';

export const pass = (ms: number) => vi.advanceTimersByTimeAsync(ms);

/**
 * Starts the main experience on fake timers, and waits until the band's listener has processed the
 * start.
 */
export async function startMonitoring() {
  vi.useFakeTimers();
  const app = await launch(async () => ({
    ...(await import('#connectivity/accessory')),
    ...(await import('#connectivity/devices')),
    ...(await import('#connectivity/live-fitness')),
    ...(await import('#connectivity/sync')),
    ...(await import('#connectivity/sync-state')),
    ...(await import('#core/lifecycle')),
    ...(await import('#core/store')),
    ...(await import('./index')),
  }));
  app.initializeStatumFromManifests({ common: app.commonManifestStore });
  app.dispatch(app.commonInit());
  app.initializeDeviceInformationHandler(app.deviceInformationHandler);
  app.initializeLifecycleManager([]);
  app.startAppLifecycle();
  app.rivuzeLifecycleManager.notifyMainExperience();

  app.listenToMicStatus();
  await app.initializeBluetoothConnectivityListener();
  await pass(100);

  return {
    ...app,
    bandInStore: () => app.getState().common?.accessory.toObject(),
    message: () => app.getState().common?.fullPageModal.toObject(),
  };
}
