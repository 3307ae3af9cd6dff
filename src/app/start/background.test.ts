import { act, screen, waitFor } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';

import { ONE_MINUTE_MS } from '#platform/utilities';
import { simulatedHealthData } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';
import { openPage, seeHome, startApplication } from '#simulator/testing';

import { findTabInFront } from '../app.fixtures';

const { appState, band, clock, links, steps, voice } = simulatedPhone;

const MAYA = 'person-maya';
const listRequests = () => steps.list().filter((step) => step.split(' ')[0]?.includes('/'));
const listWorkouts = () => simulatedHealthData.sessionsOf(MAYA);
const minutesOf = ({ startTime = '', endTime = '' } = {}) =>
  Math.round((Date.parse(endTime) - Date.parse(startTime)) / ONE_MINUTE_MS);
const look = () => act(() => appState.set('active'));

/**
 * Starts the application in the background, as the phone does for the band. Resolves when the band
 * can deliver its data.
 */
async function startInBackground() {
  appState.set('background');
  steps.clear();
  await startApplication();
  await waitFor(() => expect(steps.list()).toContain('BivoModule.deliverKeptRequests'));
  await vi.dynamicImportSettled();
}

beforeEach(() => simulatedPhone.reset({ paired: true }));

test('a start in the background draws nothing and asks no service, and home shows once somebody looks', async () => {
  await startInBackground();
  expect([document.body.textContent, listRequests()]).toEqual(['', []]);

  look();
  await seeHome('Maya');
  await waitFor(() => expect(band.traces()).toHaveLength(1));
});

test('what the band reads in the background reaches the service, which is asked for nothing else', async () => {
  band.record({ minutes: 60 });
  await startInBackground();
  const { NativeSyncOrchestrator } = await import('#native');
  await NativeSyncOrchestrator.initiateSync(band.accessory, 'TEST');

  await waitFor(() => expect(band.traces().at(-1)?.phase).toBe('ended'));
  expect(simulatedHealthData.recordsOf(MAYA)).not.toEqual([]);
  expect(listRequests().filter((step) => !step.includes(' Put'))).toEqual([]);
});

test('what the band has heard in the background reaches the service', async () => {
  voice.enrol({ isAllDay: true });
  band.hear({ minutes: 5, moods: ['happy'] });
  await startInBackground();
  const { NativeSyncOrchestrator } = await import('#native');
  await NativeSyncOrchestrator.initiateSync(band.accessory, 'TEST');

  await waitFor(() => expect(simulatedHealthData.toneSessionsOf(MAYA)).toHaveLength(1));
});

test('a workout on the band in the background is stored with its end', async () => {
  await startInBackground();
  band.startWorkout();
  await waitFor(() => expect(listWorkouts()).toHaveLength(1));
  clock.jump(20 * ONE_MINUTE_MS);
  band.stopWorkout();
  await waitFor(() => expect(minutesOf(listWorkouts()[0])).toBe(20));
});

test('a workout on the phone that the system has closed shows its page once somebody looks', async () => {
  await startApplication();
  await openPage('LiveWorkoutOngoingSessionPage', { sessionSubtype: 'Running' });
  await screen.findByRole('button', { name: 'Pause' });

  await startInBackground();
  look();
  await screen.findByRole('button', { name: 'Pause' });
});

test('a link that brings the application forward opens its page', async () => {
  await startInBackground();
  act(() => links.tap('orvel://main/settings/SettingsPage'));
  await findTabInFront('Settings');
});
