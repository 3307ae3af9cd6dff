import { act, screen, waitFor } from '@testing-library/react';
import { userEvent } from '@testing-library/user-event';
import { Text } from 'react-native';
import { describe, expect, test } from 'vitest';

import { WorkflowName as Name, type OobeWorkflowOptions } from '#onboarding/progress';
import { Sex } from '#platform/health-data';
import { type OnboardingStep, simulatedPhone } from '#simulator/phone';
import { launch, runApplication } from '#simulator/testing';

const { authentication, band, metrics, network, steps, storage, systemBack } = simulatedPhone;

const COMPLETED = 'oobe:hasUserCompletedLastOobe';
const CHOSEN = 'OOBEChosenDeviceName';
const VISITED = 'OnboardingVisitedOOBEWorkflow';

/** Starts the whole application. Each workflow is only a heading, which the test completes. */
async function start() {
  const [application, manifests, entry, { rivuzeLifecycleManager }] = await launch(() =>
    Promise.all([
      import('#app'),
      import('#core/manifest'),
      import('#onboarding/entry'),
      import('#core/lifecycle'),
      // Onboarding is loaded in advance, as the first query would otherwise have to wait for it.
      import('./createOOBEWorkflow'),
    ]),
  );
  const completions = new Map<string, () => void>();
  const workflowFor = (name: string) => ({
    createWorkflow({ onComplete }: OobeWorkflowOptions) {
      completions.set(name, () => onComplete(name));
      return { getNavigator: () => () => <Text role="heading">{name}</Text> };
    },
  });
  const setupWorkflows = Object.fromEntries(
    Object.values(Name).map((name) => [name, workflowFor(name)]),
  );

  runApplication(application);
  const steps = { name: 'Steps', pages: {}, debugPages: {}, setupWorkflows };
  manifests.registerManifests([...manifests.getManifests(), steps]);

  const completeNow = (name: string) => act(() => completions.get(name)?.());
  async function complete(...names: string[]) {
    for (const name of names) {
      await find(name);
      completeNow(name);
    }
  }
  return { ...entry, complete, completeNow, lifecycle: rivuzeLifecycleManager.getCurrentState };
}

const find = (name: string) => screen.findByRole('heading', { name });

async function findHomeAlone() {
  await screen.findByRole('tablist');
  await waitFor(() => expect(screen.queryByTestId('onboarding')).toBeNull());
}

describe('the chain', () => {
  test("leads through a band's steps to home, also offline, and leaves no run behind", async () => {
    simulatedPhone.reset({ onboardingAt: 'device-selection' });
    const { complete, lifecycle } = await start();
    await find(Name.deviceSelection);
    expect(lifecycle()).toBe('oobeStart');

    storage.set(CHOSEN, 'rossel');
    await complete(Name.deviceSelection);
    await find(Name.pairing);
    band.pair();
    await complete(Name.pairing);
    await find(Name.ota);
    network.goOffline();
    await complete(Name.ota, Name.putOnBand, Name.education, Name.permissionRequest);
    await waitFor(() => expect(storage.get(VISITED)).toBe(Name.finishSetup));
    await complete(Name.finishSetup);

    await findHomeAlone();
    expect(lifecycle()).toBe('mainExperience');
    expect([storage.get(CHOSEN), storage.get(VISITED)]).toEqual([null, null]);
    expect(storage.get('oobeProfile')).not.toBeNull();
  });

  test('takes a completion once and from the current workflow only, and again after a step back', async () => {
    simulatedPhone.reset({ onboardingAt: 'pairing' });
    const { complete, completeNow } = await start();
    await find(Name.pairing);
    storage.set(CHOSEN, 'orvel_device_3');
    completeNow(Name.deviceSelection);

    act(() => systemBack.press());
    await waitFor(() => expect(storage.get(VISITED)).toBe(Name.deviceSelection));
    completeNow(Name.deviceSelection);
    completeNow(Name.deviceSelection);
    await complete(Name.bedside);
    await find(Name.permissionRequest);
    completeNow(Name.bedside);
    completeNow(Name.pairing);
    await complete(Name.permissionRequest);

    await find(Name.finishSetup);
    expect(metrics.values('oobeWorkflowNavigation', 'Count')).toHaveLength(3);
  });

  test("doesn't pair a band again that is stored already", async () => {
    simulatedPhone.reset({ onboardingAt: 'firmware' });
    storage.set(VISITED, Name.deviceSelection);
    const { complete } = await start();

    await complete(Name.deviceSelection);

    await find(Name.ota);
  });

  test('goes on after the phone warning where it was', async () => {
    simulatedPhone.reset({ onboardingAt: 'education' });
    const { complete } = await start();
    await find(Name.education);
    const { navigate } = await import('#core/navigation');
    act(() => navigate(Name.phoneModelWarning, undefined, { shouldClearBackstack: true }));

    await complete(Name.phoneModelWarning);

    await find(Name.education);
  });

  test('returns to pairing when the band is reset', async () => {
    simulatedPhone.reset({ onboardingAt: 'finish' });
    const { oobeNavigateResetAccessory } = await start();
    await find(Name.finishSetup);

    await act(oobeNavigateResetAccessory);

    await find(Name.pairing);
    expect(storage.get('StoredAccessory')).toBeNull();
  });
});

