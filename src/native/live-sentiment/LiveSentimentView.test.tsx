/*
 * Presses the view's buttons and compares the events that follow, in their order. `show` adds its
 * listeners before it renders the view, and collects the events in `heard`. Time is faked and
 * moves only through `pass`, so a test decides exactly when an analysis ends.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';
import { createRef } from 'react';
import { beforeEach, expect, onTestFinished, test, vi } from 'vitest';

import {
  onLiveRecordingStarted,
  onLiveRecordingStartFailed,
  onLiveRecordingStopped,
  onLiveSessionCompleted,
  onLiveSessionInvalid,
  ToneSessionStore,
} from '#native';
import { simulatedPhone } from '#simulator/phone';

import { LiveSentimentView, type LiveSentimentHandle } from './index';

const { permissions, voice, voiceRecording } = simulatedPhone;

beforeEach(() => {
  vi.useFakeTimers();
  simulatedPhone.reset({ signedIn: true });
  permissions.set('microphone', 'granted');
  voice.enrol();
});

/**
 * `act` lets React render the state changes that the events cause in this time.
 */
const pass = (seconds: number) => act(() => vi.advanceTimersByTimeAsync(seconds * 1000));

async function press(name: string) {
  fireEvent.click(screen.getByRole('button', { name }));
  // Without moving the clock, this lets pending work finish, so the button has its new label
  // before the next press.
  await pass(0);
}

function show() {
  const heard: string[] = [];
  const sessionIds: string[] = [];
  for (const stop of [
    onLiveRecordingStarted(() => heard.push('started')),
    onLiveRecordingStartFailed(({ errorCode }) => heard.push(errorCode)),
    onLiveRecordingStopped(() => heard.push('stopped')),
    onLiveSessionCompleted(({ sessionId }) => {
      heard.push('completed');
      sessionIds.push(sessionId);
    }),
    onLiveSessionInvalid(() => heard.push('invalid')),
  ]) {
    // Removes the listener after the test, so it doesn't hear the events of later ones.
    onTestFinished(stop);
  }
  const handle = createRef<LiveSentimentHandle>();
  render(<LiveSentimentView ref={handle} showEmojis />);
  return { heard, sessionIds, handle };
}

test('a recording becomes a session, which may take its time', async () => {
  const { heard, sessionIds, handle } = show();
  voiceRecording.setAnalysisTime(10_000);
  await press('Start recording');
  await pass(30);
  act(() => handle.current?.stopRecording());
  // The analysis takes 10 seconds from the stop. After 9 there is no result yet, and the next
  // second brings it.
  await pass(9);
  expect(heard).toEqual(['started', 'stopped']);

  await pass(1);
  expect(heard.at(-1)).toBe('completed');
  // The duration covers the 30 seconds of recording, without the 10 of analysis.
  expect(await ToneSessionStore.getSession(sessionIds[0] ?? '')).toMatchObject({
    mode: 'Live',
    durationMillis: 30_000,
  });
});

test('without speech there is no session', async () => {
  const { heard } = show();
  // Called without an argument, this leaves the recording without speech.
  voiceRecording.say();
  await press('Start recording');
  await press('Stop recording');
  await pass(1);
  expect(heard).toEqual(['started', 'stopped', 'invalid']);
});

test('a start that fails leaves the way to another', async () => {
  const { heard } = show();
  voiceRecording.failNextStart('UNRELEASED_LIVE_MODE_RESOURCES');
  await press('Start recording');
  // The failed start sent no "started" event, so the button still says "Start recording" and can
  // be pressed again.
  await press('Start recording');
  expect(heard).toEqual(['UNRELEASED_LIVE_MODE_RESOURCES', 'started']);
});
