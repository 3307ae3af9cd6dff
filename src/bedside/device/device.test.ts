/*
 * Runs the bedside helpers on a simulated phone, which is reset to a paired state before each
 * test. The tests then change one thing about it, such as its devices, its current person or its
 * system, and check what the helpers answer or record. The tables for firmware versions and serial
 * numbers need no such state, only text.
 */
import { beforeEach, describe, expect, test } from 'vitest';

import {
  deviceInformationHandler,
  initializeDeviceInformationHandler,
} from '#connectivity/devices';
import { Authentication } from '#platform/authentication';
import { addPerson } from '#simulator/people';
import { simulatedPhone } from '#simulator/phone';

import { SAYRA_DEEP_LINKS } from './assistantLinks';
import { DSNRegex } from './DeviceConstants';
import { isOrvelSolvy } from './deviceQueries';
import { emitOOBEStatusEvent } from './events';
import { isAccessibilitySupported, isALSAdjustmentSupported } from './firmwareGates';
import { getHelpPageAddress } from './helpPages';
import {
  addOOBEAttempt,
  didUserTapFeedCard,
  forgetSetUp,
  getTimeOfOOBE,
  setTimeOfOOBE,
  setUserHasTappedFeedCard,
} from './setUpRecord';

const { analytics, devices, metrics, platform, steps } = simulatedPhone;

beforeEach(() => {
  simulatedPhone.reset({ paired: true });
  initializeDeviceInformationHandler(deviceInformationHandler);
});

test('a band is no bedside device, and neither is a list that can’t be read', async () => {
  expect(await isOrvelSolvy()).toBe(false);

  devices.add();
  expect(await isOrvelSolvy()).toBe(true);

  steps.refuse('DeviceInformationStore.getDevices');
  expect(await isOrvelSolvy()).toBe(false);
  // Finding no bedside device still counts as a successful read, so the first two calls record 1.
  // Only the refused read records 0.
  expect(metrics.values('getDevices', 'SuccessRate')).toEqual([1, 1, 0]);
});

// The prefix picks the thresholds, so 307390100 has an adjustable brightness while the higher
// 308000821 hasn't. The version '9' passes because its first character already beats the 3. A
// missing version becomes the empty text, which sorts below every threshold.
test.each([
  // Versions that begin with 307 are pre-release builds. They are compared as texts.
  ['307372419', false, false],
  ['307372420', true, false],
  ['307390100', true, true],
  ['308000820', false, false],
  ['308000821', true, false],
  ['311999999', true, false],
  ['312000000', true, true],
  ['9', true, true],
  ['', false, false],
  [undefined, false, false],
])('firmware %s has captions: %s, and an adjustable brightness: %s', (version, captions, light) => {
  expect(isAccessibilitySupported(version)).toBe(captions);
  expect(isALSAdjustmentSupported(version)).toBe(light);
});

// The second row splits into G, 0A1B2C3, 5, 32, 7 and 1WXV. The others fail at one part each: Y
// and Z at the end, 54 or 00 instead of 32, 8 instead of 7, and the letter O.
test.each([
  ['G0A1B2C353271XYZ', false],
  ['G0A1B2C353271WXV', true],
  ['G0A1B2C355471WXV', false],
  ['G0A1B2C350071WXV', false],
  ['G0A1B2C353281WXV', false],
  ['G0A1B2O353271WXV', false],
])('whether "%s" is a serial number: %s', (text, isOne) => {
  expect(new RegExp(`^${DSNRegex}$`).test(text)).toBe(isOne);
});

describe('the set-up record', () => {
  test('a first set-up is told apart from a third', async () => {
    for (const counter of ['1', '2', '3']) {
      // The attempt has to be counted first, because the event reads the stored count.
      await addOOBEAttempt();
      await emitOOBEStatusEvent('started');
      expect(analytics.events('STATUS').at(-1)?.attributes).toMatchObject({
        category: 'started',
        memberStatus: counter === '1' ? '1' : '0',
        counter,
      });
    }
  });

  test('cards that are tapped at once are all remembered, until the device is removed', async () => {
    await setTimeOfOOBE(5);
    // Both taps are stored at the same time. If each one read the record before the other had
    // written it, one card would be lost.
    await Promise.all(['guide', 'alarm'].map(setUserHasTappedFeedCard));
    expect(await Promise.all(['guide', 'alarm', 'light'].map(didUserTapFeedCard))).toEqual([
      true,
      true,
      false,
    ]);

    await forgetSetUp();
    expect(await didUserTapFeedCard('guide')).toBe(false);
    expect(await getTimeOfOOBE()).toBeNull();
  });

  test('it is nobody else’s', async () => {
    await setTimeOfOOBE(5);
    addPerson('maya', { id: 'person-theo', name: 'Theo', welvixEnrollmentStatus: 'ENROLLED' });
    await Authentication.setCurrentPersonId('person-theo');
    expect(await getTimeOfOOBE()).toBeNull();
  });
});

test.each([
  ['android', 'https://sayra.simulated.test/spa/index.html#v2/reminders-alarms-timers/'],
  ['ios', 'sayra://any#v2/reminders-alarms-timers/'],
] as const)('on %s, help and the assistant open as this phone needs them', (system, alarms) => {
  platform.set(system);
  for (const subject of ['setUp', 'wifi', 'deviceOffline'] as const) {
    expect(getHelpPageAddress(subject)).toMatch(
      new RegExp(`^https://survey\\.simulated\\.test/csad/workflow/bedside-.*-${system}$`),
    );
  }
  expect(SAYRA_DEEP_LINKS.SMART_ALARMS).toContain(alarms);
  expect(SAYRA_DEEP_LINKS.ROUTINES).toContain('behaviorId=bedtime&');
});
