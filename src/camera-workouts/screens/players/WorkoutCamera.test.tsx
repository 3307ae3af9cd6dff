import { act, screen } from '@testing-library/react';
import { expect, test } from 'vitest';

import { domainState } from '#camera-workouts/base';
import { ZNCameraManager, cameraNativeEvents } from '#native';
import { simulatedPhone } from '#simulator/phone';

import { actions, change, pass, renderInWorkout } from './inWorkout.fixtures';
import { WorkoutCamera } from './WorkoutCamera';

const { appState, camera, permissions } = simulatedPhone;

const stopModule = () => ZNCameraManager.stopModule();

async function film(isRealModuleAvailable = true) {
  permissions.set('camera', 'granted');
  const cameraManager = { isRealModuleAvailable, stopModule };
  await renderInWorkout(<WorkoutCamera cameraManager={cameraManager} />, 'LEVELER');
  await pass(1);
}

test('the camera is on until the last round is done, and again after the background', async () => {
  let timesOpened = 0;
  cameraNativeEvents.cameraModuleInitialized(() => (timesOpened += 1));
  await film();
  expect(camera.status()).toBe('on');

  await change(actions.setExperienceStage('WARMUP'));
  expect(camera.status()).toBe('on');

  act(() => appState.set('background'));
  await pass(1);
  expect(camera.status()).toBe('off');
  act(() => appState.set('active'));
  await pass(1);
  expect(camera.status()).toBe('on');
  expect(timesOpened).toBe(2);

  await change(actions.setExperienceStage('COOLDOWN'));
  expect(camera.status()).toBe('off');
});

test('without permission, or once the workout is left, nobody is filmed', async () => {
  await film();
  act(() => domainState.next('exiting'));
  await pass(1);
  expect(camera.status()).toBe('off');

  act(() => domainState.next('active'));
  await change(actions.setCameraPermissionStatus('blocked'));
  expect(camera.status()).toBe('off');
});

test('a phone without the camera module shows a placeholder', async () => {
  await film(false);
  expect(screen.getByText(/CAMERA/).textContent).toBe('CAMERA\nPREVIEW\nNOT\nAVAILABLE');
});
