/*
 * Drives the voice journal page on the simulated phone: a recording that gives a figure, one
 * without speech, one that is cut off by leaving, and the page on Android. Before each test the
 * phone is reset to iOS with an enrolled voice and microphone permission, so a test changes only
 * what differs, and does so before it opens the page.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react';
import { beforeEach, expect, test } from 'vitest';

import { simulatedPhone } from '#simulator/phone';
import { openPage, startOnEmptyHome } from '#simulator/testing';

const { permissions, platform, voice, voiceRecording } = simulatedPhone;

const press = async (testID: string) => fireEvent.click(await screen.findByTestId(testID));

async function open() {
  await startOnEmptyHome();
  await openPage('VoiceJournalDebugPage');
}

beforeEach(() => {
  simulatedPhone.reset({ paired: true });
  platform.set('ios');
  permissions.set('microphone', 'granted');
  voice.enrol();
});

test('what was said gets a figure, and past reflections are one step on', async () => {
  await open();
  await press('start-recording-test');
  await press('stop-recording-test');
  const { textContent } = await screen.findByTestId('voice-journal-session-positivity');
  expect(textContent).toMatch(/^\d+$/);
  await press('voice-journal-summary-to-reflection');
  await screen.findByRole('heading', { name: 'Past reflections' });
});

test('silence gives nothing, and leaving ends the recording', async () => {
  voiceRecording.say();
  await open();
  await press('start-recording-test');
  await press('stop-recording-test');
  await press('voice-journal-summary-try-again');

  await press('start-recording-test');
  // The start has to finish before the page is left. Leaving during the start would take another
  // path, in which the recording is discarded instead of analysed.
  await screen.findByTestId('stop-recording-test');
  await openPage('VBMBandBatteryPage');
  await waitFor(() => expect(voiceRecording.isRunning()).toBe(false));
});

test('Android has no journal', async () => {
  platform.set('android');
  await open();
  await screen.findByText("The voice journal isn't available on this phone.");
});
