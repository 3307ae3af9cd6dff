import { act, fireEvent, screen } from '@testing-library/react';
import { beforeEach, describe, expect, test, vi } from 'vitest';

import { simulatedHealthData } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';
import { openPage, startOnEmptyHome } from '#simulator/testing';

const { appState, band, permissions, platform, screenReader, steps, voice } = simulatedPhone;

const MAYA = 'person-maya';
const GENERIC_ERROR = "We couldn't make your voice ID";
const READING_ERROR = "We couldn't learn your voice";

const isShown = (text: string | RegExp) =>
  screen.queryAllByText(text).length > 0 || screen.queryAllByTestId(text).length > 0;

/** Lets time pass until the text shows, or is gone. */
async function see(text: string | RegExp, { seconds = 40, isGone = false } = {}) {
  for (let left = seconds * 2; left > 0 && isShown(text) === isGone; left -= 1) {
    await act(() => vi.advanceTimersByTimeAsync(500));
    await act(() => vi.dynamicImportSettled());
  }
  expect(isShown(text), `"${text}" shows`).toBe(!isGone);
}

const pass = (seconds: number) => act(() => vi.advanceTimersByTimeAsync(seconds * 1000));

async function press(testID: string, patience?: { seconds: number }) {
  await see(testID, patience);
  fireEvent.click(screen.getByTestId(testID));
  await pass(0.1);
}

async function start() {
  await startOnEmptyHome();
  await openPage('VbmOobe');
  vi.useFakeTimers({ shouldAdvanceTime: true });
}

/** Goes to the first prompt. */
async function begin() {
  await start();
  await press('dou-warning-continue');
  await press('startButton');
  await see('enrollment-prompt-text');
}

/** Checks that neither phone nor band listens, and that no profile is left. */
async function expectNothingLeft() {
  await pass(3);
  expect(voice.of(MAYA)).toMatchObject({ hasProfile: false, promptSounds: 0 });
  expect(band.ear()).toMatchObject({ isEnrolling: false, profileOf: null });
}

beforeEach(() => {
  simulatedPhone.reset({ paired: true });
  permissions.set('microphone', 'granted');
  return () => void vi.useRealTimers();
});

test('the band learns a voice from six prompts, and listens to them alone', async () => {
  band.mute(true);
  await start();
  await press('dou-warning-continue');
  await see('tryAgainButton', { seconds: 70 });
  band.mute(false);
  await see('The microphone is on');
  await press('startButton');
  await see('6 of 6');
  expect(band.ear().isEnrolling).toBe(true);
  await see('Making your voice ID');
  await pass(0.5);
  expect(band.ear().isEnrolling).toBe(false);

  await see('Your voice ID is ready');
  act(() => appState.set('background'));
  act(() => appState.set('active'));
  await see('When may your band listen?');
  expect(voice.of(MAYA)).toMatchObject({ hasProfile: true, promptSounds: 0 });
  expect(band.ear()).toMatchObject({ profileOf: MAYA, windows: [], isAllDay: false });

  await press('schedule-oobe-skip');
  await press('schedule-oobe-skip-confirm');
  await see('When may your band listen?', { isGone: true });
});

test('the settings know the hours that were chosen with a voice ID made from there', async () => {
  await startOnEmptyHome();
  fireEvent.click(await screen.findByRole('tab', { name: 'Settings' }));
  fireEvent.click(await screen.findByRole('button', { name: /^Voice tone/ }));
  vi.useFakeTimers({ shouldAdvanceTime: true });
  await press('vbm-settings-enroll-button');
  await press('dou-warning-continue');
  await press('startButton');
  await see('When may your band listen?', { seconds: 60 });
  // The page beneath has a switch with this name, too.
  const findSwitch = () => screen.getAllByRole('switch', { name: 'All day' }).at(-1);
  fireEvent.click(findSwitch() ?? document.body);
  await pass(3);
  expect(band.ear().isAllDay).toBe(true);
  await press('schedule-oobe-continue');
  await see('When may your band listen?', { isGone: true });
  await pass(1);
  expect(findSwitch()?.getAttribute('aria-checked')).toBe('true');
  expect(isShown(/No hours chosen/)).toBe(false);
});

async function takeAway() {
  const { back } = await import('#core/navigation');
  act(back);
  await pass(1);
}

const openAnother = async () => {
  await openPage('VBMBandBatteryPage');
  return takeAway;
};

async function sendAway() {
  act(() => appState.set('background'));
  return async () => {
    act(() => appState.set('active'));
  };
}

