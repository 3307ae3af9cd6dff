import { beforeAll, beforeEach, expect, test, vi } from 'vitest';

import { setBooleanState } from '#connectivity/accessory';
import { getState } from '#core/store';
import { Authentication } from '#platform/authentication';
import { initializeFeatureGateHandler } from '#platform/configuration';
import { featureGateHandler } from '#platform/feature-gates';
import { addPerson } from '#simulator/people';
import { simulatedPhone } from '#simulator/phone';

import { afterSync } from '../../start/afterSync';
import { listenToBand } from '../../start/listeners';
import { startTone } from '../../start/startTone';
import { startToneStore } from '../../toneStore.fixtures';
import { UserSettings } from '../band';
import { deleteVoiceProfileFromStorage } from './enrollmentStatus';
import { matchBand } from './matchBand';

const { band, steps, voice } = simulatedPhone;

const HOURS = [{ startTimeFromMidnightSecsLocal: 0, endTimeFromMidnightSecsLocal: 86_400 }];
const MAYA = 'person-maya';
const THEO = 'person-theo';

const isIntended = () => getState().verrinDomain?.accessory.deviceAudioCaptureIntended;

async function pass() {
  await vi.advanceTimersByTimeAsync(1000);
  await vi.dynamicImportSettled();
  await vi.advanceTimersByTimeAsync(30_000);
}

async function reconnect() {
  band.leaveReach();
  await pass();
  band.enterReach();
  await pass();
}

/** Changes the person, and lets the store follow as `initialize` does. */
async function change(personId: string) {
  const changing = Authentication.setCurrentPersonId(personId);
  startToneStore();
  await pass();
  await changing;
}

beforeAll(listenToBand);

beforeEach(async () => {
  vi.useFakeTimers();
  simulatedPhone.reset({ paired: true });
  addPerson('maya', { id: THEO, name: 'Theo', welvixEnrollmentStatus: 'ENROLLED' });
  initializeFeatureGateHandler(featureGateHandler);
  startToneStore();
  voice.enrol({ windows: HOURS });
  startTone();
  // Only the first start of a run does this by itself.
  void matchBand();
  await pass();
});

async function lend() {
  band.factoryReset();
  band.pair();
  await reconnect();
}

test('a band that has lost its wearer gets all that they have set', async () => {
  expect(isIntended()).toBe(true);
  const choice = UserSettings.setAdcScheduleFrequency('lowFreq');
  await pass();
  await choice;
  await lend();
  expect(band.ear()).toMatchObject({
    profileOf: MAYA,
    windows: HOURS,
    frequency: 'lowFreq',
    isAllDay: false,
  });
  expect([isIntended(), band.hear()]).toEqual([true, true]);
});

test.each([
  'VoiceProfileModule.storeVoiceProfileForAccessory',
  'UserSettingsModule.setAdcTimeWindows',
])('while it refuses %s, that is known, and tried again', async (step) => {
  steps.refuse(step, 1);
  await lend();
  expect([isIntended(), band.hear()]).toEqual([false, false]);

  void afterSync();
  await pass();
  expect([isIntended(), band.hear()]).toEqual([true, true]);
});

test.each([
  ['near', () => {}],
  ['away', () => band.leaveReach()],
])(
  'a band that is %s stops listening when its wearer changes, until they return',
  async (_, leave) => {
    leave();
    await change(THEO);
    band.enterReach();
    await pass();
    expect([isIntended(), band.hear()]).toEqual([null, false]);

    await change(MAYA);
    expect([isIntended(), band.hear()]).toEqual([true, true]);
    expect(band.ear()).toMatchObject({ profileOf: MAYA, windows: HOURS });
    expect(voice.of(MAYA).hasProfile).toBe(true);
  },
);

test('a band that missed that the voice was forgotten hears of it when it connects', async () => {
  band.leaveReach();
  const forgetting = deleteVoiceProfileFromStorage();
  await pass();
  expect(await forgetting).toBe(true);
  band.enterReach();
  await pass();
  // The state of a band that has never been told of the voice.
  const missing = setBooleanState(band.accessory, 'AudioCaptureIntended', true);
  await pass();
  await missing;

  await reconnect();
  expect(band.state().states.AudioCaptureIntended).toBe(false);
});
