import { act } from '@testing-library/react';
import { expect, test, vi } from 'vitest';

import { simulatedCloud, simulatedHealthData } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';
import { openPage, restartApplication, startOnEmptyHome } from '#simulator/testing';

import { MAYA, MAYAS_FILES } from './history.fixtures';

const { appState, files, storage } = simulatedPhone;
const kept = () => files.paths(`${MAYAS_FILES}/kept`).length;
const backedUp = () =>
  Object.keys(storage.entries()).filter((key) => key.startsWith('personFileCopy:'));
const sent = () =>
  simulatedCloud
    .service('bodyBackup')
    .requests()
    .filter(({ method }) => method === 'PUT').length;
const setBackup = (isOn: boolean) =>
  simulatedHealthData.setPrivacySettings(MAYA, { vbcOptInCloudStorage: isOn });

/** Starts with a scan whose photos have come from the backup. */
async function startWithBackup() {
  simulatedPhone.reset({ onboarded: true });
  simulatedHealthData.addBodyScans(MAYA, 1);
  setBackup(true);
  await startOnEmptyHome();
  await openPage('VBCResultPageNavigationWrapper', {});
  await vi.waitFor(() => expect(backedUp()).toHaveLength(6));
}

test.each([
  ['go with it while the backup is there', () => {}, 0],
  ['stay when another phone has turned the backup off meanwhile', () => setBackup(false), 6],
  ['stay when nobody can tell', () => simulatedCloud.service('healthData').refuse(503), 6],
])('at a sign-out the photos %s', async (_, happen, count) => {
  await startWithBackup();
  simulatedCloud.service('healthData').delay(300);
  happen();
  const { Authentication } = await import('#platform/authentication');
  await act(() => Authentication.logOut());
  expect(kept()).toBe(count);
});

test('a phone that runs on sends its photos once another one has turned the backup on', async () => {
  await startWithBackup();
  setBackup(false);
  await restartApplication();
  await vi.waitFor(() => expect(backedUp()).toEqual([]));
  expect(sent()).toBe(0);

  setBackup(true);
  act(() => appState.set('background'));
  act(() => appState.set('active'));
  await vi.waitFor(() => expect(sent()).toBe(6));
});
