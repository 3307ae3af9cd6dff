/*
 * Renders the put-on and education workflows on a simulated phone and walks through them as a
 * person would. `show` fills the store, sets the feature treatment and mounts the workflow's
 * navigator, and `press` clicks controls by their accessible name. The tests then compare the
 * pages shown, the calls to `onComplete` and what the phone has stored.
 */
import { screen, waitFor } from '@testing-library/react';
import { userEvent } from '@testing-library/user-event';
import type { PropsWithChildren } from 'react';
import { expect, test, vi } from 'vitest';

import { OrvelDevice3Type, OrvelVistelDeviceType } from '#connectivity/devices';
import {
  commonAccessorySetDeviceInformation,
  commonInit,
  commonManifestStore,
  dispatch,
  initializeStatumFromManifests,
} from '#core/store';
import type { OobeWorkflowFactory } from '#onboarding/progress';
import { FeatureGateContext } from '#platform/configuration';
import { simulatedHealthData } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';
import { renderPages } from '#simulator/testing';

import { createEducationWorkflow, createPutOnBandWorkflow } from '.';

const { band, storage } = simulatedPhone;

/**
 * Spelled out instead of imported, so that a changed key fails here. Marks that are already stored
 * under the old key would no longer be found.
 */
const EDUCATION_FLAG = 'HAS_VISITED_CONNECTIVITY_EDUCATION_WORKFLOW';

async function show(createWorkflow: OobeWorkflowFactory, deviceType?: string, treatment = '') {
  initializeStatumFromManifests({ common: commonManifestStore });
  dispatch(commonInit());
  // Without a type nothing is dispatched, and the pages meet a band whose type the store doesn't
  // know yet.
  if (deviceType) {
    dispatch(commonAccessorySetDeviceInformation({ ...band.deviceInformation(), deviceType }));
  }
  const features = ['OOBEPutOnBandDeviceSpecificContent', 'UISyncAccessoryNotConnected'];
  // Both features get the same treatment, because the put-on pages read the first one and the
  // education pages the second. With 'T1', each of the two names maps to 'T1'.
  const gates = { treatmentData: Object.fromEntries(features.map((name) => [name, treatment])) };
  const Gates = ({ children }: PropsWithChildren) => (
    <FeatureGateContext value={gates}>{children}</FeatureGateContext>
  );

  const onComplete = vi.fn();
  const pages = { Workflow: { screen: createWorkflow({ onComplete }).getNavigator() } };
  await renderPages(pages, 'Workflow', undefined, { keepsStore: true, providers: [Gates] });
  return onComplete;
}

async function press(name: string, role = 'button') {
  // `findByRole` waits for the control, so a press may directly follow one that opens another
  // page.
  await userEvent.click(await screen.findByRole(role, { name }));
}

test.each([
  ['T1', ['Its light blinks to get your attention.']],
  ['T2', ['It vibrates to get your attention.']],
  ['C', []],
])('the chosen wrist is saved and explained, with the content of %s', async (treatment, extra) => {
  const onComplete = await show(createPutOnBandWorkflow, undefined, treatment);

  await press('Right wrist', 'radio');
  await press('Next');
  await screen.findByText(/on your right arm/);
  // The wait above makes sure that the page is there. `queryAllByText` gives an empty list instead
  // of throwing, so 'C' can prove that no extra step is shown.
  expect(screen.queryAllByText(/your attention/).map((one) => one.textContent)).toEqual(extra);
  await press('Next');

  expect(onComplete.mock.calls).toEqual([['OnboardingPutOnBandWorkflow', {}]]);
  // If no profile was stored, the empty string makes `JSON.parse` throw, which fails the test too.
  expect(JSON.parse(storage.get('oobeProfile') ?? '')).toMatchObject({ rosselWrist: 'Right' });
});

test('people who wore their band on the right before are shown the right', async () => {
  simulatedPhone.reset({ signedIn: true });
  simulatedHealthData.setProfile('person-maya', { rosselWrist: 'Right' });
  await show(createPutOnBandWorkflow);

  // Left is shown until the profile has been fetched, so this waits for the right one to become
  // checked.
  await screen.findByRole('radio', { name: 'Right wrist', checked: true });
  await press('Next');
  await screen.findByText(/on your right arm/);
});

test.each([
  [
    'an untold type',
    undefined,
    'Got it',
    ['Stay connected', 'Keep it paired', 'If it disconnects'],
  ],
  ['a screen', OrvelVistelDeviceType, 'Next', ['Sleep undisturbed']],
])('a band with %s has its own education', async (_what, deviceType, button, titles) => {
  const onComplete = await show(createEducationWorkflow, deviceType);

  for (const name of titles) {
    await screen.findByRole('heading', { name });
    // Only the first page lacks a way back, as it replaced the waiting page. For 'Stay connected'
    // both sides are true, for 'Keep it paired' both are false.
    expect(screen.queryByRole('button', { name: /back/i }) === null).toBe(name === titles[0]);
    expect(storage.get(EDUCATION_FLAG)).toBeNull();
    await press(button);
  }

  expect(onComplete.mock.calls).toEqual([['OnboardingEducationWorkflow', {}]]);
  // The workflow doesn't wait for this write before it completes, so the mark may arrive a little
  // later.
  await waitFor(() => expect(storage.get(EDUCATION_FLAG)).toBe('complete'));
});

test.each([
  ['C', /^The home page shows when your band last synced/],
  ['T1', /^A banner on the home page tells you/],
])('who gets "%s" is promised what home then does', async (treatment, promise) => {
  await show(createEducationWorkflow, band.deviceType, treatment);
  await press('Got it');
  await press('Got it');
  await screen.findByText(promise);
});

test('any other device has none', async () => {
  // No button is pressed: the initial view completes the workflow by itself, and does so without
  // storing the mark.
  const onComplete = await show(createEducationWorkflow, OrvelDevice3Type);

  expect(onComplete).toHaveBeenCalledOnce();
  expect(storage.get(EDUCATION_FLAG)).toBeNull();
});
