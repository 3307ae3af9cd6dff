import { act, screen } from '@testing-library/react';
import { userEvent } from '@testing-library/user-event';
import { expect, test } from 'vitest';

import { simulatedCloud, simulatedHealthData } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';
import { openPage, restartApplication, startOnEmptyHome } from '#simulator/testing';

import { MAYA, MAYAS_FILES } from './history.fixtures';

const { files } = simulatedPhone;
const kept = () => files.paths(`${MAYAS_FILES}/kept`).length;
const hasBackup = () => simulatedHealthData.privacySettingsOf(MAYA)?.vbcOptInCloudStorage;

/** Turns the backup off with three scans in the backup alone. The answer to "off" never comes. */
async function turnOffWithoutAnswer() {
  simulatedPhone.reset({ onboarded: true });
  simulatedHealthData.addBodyScans(MAYA, 3);
  simulatedHealthData.setPrivacySettings(MAYA, { vbcOptInCloudStorage: true });
  await startOnEmptyHome();
  await openPage('HealthDataPage');
  const backup = { name: 'Back up body scans', checked: true, busy: false };
  await userEvent.click(await screen.findByRole('switch', backup));
  const stop = simulatedPhone.steps.stopAfter('CreateOrUpdatePrivacySettings');
  await userEvent.click(await screen.findByRole('button', { name: 'Turn off' }));
  await stop.reached;
  expect([hasBackup(), kept()]).toEqual([false, 12]);
}

async function signOut() {
  const { Authentication } = await import('#platform/authentication');
  await act(() => Authentication.logOut());
}

test('a sign-out leaves the photos whose backup is off, though the phone was never told so', async () => {
  await turnOffWithoutAnswer();
  await signOut();
  expect(kept()).toBe(12);
});

test('a sign-out leaves them after a kill too, while the service is down', async () => {
  await turnOffWithoutAnswer();
  simulatedCloud.service('healthData').refuse(503);
  await restartApplication();
  await signOut();
  expect(kept()).toBe(12);
});
