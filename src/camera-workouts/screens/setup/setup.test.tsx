import { act, fireEvent, screen, within } from '@testing-library/react';
import { expect, test } from 'vitest';

import { storage } from '#camera-workouts/base';
import { getAiwState } from '#camera-workouts/slice';
import { SetupPrecondition, WorkoutPrecondition } from '#camera-workouts/vocabulary';
import { aiwManifest } from '#manifest/camera-workouts';
import { simulatedPhone } from '#simulator/phone';
import { renderPages } from '#simulator/testing';

import { actions, change, pass, renderInWorkout } from '../players/inWorkout.fixtures';

const { appState, permissions, systemBack } = simulatedPhone;

async function showSetupPages(params: object, ...changes: Parameters<typeof change>) {
  const { reported } = await renderInWorkout(null, 'SETUP_PAGE');
  await change(...changes);
  await renderPages(aiwManifest.pages, 'AiwSetupPages', params, { keepsStore: true });
  await pass(0);
  return { reported, results: () => reported.filter((report) => report.startsWith('finished')) };
}

const title = () => screen.getByRole('heading').textContent;

async function press(name: string) {
  fireEvent.click(screen.getByRole('button', { name }));
  await pass(0);
}

const ALL = [...Object.values(SetupPrecondition), ...Object.values(WorkoutPrecondition)];

test('a newcomer settles one thing after the other', async () => {
  simulatedPhone.reset({ signedIn: true });
  const { results } = await showSetupPages({});
  expect(title()).toBe('Let your trainer see you');
  permissions.set('camera', 'never_ask_again');
  await press('Allow camera');
  expect(title()).toBe('Your trainer needs the camera');

  await press('Open settings');
  act(() => appState.set('background'));
  permissions.set('camera', 'granted');
  act(() => appState.set('active'));
  await pass(0);
  expect(title()).toBe('Train in front of a bigger screen');
  await press("Don't show again");
  expect(await storage.prod.showMirroringGuide.read()).toBe(false);

  expect(title()).toBe('How it works');
  await press('Skip video');
  expect(title()).toBe('Checking your phone');
  await change(actions.setIsDeviceCompatible(true));
  expect(title()).toBe('Ready?');
  expect(getAiwState().generalState.currentInstructionCard).toBe('FTUE_CHECKLIST');
  await press('Get started');
  expect([title(), ...results()]).toEqual(['Getting your workout ready']);

  await change(...ALL.map(actions.resolveWaiPrecondition));
  expect(results()).toEqual(['finished SETUP_PAGE']);
});

const PREPARED = [
  actions.setCameraPermissionStatus('granted'),
  actions.setShowMirroringGuide(false),
];

test.each([
  ['Train in front of a bigger screen', {}, [actions.setCameraPermissionStatus('granted')]],
  ['Ready?', { returnToSetupInstructions: true }, PREPARED],
])('the phone’s back button only closes the help of "%s"', async (card, params, changes) => {
  permissions.set('camera', 'granted');
  const { results } = await showSetupPages(params, ...changes);
  await change(actions.setIsDeviceCompatible(true));
  expect(title()).toBe(card);
  await press('Help');
  screen.getByRole('dialog');

  act(() => systemBack.press());
  expect([title(), screen.queryByRole('dialog'), ...results()]).toEqual([card, null]);
});

test("there is no way past a phone that isn't fast enough", async () => {
  permissions.set('camera', 'granted');
  const { results } = await showSetupPages({}, ...PREPARED, actions.setIsDeviceCompatible(false));
  expect(title()).toBe("This phone can't follow your movements");
  expect(screen.getAllByRole('button')).toHaveLength(2);
  await press('Back to programs');
  expect(results()).toEqual(['finished SETUP_PAGE EXIT']);
});

test('whoever comes back from the leveler reads the checklist alone, and its help', async () => {
  permissions.set('camera', 'granted');
  const { reported, results } = await showSetupPages(
    { returnToSetupInstructions: true },
    ...PREPARED,
    actions.setIsDeviceCompatible(true),
  );
  expect(title()).toBe('Ready?');
  await press('Help');
  for (const _slide of [1, 2, 3]) await press('Next');
  expect(reported.filter((report) => report.startsWith('impression Help'))).toEqual(
    ['Place', 'Phone', 'Light', 'Place'].map((name) => `impression Help${name} Help${name} CARD`),
  );
  fireEvent.click(within(screen.getByRole('dialog')).getByRole('button', { name: 'Get started' }));
  await pass(0);
  expect(results()).toEqual(['finished SETUP_PAGE']);
});
