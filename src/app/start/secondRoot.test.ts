import { act, cleanup, render, screen } from '@testing-library/react';
import { createElement } from 'react';
import { beforeEach, expect, test } from 'vitest';

import { simulatedPhone } from '#simulator/phone';
import { openPage, seeHome, startApplication } from '#simulator/testing';

import { findTabInFront } from '../app.fixtures';

const { appState, links } = simulatedPhone;

beforeEach(async () => {
  simulatedPhone.reset({ paired: true });
  await startApplication();
  await seeHome('Maya');
});

/** Android ends the activity, as after a swipe among the recent ones, while the band's service runs. */
function endActivity() {
  act(() => appState.set('background'));
  cleanup();
}

async function startActivity() {
  const { App } = await import('..');
  render(createElement(App));
  act(() => appState.set('active'));
}

test('a workout that went on without an activity has its page in the next one', async () => {
  await openPage('LiveWorkoutOngoingSessionPage', { sessionSubtype: 'Running' });
  await screen.findByRole('button', { name: 'Pause' });

  endActivity();
  await startActivity();
  await screen.findByRole('button', { name: 'Pause' });
});

test('a link that starts another activity opens its page, once', async () => {
  endActivity();
  links.tap('orvel://main/settings/SettingsPage');
  await startActivity();
  await findTabInFront('Settings');

  endActivity();
  await startActivity();
  await findTabInFront('Home');
  expect(screen.queryByRole('tab', { name: 'Settings', selected: true })).toBeNull();
});

test('an activity that begins before the last one is destroyed works', async () => {
  act(() => appState.set('background'));
  const last = screen.getAllByRole('tab')[0]?.closest('body > div');
  const { App } = await import('..');
  const next = render(createElement(App));
  act(() => appState.set('active'));
  await seeHome('Maya');
  expect(last?.textContent).toBe('');

  await openPage('LiveWorkoutOngoingSessionPage', { sessionSubtype: 'Running' });
  await next.findByRole('button', { name: 'Pause' });
});