test.each([
  ['another page', openAnother],
  ['another application', sendAway],
])('%s in front interrupts one prompt, and no more', async (_, leave) => {
  await begin();
  await see('3 of 6');
  const comeBack = await leave();
  await pass(20);
  expect(band.ear().isEnrolling).toBe(false);
  await comeBack();
  expect(isShown('3 of 6')).toBe(true);

  await see('Making your voice ID');
  const comeBackAgain = await leave();
  await pass(20);
  await comeBackAgain();
  await see('Your voice ID is ready', { seconds: 1 });
  await see('When may your band listen?');
});

test('a band that is slow to stop listens all the same to who is back at once', async () => {
  await begin();
  const late = steps.stopBefore('VoiceProfileModule.stopEnrollingVoiceForAccessory');
  const comeBack = await sendAway();
  await pass(0.1);
  await comeBack();
  await pass(1);
  late.goOn();
  await see('2 of 6');
  expect(band.ear().isEnrolling).toBe(true);
});

test('what has been read is made into a profile, though the page is gone', async () => {
  await begin();
  await see('Making your voice ID');
  await takeAway();
  await pass(10);
  expect(voice.of(MAYA)).toMatchObject({ hasProfile: true, promptSounds: 0 });
  expect(band.ear()).toMatchObject({ profileOf: MAYA, isEnrolling: false });
  expect(isShown('When may your band listen?')).toBe(false);
});

test('a phone that takes long over a voice ID says so, and makes it all the same', async () => {
  platform.set('android');
  await begin();
  const creation = steps.stopBefore('VoiceProfileModule.createVoiceProfile');
  const validation = steps.stopBefore('VoiceProfileModule.validateVoiceProfile');
  await see('Making your voice ID');
  const isTold = () =>
    screen.getByText(/takes a little longer/).getAttribute('aria-hidden') !== 'true';
  await pass(25);
  expect(isTold()).toBe(false);
  await pass(35);
  expect(isTold()).toBe(true);
  creation.goOn();
  await pass(45);
  validation.goOn();
  await see('Your voice ID is ready');
  expect(voice.of(MAYA).hasProfile).toBe(true);
});

test.each(['createVoiceProfile', 'storeVoiceProfile'])(
  'a phone that sleeps during %s goes on with the voice ID afterwards',
  async (step) => {
    await begin();
    const making = steps.stopBefore(`VoiceProfileModule.${step}`);
    await see('Making your voice ID');
    await making.reached;
    act(() => appState.set('background'));
    await pass(5 * 60);
    act(() => appState.set('active'));
    await pass(5);
    making.goOn();
    await see('Your voice ID is ready');
  },
);

describe('an enrolment that ends early leaves nothing', () => {
  test('a prompt that is not heard is read again, or all is put off', async () => {
    await begin();
    voice.mumble(2);
    await press('NoVoiceErrorBottomSheetCancel');
    await see('enrollment-listening');
    await see('enrollment-listening', { isGone: true });
    await press('NoVoiceErrorBottomSheetConfirm');
    await see('enrollment-prompt-text', { isGone: true });
    await expectNothingLeft();
  });

  test('it is put off while somebody reads', async () => {
    await begin();
    // The page beneath has this button, too.
    const [button = document.body] = screen.getAllByTestId('vbmSetUpLaterButton').toReversed();
    fireEvent.click(button);
    await pass(1);
    expect(band.ear().isEnrolling).toBe(false);
    await press('SkipEnrollmentConfirmationBottomSheetConfirm');
    await see('enrollment-prompt-text', { isGone: true });
    await expectNothingLeft();
  });

  test('its page is taken away while somebody reads', async () => {
    await begin();
    await takeAway();
    await expectNothingLeft();
  });

  test('the band is lost while somebody reads', async () => {
    await begin();
    band.leaveReach();
    await see(GENERIC_ERROR, { seconds: 10 });
    band.enterReach();
    await expectNothingLeft();
  });

  test.each([
    ['createVoiceProfile', GENERIC_ERROR],
    ['validateVoiceProfile', READING_ERROR],
    ['storeVoiceProfile', GENERIC_ERROR],
  ])('%s fails', async (operation, title) => {
    await begin();
    steps.refuse(`VoiceProfileModule.${operation}`, 1);
    await see(title);
    await expectNothingLeft();
  });

  test('the band does not enter in three tries, and enters late', async () => {
    await start();
    await press('dou-warning-continue');
    await see('startButton');
    const late = steps.stopBefore('VoiceProfileModule.startEnrollingVoiceForAccessory');
    await press('startButton');
    await pass(1);
    act(() => appState.set('background'));
    act(() => appState.set('active'));
    await see(GENERIC_ERROR);
    late.goOn();
    await expectNothingLeft();

    await press('enrollment-error-try-again');
    steps.refuse('VoiceProfileModule.startEnrollingVoiceForAccessory', 3);
    await press('startButton');
    await see(GENERIC_ERROR);
    await press('enrollment-error-later');
    await see(GENERIC_ERROR, { isGone: true });
  });
});

