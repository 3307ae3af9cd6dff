import { beforeEach, describe, expect, test, vi } from 'vitest';

import { removeStoredAccessoryDeviceInforamtion } from '#connectivity/accessory';
import { getState } from '#core/store';
import { Authentication } from '#platform/authentication';
import { initializeFeatureGateHandler } from '#platform/configuration';
import { featureGateHandler } from '#platform/feature-gates';
import { TimeoutError } from '#platform/utilities';
import { simulatedPhone } from '#simulator/phone';

import { startToneStore } from '../../toneStore.fixtures';
import { getHasEverEnrolledFromStorage, setEnrollmentStatusToStorage } from '../band';
import {
  createVoiceProfile,
  deleteVoiceProfileFromStorage,
  ensureEnrollmentStatusInStatum,
  hasPhoneMicrophonePermission,
  hasPhoneMicrophonePermissionDetermined,
  recordEnrollmentSuccessMetric,
  requestPhoneMicrophonePermission,
  startEnrollingVoice,
  startEnrollingVoiceForAccessoryWithTimeout,
  stopEnrollingVoiceForAccessoryWithTimeout,
  storeVoiceProfile,
  storeVoiceProfileForAccessory,
} from './index';

const { analytics, band, metrics, permissions, platform, steps, voice } = simulatedPhone;
const MAYA = 'person-maya';

const status = () => getState().verrinDomain?.enrollment.enrollmentStatus;
const holders = () => [voice.of(MAYA).hasProfile, band.ear().profileOf !== null];

beforeEach(() => {
  vi.useFakeTimers();
  simulatedPhone.reset({ paired: true });
  startToneStore();
});

async function outcome<Answer>(promise: Promise<Answer>, ms = 5000): Promise<unknown> {
  const settled = promise.catch((error: unknown) => error);
  await vi.advanceTimersByTimeAsync(ms);
  return settled;
}

async function readPrompts() {
  await outcome(startEnrollingVoiceForAccessoryWithTimeout());
  await outcome(startEnrollingVoice(2));
  await outcome(createVoiceProfile());
}

describe('a band that is to listen to an enrolment', () => {
  test('is told to stop when it begins after the page has given up', async () => {
    const late = steps.stopBefore('VoiceProfileModule.startEnrollingVoiceForAccessory');
    const start = startEnrollingVoiceForAccessoryWithTimeout();
    expect(await outcome(start, 10_000)).toBeInstanceOf(TimeoutError);
    await outcome(stopEnrollingVoiceForAccessoryWithTimeout());
    late.goOn();
    await vi.advanceTimersByTimeAsync(1000);
    expect(band.ear().isEnrolling).toBe(false);
  });

  test('goes on listening when it begins late, during the next attempt', async () => {
    const late = steps.stopBefore('VoiceProfileModule.startEnrollingVoiceForAccessory');
    await outcome(startEnrollingVoiceForAccessoryWithTimeout(), 10_000);
    late.goOn();
    await outcome(startEnrollingVoiceForAccessoryWithTimeout());
    expect(band.ear().isEnrolling).toBe(true);
  });
});

describe('deleting the voice profile', () => {
  test('takes it from phone and band, with the settings that need it', async () => {
    voice.enrol({ isAllDay: true });
    await ensureEnrollmentStatusInStatum();
    expect(status()).toBe(true);
    expect(await deleteVoiceProfileFromStorage()).toBe(true);
    expect([status(), ...holders()]).toEqual([false, false, false]);
    expect(await getHasEverEnrolledFromStorage()).toBe(true);
  });

  test('fails when the band refuses, and is made up for at the next start', async () => {
    voice.enrol({ isAllDay: true });
    await ensureEnrollmentStatusInStatum();
    steps.refuse('ProfileDeleted', 1);
    expect(await deleteVoiceProfileFromStorage()).toBe(false);
    expect([status(), ...holders()]).toEqual([true, false, true]);

    startToneStore();
    await ensureEnrollmentStatusInStatum();
    await vi.advanceTimersByTimeAsync(1000);
    expect([status(), ...holders()]).toEqual([false, false, false]);
  });

  test("leaves the next person's status alone", async () => {
    voice.enrol();
    const stop = steps.stopAfter('VoiceProfileModule.deleteVoiceProfileFromStorage');
    const deletion = deleteVoiceProfileFromStorage();
    await stop.reached;
    await Authentication.clearCurrentPersonId();
    stop.goOn();
    await outcome(deletion);
    expect(status()).toBeNull();
  });

  test('also catches one that is still on its way to the band', async () => {
    await readPrompts();
    await outcome(storeVoiceProfile());
    const late = steps.stopAfter('VoiceProfileModule.storeVoiceProfileForAccessory');
    const storing = outcome(storeVoiceProfileForAccessory());
    await late.reached;
    await deleteVoiceProfileFromStorage();
    late.goOn();
    expect(await storing).toMatchObject({ name: 'VoiceProfileDeletedError' });
    expect(holders()).toEqual([false, false]);
  });
});

describe('after an enrolment', () => {
  test.each([
    ['that succeeded, the person is enrolled', true],
    ['that was cut off before its end, no half profile is left', false],
  ])('%s', async (_, isFinished) => {
    await readPrompts();
    await outcome(storeVoiceProfile());
    if (isFinished) {
      await outcome(storeVoiceProfileForAccessory());
      await setEnrollmentStatusToStorage(true);
    }

    startToneStore();
    await Promise.all([ensureEnrollmentStatusInStatum(), ensureEnrollmentStatusInStatum()]);
    await vi.advanceTimersByTimeAsync(1000);
    expect([status(), ...holders()]).toEqual([isFinished, isFinished, isFinished]);
  });
});

test.each(['android', 'ios'] as const)("%s asks for the phone's microphone", async (name) => {
  vi.useRealTimers();
  platform.set(name);
  expect(await hasPhoneMicrophonePermission()).toBe(false);
  expect(await hasPhoneMicrophonePermissionDetermined()).toBe(false);

  const answer = requestPhoneMicrophonePermission();
  await expect.poll(() => permissions.prompt.isOpen()).toBe(true);
  permissions.prompt.answer('never_ask_again');
  expect(await answer).toBe(false);
  expect(await hasPhoneMicrophonePermissionDetermined()).toBe(true);
  await expect
    .poll(() => analytics.events('system_permission_microphone_allow'))
    .toMatchObject([{ attributes: { setting_enabled: '0' } }]);

  permissions.set('microphone', 'granted');
  expect(await hasPhoneMicrophonePermission()).toBe(true);
});

test('enrolments are counted apart by who listens, and whether it is the first', async () => {
  initializeFeatureGateHandler(featureGateHandler);
  async function record() {
    recordEnrollmentSuccessMetric('Store');
    await vi.advanceTimersByTimeAsync(1000);
  }
  await record();
  await setEnrollmentStatusToStorage(true);
  await record();
  await removeStoredAccessoryDeviceInforamtion();
  await record();
  const names = metrics.list().map(({ methodName }) => methodName);
  expect(names.filter((name) => name.endsWith('.Store'))).toEqual([
    'VBMEnrollment.Store',
    'VBMReenrollment.Store',
    'VBMAppReenrollment.Store',
  ]);
});
