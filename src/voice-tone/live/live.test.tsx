/*
 * Plays through the live mode on the simulated phone, from the missing voice profile or permission
 * to a recording's summary, its deletion, and the cases where the result is late, empty or
 * finished behind another page. The tests press what a person would press, then compare the screen
 * with the simulated recorder and the conversations stored for the person.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { beforeEach, expect, test } from 'vitest';

import { simulatedPhone } from '#simulator/phone';
import { openPage, startOnEmptyHome } from '#simulator/testing';

const { permissions, voice, voiceRecording } = simulatedPhone;

async function press(name: string) {
  const button = await screen.findByRole('button', { name });
  // The view may just have been drawn. After this, it also listens.
  await act(async () => {});
  fireEvent.click(button);
}

async function open() {
  await startOnEmptyHome();
  await openPage('VBMLiveSentiment');
}

beforeEach(() => {
  simulatedPhone.reset({ paired: true });
  permissions.set('microphone', 'granted');
  voice.enrol();
});

test('who has no voice profile is led to one', async () => {
  // The second reset takes back the voice profile that `beforeEach` enrolled.
  simulatedPhone.reset({ paired: true });
  await open();
  await press('Make a voice ID');
  await screen.findByText('Listening takes battery');
});

test('without the microphone there is the way to the settings', async () => {
  permissions.set('microphone', 'never_ask_again');
  await open();
  await screen.findByTestId('GoToSettings');
  expect(screen.queryByText('Ready to listen')).toBeNull();
});

test('a recording ends in its summary, which can be deleted', async () => {
  await open();
  await press('Start recording');
  await press('Stop recording');
  await screen.findByTestId('live-mode-end-time');
  expect(voice.of('person-maya').conversations).toHaveLength(1);

  await press('Delete conversation');
  fireEvent.click(await screen.findByTestId('DeleteConversationConfirm'));
  await screen.findByText('The conversation is deleted');
  expect(voice.of('person-maya').conversations).toHaveLength(0);
  // The sheet closes by itself here: the finished deletion calls `hideModal`, without a press on a
  // button.
  await waitFor(() => expect(screen.queryByTestId('live-mode-end-time')).toBeNull());
});

test('without speech there is nothing to show, and the way to another try', async () => {
  // Without arguments nothing is said, so the analysis finds no conversation.
  voiceRecording.say();
  await open();
  await press('Start recording');
  await press('Stop recording');
  fireEvent.click(await screen.findByTestId('tryLiveModeAgain'));
  await waitFor(() => expect(screen.queryByTestId('tryLiveModeAgain')).toBeNull());
  await press('Start recording');
  expect(voiceRecording.isRunning()).toBe(true);
});

test('a result that takes too long shows once it has come', async () => {
  // The analysis takes 9000 ms, but the page waits only 8 seconds, so the error comes first.
  // Closing it returns to the idle phase. When the conversation completes there, the table looks
  // for an unseen one, and its summary opens.
  voiceRecording.setAnalysisTime(9000);
  await open();
  await press('Start recording');
  await press('Stop recording');
  fireEvent.click(await screen.findByTestId('tryLiveModeAgain'));
  await screen.findByTestId('live-mode-end-time');
});

test('a start that fails says why', async () => {
  // This code has a text of its own. A code that isn't listed gets the general message.
  voiceRecording.failNextStart('SPEAKER_EMBEDDING_GENERATION_IN_PROGRESS');
  await open();
  await press('Start recording');
  await screen.findByText(/voice ID is still being prepared/);
});

test('another page ends the recording, and its summary waits for the return', async () => {
  await open();
  await press('Start recording');
  await screen.findByText('Listening…');
  await openPage('VBMBandBatteryPage');
  await waitFor(() => expect(voiceRecording.isRunning()).toBe(false));
  await waitFor(() => expect(voice.of('person-maya').conversations).toHaveLength(1));
  // The conversation exists by now, but the sheet is visible only while the page is in front.
  expect(screen.queryByTestId('live-mode-end-time')).toBeNull();

  const { back } = await import('#core/navigation');
  act(() => back());
  await screen.findByTestId('live-mode-end-time');
});
