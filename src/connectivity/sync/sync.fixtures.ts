/*
 * Sets up the simulated phone and the application for the tests of the sync. A test calls
 * `preparePhone` first, then either `launchSync`, which leaves room for changes before the manager
 * exists, or `startSync`, which also creates it. Both return the application's own exports
 * together with helpers that read the spinner, the toasts, the last error and the recorded
 * updates. Time stands still until a test moves it with `pass`.
 */
import { vi } from 'vitest';

import type { DomainManifest, UISyncEvent, UIUpdateListener } from '#core/manifest';
import { simulatedPhone } from '#simulator/phone';
import { launch } from '#simulator/testing';

/**
 * The async variant also lets promises settle between the timers, which the sync needs to get from
 * one step to the next.
 */
export const pass = (ms: number) => vi.advanceTimersByTimeAsync(ms);

/** The time that an undisturbed sync needs. */
export const WHOLE_SYNC_MS = 3000;

/** Prepares a paired phone on fake timers. The band has two batches to send. */
export function preparePhone(): void {
  vi.useFakeTimers();
  simulatedPhone.reset({ paired: true });
  simulatedPhone.band.record({ minutes: 60 });
}

/**
 * Starts the main experience, on a page that shows the sync's toasts. It doesn't create the
 * manager.
 */
export async function launchSync(...otherListeners: UIUpdateListener[]) {
  const app = await launch(async () => ({
    ...(await import('#connectivity/accessory')),
    ...(await import('#connectivity/band-data')),
    ...(await import('#connectivity/onboarding-status')),
    ...(await import('#connectivity/sync-state')),
    ...(await import('#core/lifecycle')),
    ...(await import('#core/store')),
    ...(await import('#platform/authentication')),
    ...(await import('#platform/configuration')),
    ...(await import('#platform/feature-gates')),
    ...(await import('#platform/utilities')),
    ...(await import('#ui/banners')),
    ...(await import('#ui/toasts')),
    ...(await import('./index')),
  }));
  app.initRivuzeNetwork();
  app.initializeStatumFromManifests({ common: app.commonManifestStore });
  app.dispatch(app.commonInit());
  app.initializeFeatureGateHandler(app.featureGateHandler);
  app.initializeLifecycleManager([]);
  app.startAppLifecycle();
  app.rivuzeLifecycleManager.notifyMainExperience();
  app.toastApi.unsupressToastByCategory('ui-sync');
  app.startBandDataUpload();
  await app.setHasUserCompletedLastOobe(true);

  const updates: UISyncEvent[] = [];
  const recorder: UIUpdateListener = { name: 'Recorder', update: async (one) => updates.push(one) };
  // The first manifest has no listener, as a domain needn't have one. The recorder comes last, so
  // `updates` also shows whether a troubled listener before it holds up the others.
  const manifests: DomainManifest[] = [undefined, ...otherListeners, recorder].map(
    (uiUpdateListener) => ({ name: 'Test', pages: {}, debugPages: {}, uiUpdateListener }),
  );

  // Follows the observable from before the manager's start, and stays false until a state calls
  // for the spinner.
  let isSyncing = false;
  app.getSyncStateObservable().subscribe((state) => {
    isSyncing = app.shouldSyncSpinnerShowing(state);
  });

  return {
    ...app,
    updates,
    start: () => app.initializeSyncManager(manifests),
    // The message carries the time of the pull, not that of the launch.
    pull: () =>
      app.registerForSyncManager(({ send }) => send(app.pullToRefreshMessage(Date.now()))),
    isSyncing: () => isSyncing,
    toasts: () => app.toastApi.get().toast,
    toastIds: () => app.toastApi.get().toast.map(({ toastID }) => toastID),
    lastError: () => app.lastSyncErrorStringIdBehaviorSubject.getValue(),
  };
}

export async function startSync(...otherListeners: UIUpdateListener[]) {
  const app = await launchSync(...otherListeners);
  await app.start();
  return app;
}

export type App = Awaited<ReturnType<typeof launchSync>>;