test("a band that doesn't take the finished voice ID gets it later", async () => {
  await begin();
  steps.refuse('VoiceProfileModule.storeVoiceProfileForAccessory', 1);
  await see('Your voice ID is ready');
  await see('When may your band listen?');
  expect([voice.of(MAYA).hasProfile, band.ear().profileOf]).toEqual([true, null]);

  act(() => band.leaveReach());
  await pass(1);
  act(() => band.enterReach());
  await pass(10);
  expect(band.ear().profileOf).toBe(MAYA);
});

test('who has a voice ID keeps it when another enrolment is put off', async () => {
  voice.enrol();
  await begin();
  await takeAway();
  await pass(3);
  expect([voice.of(MAYA).hasProfile, band.ear().profileOf]).toEqual([true, MAYA]);
});

test('who deletes their voice ID on the day of their first conversation is no stranger', async () => {
  voice.enrol();
  await startOnEmptyHome();
  await openPage('VBMReEnrollmentPage');
  vi.useFakeTimers({ shouldAdvanceTime: true });
  await pass(10);
  simulatedHealthData.addToneDay(MAYA, '2025-06-13', { count: 1 });
  await press('vbm-delete-voice-id');
  await press('vbm-delete-voice-id-confirm');
  await see('vbm-re-enroll-button');
});

test('a band that was muted meanwhile says so before it is asked', async () => {
  await start();
  await press('dou-warning-continue');
  await see('startButton');
  band.mute(true);
  await pass(1);
  await press('startButton');
  await see(/Turn on the microphone/);
  expect(screen.getByTestId('enrollmentAccessoryTryAgainButton')).toHaveProperty('disabled', true);
  band.mute(false);
  await pass(1);
  await press('enrollmentAccessoryTryAgainButton');
  await see('enrollment-prompt-text');
});

test('a band that is deleting sound is waited for', async () => {
  await start();
  band.setStates({ AudioCapturePossible: 32 });
  await press('dou-warning-continue');
  await see('Your band is getting ready');
  await press('continueButton', { seconds: 70 });
  band.setStates({ AudioCapturePossible: 0 });
  await see('startButton');
});

test('a refused microphone has its page, which goes on once it is allowed', async () => {
  platform.set('ios');
  permissions.set('microphone', 'never_ask_again');
  await start();
  await press('dou-warning-continue');
  await see('GoToSettings');
  act(() => appState.set('background'));
  permissions.set('microphone', 'granted');
  act(() => appState.set('active'));
  await see('startButton');
});

test('with a screen reader, each prompt waits, and each state is announced', async () => {
  screenReader.turn('on');
  await start();
  await press('dou-warning-continue');
  await press('continue-button');
  await press('startButton');
  await see('start-reading-button');
  await pass(10);
  await press('start-reading-button');
  await see('2 of 6');
  await see('start-reading-button');
  expect(screenReader.announcements()).toEqual(
    expect.arrayContaining(['Please wait', 'Listening', 'Heard']),
  );
});

test('without a band that can listen, the phone does, and there are no hours to choose', async () => {
  simulatedPhone.reset({ onboarded: true });
  permissions.set('microphone', 'granted');
  await start();
  await press('startButton');
  await see('Your voice ID is ready');
  await see('Your voice ID is ready', { isGone: true });
  expect(isShown('When may your band listen?')).toBe(false);
  expect(voice.of(MAYA)).toMatchObject({ hasProfile: true, promptSounds: 0 });
});

test.each([
  ['Insights', 'Home'],
  ['Hub', 'Health'],
  ['LiveMode', 'Live'],
  ['Settings', 'Settings'],
] as const)(
  'who entered from "%s" and puts it off is back on the tab "%s"',
  async (origin, tab) => {
    await start();
    const [{ dispatch }, { verrinDomainActionCreators }] = await Promise.all([
      import('#core/store'),
      import('../../store'),
    ]);
    act(() => dispatch(verrinDomainActionCreators.setEnrollmentOrigin(origin)));
    await press('dou-warning-later');
    await see('dou-warning-later', { isGone: true });
    expect(screen.getByRole('tab', { name: tab, selected: true })).toBeDefined();
  },
);