test('a start that fails can be tried again, and offers to sign out', async () => {
  simulatedPhone.reset({ onboardingAt: 'put-on-band' });
  steps.refuse('KeyValueStore.getItem oobeProfile');
  const { lifecycle } = await start();
  await screen.findByRole('button', { name: 'Sign out' });
  expect(lifecycle()).not.toBe('oobeStart');

  steps.recover('KeyValueStore.getItem oobeProfile');
  await userEvent.click(screen.getByRole('button', { name: 'Try again' }));

  await find(Name.putOnBand);
});

test('an ended session resumes at its step, and a sign-out forgets all progress', async () => {
  simulatedPhone.reset({ onboardingAt: 'education' });
  await start();
  await find(Name.education);

  authentication.endSession();
  authentication.answerAutomatically({ accountId: 'maya' });
  await userEvent.click(await screen.findByRole('button', { name: 'Sign in' }));
  await find(Name.education);

  const { Authentication } = await import('#platform/authentication');
  await act(Authentication.logOut);
  expect(['oobeProfile', CHOSEN, VISITED].map(storage.get)).toEqual([null, null, null]);
  expect(await (await import('#onboarding/progress')).getOobeSavedProfile()).toBeUndefined();
});

describe('a second onboarding', () => {
  /**
   * Starts on home, with the data of a first onboarding that was stopped just before it deleted
   * them.
   */
  async function startOnHome(onboardingAt: OnboardingStep = 'finish') {
    simulatedPhone.reset({ onboardingAt, onboarded: true });
    const run = await start();
    await findHomeAlone();
    return run;
  }

  test('opens over the tabs on device selection, and backing out leaves all as it was', async () => {
    const { navigateToOOBE, lifecycle } = await startOnHome();

    await act(() => navigateToOOBE('ADD_OR_CHANGE_DEVICE'));
    await find(Name.deviceSelection);
    expect([storage.get(COMPLETED), lifecycle()]).toEqual(['TRUE', 'oobeStart']);
    expect(screen.queryByRole('tablist')).toBeNull();
    expect(metrics.values('startOOBEAddOrChangeDevice', 'Count')).toEqual([1]);

    act(() => systemBack.press());
    await findHomeAlone();
    await waitFor(() => expect(lifecycle()).toBe('mainExperience'));
    expect(storage.get(COMPLETED)).toBe('TRUE');
  });

  test.each<[string, OnboardingStep]>([
    ['with a band', 'finish'],
    ['without one', 'device-selection'],
  ])('that is stopped leads home at the next start, %s', async (_how, onboardingAt) => {
    const { navigateToOOBE } = await startOnHome(onboardingAt);
    await act(() => navigateToOOBE('ADD_OR_CHANGE_DEVICE'));
    await find(Name.deviceSelection);

    await start();
    await findHomeAlone();
  });

  test('goes on with the new device once the old one is removed, also for who backs out', async () => {
    const { navigateToOOBE, lifecycle, oobeResetAndDeregisterDevice } = await startOnHome();
    const { deviceType: namespace, serialNumber: identifier } = band.deviceInformation();
    const remove = () =>
      oobeResetAndDeregisterDevice(
        { two_word_device_name: 'Orvel Band' },
        { namespace, identifier },
      );
    await act(() => navigateToOOBE('ADD_OR_CHANGE_DEVICE'));
    await find(Name.deviceSelection);
    network.goOffline();
    await expect(act(remove)).rejects.toBeDefined();
    expect(storage.get(COMPLETED)).toBe('TRUE');

    network.goOnline();
    await act(remove);
    storage.set(CHOSEN, 'rossel');
    act(() => systemBack.press());
    await waitFor(() => expect(lifecycle()).toBe('mainExperience'));

    await start();
    await find(Name.deviceSelection);
    expect(storage.get(CHOSEN)).toBe('rossel');
  });

  test('leaves home to who had one of two devices removed, and set up no new one', async () => {
    const { oobeResetAndDeregisterDevice } = await startOnHome();
    simulatedPhone.devices.add();
    const { deviceType: namespace, serialNumber: identifier } = band.deviceInformation();
    await act(() =>
      oobeResetAndDeregisterDevice(
        { two_word_device_name: 'Orvel Band' },
        { namespace, identifier },
      ),
    );

    await start();
    await findHomeAlone();
  });

  test.each(['REPAIR', 'RESET'] as const)(
    "%s starts with the person's present profile, and ends on home",
    async (mode) => {
      const { navigateToOOBE, complete, lifecycle } = await startOnHome();
      const { userProfileContextValueBehaviorSubject: profile } = await import('#platform/persons');
      const birthday = { birthYear: 1980, birthMonth: 1, birthDay: 2 };
      const userProfile = { ...birthday, height: 1.9, weight: 90, sex: Sex.Male };

      await act(() => {
        profile.next({ ...profile.getValue(), userProfile });
        return navigateToOOBE(mode);
      });
      await find(Name.deviceSelection);
      expect(JSON.parse(storage.get('oobeProfile') ?? '')).toEqual({ ...userProfile, answers: {} });
      storage.set(CHOSEN, 'orvel_device_3');
      await complete(Name.deviceSelection, Name.bedside, Name.permissionRequest, Name.finishSetup);

      await findHomeAlone();
      expect(lifecycle()).toBe('mainExperience');
    },
  );

  test('keeps what was entered before backing out for a person whom the service knows nothing of', async () => {
    const { navigateToOOBE } = await startOnHome();
    const { userProfileContextValueBehaviorSubject: profile } = await import('#platform/persons');

    await act(() => {
      profile.next({ ...profile.getValue(), userProfile: {} });
      return navigateToOOBE('ADD_OR_CHANGE_DEVICE');
    });

    const { findEnteredProfile } = await import('#onboarding/progress');
    expect(await findEnteredProfile({})).toMatchObject({ birthYear: 1990, weight: 62 });
  });

  test("that can't be prepared shows a toast, and stays closed", async () => {
    const { navigateToDeviceSelection } = await startOnHome();
    steps.refuse(`KeyValueStore.removeItem ${CHOSEN}`);

    await act(navigateToDeviceSelection);

    await screen.findByText("We couldn't start the set-up. Please try again.");
    expect(screen.queryByTestId('onboarding')).toBeNull();
  });
});
