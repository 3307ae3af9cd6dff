// The application may run on for the band without any screen, and get another one later. Android also
// makes a new one for another language.
import { act, cleanup, render, screen } from '@testing-library/react';
import { createElement } from 'react';
import { test } from 'vitest';

import { simulatedPhone } from '#simulator/phone';
import { killApplication, launch, openPage, seeHome, startApplication } from '#simulator/testing';

import { findTabInFront } from '../app.fixtures';

const { appState, links } = simulatedPhone;
const LINK = 'orvel://main/settings/SettingsPage';

function endScreen() {
  act(() => appState.set('background'));
  cleanup();
}

async function addScreen() {
  const { App } = await import('..');
  render(createElement(App));
  act(() => appState.set('active'));
}

async function findWorkout() {
  await screen.findByRole('button', { name: 'Pause' });
}

test.each([
  ['ios', links.tap],
  ['android', links.tapForNextActivity],
] as const)('each link that brings a screen on %s opens its page, once', async (system, tap) => {
  simulatedPhone.reset({ paired: true });
  simulatedPhone.platform.set(system);
  killApplication();
  links.tap(LINK);
  await startApplication();
  await findTabInFront('Settings');

  endScreen();
  await addScreen();
  await findTabInFront('Home');

  endScreen();
  act(() => tap(LINK));
  await addScreen();
  await findTabInFront('Settings');
});

test('a link that brings the first screen opens its page, if the band has started the application', async () => {
  simulatedPhone.reset({ paired: true });
  simulatedPhone.platform.set('ios');
  appState.set('background');
  const { initializeApp } = await launch(() => import('#app'));
  initializeApp();

  act(() => links.tap(LINK));
  await addScreen();
  await findTabInFront('Settings');
});

test('a workout that went on without a screen has its page on the next one', async () => {
  simulatedPhone.reset({ paired: true });
  await startApplication();
  await seeHome('Maya');
  await openPage('LiveWorkoutOngoingSessionPage', { sessionSubtype: 'Running' });
  await findWorkout();

  endScreen();
  await addScreen();
  await findWorkout();
});
