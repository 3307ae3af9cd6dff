import { simulatedCloud } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';
import { launch } from '#simulator/testing';

export const service = simulatedCloud.service('gating');

/** Starts a new run with Maya signed in and a store, but without the handler. */
export async function launchWithoutHandler({ onSamePhone = false } = {}) {
  if (!onSamePhone) simulatedPhone.reset({ signedIn: true });
  const app = await launch(async () => ({
    ...(await import('#core/store')),
    ...(await import('#platform/authentication')),
    ...(await import('#platform/configuration')),
    ...(await import('./index')),
  }));
  app.initializeStatumFromManifests({ common: app.commonManifestStore });
  app.dispatch(app.commonInit());
  return app;
}

export async function launchGates({ onSamePhone = false } = {}) {
  const app = await launchWithoutHandler({ onSamePhone });
  app.initializeFeatureGateHandler(app.featureGateHandler);
  return app;
}

export type App = Awaited<ReturnType<typeof launchGates>>;

export async function signInAs(app: App, accountId: string): Promise<void> {
  simulatedPhone.authentication.answerAutomatically({ accountId });
  await app.Authentication.logIn();
}
