import { act, screen } from '@testing-library/react';
import { userEvent } from '@testing-library/user-event';
import { encode } from 'js-base64';
import { beforeEach, describe, expect, test, vi } from 'vitest';

import { simulatedBodyScan, simulatedCloud, simulatedHealthData } from '#simulator/cloud';
import { addPerson } from '#simulator/people';
import { simulatedPhone } from '#simulator/phone';
import {
  openPage,
  restartApplication,
  startApplication,
  startOnEmptyHome,
} from '#simulator/testing';

import { MAYA, MAYAS_FILES, THEO } from './history/history.fixtures';

const { authentication, files, log, network } = simulatedPhone;

/** Uses the authentication of the present run. */
const signIn = async () => (await import('#platform/authentication')).Authentication;

async function switchTo(personId: string) {
  await (await signIn()).setCurrentPersonId(personId);
}

beforeEach(() => {
  simulatedPhone.reset({ onboarded: true });
  addPerson('maya', { id: THEO, name: 'Theo', welvixEnrollmentStatus: 'ENROLLED' });
});

test("who comes before home's first figures takes over nothing that the last person has chosen, and that one finds it again", async () => {
  await startApplication();
  await openPage('VBCResultPageNavigationWrapper', {});
  const { fetchVisibilitySetting, storeVisibilitySetting } =
    await import('./results/body/visibilitySettings');
  await storeVisibilitySetting('isImageVisible', true);
  expect(await fetchVisibilitySetting('isImageVisible')).toBe(true);

  await restartApplication();
  await switchTo(THEO);
  const settings = await import('./results/body/visibilitySettings');
  expect(await settings.fetchVisibilitySetting('isImageVisible')).toBe(false);

  await switchTo(MAYA);
  expect(await settings.fetchVisibilitySetting('isImageVisible')).toBe(true);
});

describe('who turns the photo backup off', () => {
  const kept = () => files.paths(`${MAYAS_FILES}/kept`);
  const hasBackup = () => simulatedHealthData.privacySettingsOf(MAYA)?.vbcOptInCloudStorage;
  const press = async (name: string) =>
    userEvent.click(await screen.findByRole('button', { name }));

  /** Turns the backup off on a phone that has never seen the earlier scans. */
  async function turnOff() {
    simulatedHealthData.addBodyScans(MAYA, 3);
    simulatedHealthData.setPrivacySettings(MAYA, { vbcOptInCloudStorage: true });
    await startOnEmptyHome();
    await openPage('HealthDataPage');
    const backup = { name: 'Back up body scans', checked: true, busy: false };
    await userEvent.click(await screen.findByRole('switch', backup));
    await press('Turn off');
  }

  test('has the files of all earlier scans on the phone, also after a sign-out', async () => {
    await turnOff();
    await vi.waitFor(() => expect(hasBackup()).toBe(false));
    // Two of the scans are by the camera, with four photos and two model files each.
    expect(kept()).toHaveLength(12);

    await restartApplication();
    authentication.answerAutomatically({ accountId: 'maya' });
    await (await signIn()).logOut();
    expect(kept()).toHaveLength(12);
  });

  test('is asked first when some of them would be lost', async () => {
    const service = simulatedCloud.service('bodyBackup');
    service.refuse(400);
    await turnOff();
    await screen.findByText('Some images would be lost');
    expect(hasBackup()).toBe(true);

    service.recover();
    await press('Try again');
    await vi.waitFor(() => expect(hasBackup()).toBe(false));
    expect(kept()).toHaveLength(12);
  });
});

/**
 * Leaves a scan behind, as when the application is killed while the person waits for the result.
 */
function leaveTurnedScan() {
  const put = (name: string, content: string) =>
    files.put(`${MAYAS_FILES}/pending/waiting/${name}`, { size: content.length, content });
  for (const side of ['front', 'left', 'back']) put(`waiting-${side}Image.jpg`, 'cGljdHVyZQ==');
  put('scan.json', encode(JSON.stringify({ takenAt: '2025-06-13T14:58:00.000+02:00' })));
}

test.each([
  [
    'another person of the household was current meanwhile',
    async () => {
      await switchTo(THEO);
      await switchTo(MAYA);
    },
  ],
  [
    'its person had to sign in anew',
    async () => {
      authentication.answerAutomatically({ accountId: 'maya' });
      authentication.endSession();
      await (await signIn()).logIn();
    },
  ],
])('a scan whose result is still to come has it, though %s', async (_, change) => {
  leaveTurnedScan();
  simulatedBodyScan.setComputing({ takesMs: 3_600_000 });
  await startApplication();
  const isUnderWay = () => log.messages().join().includes('Requesting vbc score');
  await expect.poll(isUnderWay).toBe(true);
  simulatedBodyScan.setComputing({ takesMs: 100 });
  await change();

  await expect.poll(() => simulatedHealthData.bodyScansOf(MAYA)).toHaveLength(1);
  expect(simulatedHealthData.bodyScansOf(THEO)).toEqual([]);
  // Four photos and a note wait for the scan to go on.
  await expect.poll(() => files.paths(`${MAYAS_FILES}/kept`)).toHaveLength(5);
});

test('whose first result is on its way is told so, and invited to another scan once it is refused', async () => {
  leaveTurnedScan();
  const service = simulatedCloud.service('bodyScan');
  service.refuse(503);
  await startOnEmptyHome();
  await openPage('StartupFlowNavigationWrapper');
  await screen.findByText('Your result is on its way');
  expect(screen.queryByTestId('takeFirstScan')).toBeNull();

  simulatedBodyScan.setComputing({ takesMs: 0, fails: true });
  service.recover();
  act(() => network.goOffline());
  act(() => network.goOnline());
  await screen.findByTestId('takeFirstScan');
  expect(screen.queryByText('Your result is on its way')).toBeNull();
});
