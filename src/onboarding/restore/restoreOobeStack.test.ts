/*
 * Checks which routes a restart rebuilds for each place where onboarding can stop. A case puts the
 * simulated phone at a step, may change one circumstance, and then launches the app and compares
 * the routes. The last test covers services that don't answer.
 */
import { expect, test, vi } from 'vitest';

import { WorkflowName as Name } from '#onboarding/progress';
import { simulatedPhone, type OnboardingStep } from '#simulator/phone';
import { hasSettled, launch } from '#simulator/testing';

const { clock, network, personAuthentication, steps, storage } = simulatedPhone;

/**
 * Call this after the phone is prepared. It launches the app and returns the restore as a
 * function, so that a test can change the timers before the restore begins.
 */
async function prepareRestore() {
  const [{ restoreOobeStack }, { getOobeSavedProfile }, store, manifests] = await launch(() =>
    Promise.all([
      import('./restoreOobeStack'),
      import('#onboarding/progress'),
      import('#core/store'),
      import('#core/manifest'),
    ]),
  );
  store.initializeStatumFromManifests({ common: store.commonManifestStore });
  store.dispatch(store.commonInit());

  const workflow = { createWorkflow: () => ({ getNavigator: () => () => null }) };
  const setupWorkflows = { [Name.bedside]: workflow, [Name.wellnessObjectives]: workflow };
  manifests.registerManifests([{ name: 'Others', pages: {}, debugPages: {}, setupWorkflows }]);
  return async () => restoreOobeStack(await getOobeSavedProfile());
}

/**
 * Both helpers write plain text to the storage, as the app does, so they can also store names that
 * no workflow or device has.
 */
const visited = (name: string) => storage.set('OnboardingVisitedOOBEWorkflow', name);
const chosen = (name: string) => storage.set('OOBEChosenDeviceName', name);

/**
 * The token expires while there is no network to renew it. This must not be treated like an ended
 * session, which leads back to the profile pages.
 */
function loseNetworkUntilTokenExpires() {
  clock.set('2025-06-13T18:00');
  network.goOffline();
}

/**
 * In the order of the stack, with the open page last. slice(0, 2) therefore means the birthday
 * page on top of the profile selection.
 */
const PROFILE_PAGES = ['ProfileSelection', 'Birthday', 'Height', 'Weight', 'Sex'];
const PAIRING = [Name.deviceSelection, Name.pairing];

/**
 * The routes run from the bottom of the stack to the top. A change shows what one circumstance
 * does to a step: a finished run whose visit is stored as a brace is in neither set of known
 * steps, so it lands on device selection. If the firmware was visited but no band is paired,
 * pairing opens on top of device selection.
 */
const CASES: [step: OnboardingStep, how: string, routes: string[], change?: () => void][] = [
  ['person', 'as it was', ['ProfileSelection']],
  ['birthday', 'as it was', PROFILE_PAGES.slice(0, 2)],
  ['weight', 'as it was', PROFILE_PAGES.slice(0, 4)],
  ['device-selection', 'as it was', [Name.deviceSelection]],
  ['pairing', 'as it was', PAIRING],
  ['firmware', 'as it was', [Name.ota]],
  ['put-on-band', 'as it was', [Name.putOnBand]],
  ['education', 'as it was', [Name.education]],
  ['permissions', 'as it was', [Name.permissionRequest]],
  ['finish', 'as it was', [Name.finishSetup]],

  ['finish', 'with the token gone', PROFILE_PAGES, () => personAuthentication.endSession()],
  ['finish', 'with the token out of reach', [Name.finishSetup], loseNetworkUntilTokenExpires],
  [
    'device-selection',
    'with the token out of reach',
    [Name.deviceSelection],
    loseNetworkUntilTokenExpires,
  ],
  [
    'finish',
    "for somebody who hasn't proved who they are",
    PROFILE_PAGES,
    () => storage.set('oobe:chosenPerson', '{"id":"person-theo","name":"Theo"}'),
  ],
  [
    'finish',
    'with a finished PIN',
    [Name.deviceSelection],
    () => personAuthentication.setStanding('person-maya', 'PIN'),
  ],

  ['firmware', 'after a step back', [Name.deviceSelection], () => visited(Name.deviceSelection)],
  ['finish', 'with an unreadable visit', [Name.deviceSelection], () => visited('{')],
  ['finish', 'with a device of an unknown name', [Name.finishSetup], () => chosen('{')],
  ['pairing', 'with the firmware visited and no band', PAIRING, () => visited(Name.ota)],
  ['finish', 'with a band of the other model', PAIRING, () => chosen('qzv')],
  [
    'pairing',
    'with pairing skipped',
    [Name.permissionRequest],
    () => storage.set('HasUserSkippedStoredAccessoryPairing', 'true'),
  ],
  [
    'education',
    'with its pages read',
    [Name.permissionRequest],
    () => storage.set('HAS_VISITED_CONNECTIVITY_EDUCATION_WORKFLOW', 'complete'),
  ],
  [
    'finish',
    'by the older name',
    [Name.permissionRequest],
    () => visited('PermissionRequestWorkflow'),
  ],
  [
    'finish',
    'in the objectives',
    [Name.wellnessObjectives],
    () => visited(Name.wellnessObjectives),
  ],
  ['finish', 'with the bedside device', [Name.finishSetup], () => chosen('orvel_device_3')],
  [
    'pairing',
    "in the bedside device's set-up",
    [Name.bedside],
    () => [chosen('orvel_device_3'), visited(Name.bedside)],
  ],
];

// The title takes its values by position, so the description has to stay second, although the test
// doesn't use it.
test.each(CASES)('stopped at %s, %s, it lands on %j', async (step, _how, routes, change) => {
  simulatedPhone.reset({ onboardingAt: step });
  // Comes after the reset, which sets up the step, and before the launch, so that the app starts
  // with the changed phone.
  change?.();
  const restore = await prepareRestore();

  expect(await restore()).toEqual(routes);
});

test('services that never answer hold it up for less than four seconds', async () => {
  simulatedPhone.reset({ onboardingAt: 'put-on-band' });
  // None of these three calls ever settles, so the restore has to go on without their answers.
  steps.silence('PcaPersonAuthentication.getPcaVerificationType');
  steps.silence('PersonAuthentication.getIdenzaAccessToken');
  steps.silence('RemoteConfiguration.get');
  const restore = await prepareRestore();
  // Switched on after the launch, so that only the restore itself waits on simulated time.
  vi.useFakeTimers();
  // Not awaited yet, as its time limits only pass when the clock is advanced below.
  const restored = restore();
  await vi.advanceTimersByTimeAsync(4000);

  // Checked before the await, which would hang if the restore were still waiting. The route is the
  // same as when the services answer.
  expect(await hasSettled(restored)).toBe(true);
  expect(await restored).toEqual([Name.putOnBand]);
});
