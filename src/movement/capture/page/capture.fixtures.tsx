import { render } from '@testing-library/react';
import { expect, onTestFinished, vi } from 'vitest';

import type { PlatformName } from '#native';
import { RecordingCamera } from '#native/recording-camera';
import { simulatedMovement } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';

import { ExerciseStatus } from '../../base/enums';
import { MAYA, startMovementStore } from '../../movement.fixtures';
import type { CaptureState, Exit } from '../flow';
import { type Capture, createCapture } from './createCapture';

const { POSITIONING, AUTOPAUSE_POSITIONING, POSE_CHECK, CAPTURE, END, APP_INACTIVE } =
  ExerciseStatus;

export type System = PlatformName;

/** Sends the views' events over so many seconds, for a person who does as they are told. */
function followViews({ dispatch, states }: Capture, seconds: number): void {
  const { status, sessionPhase, session, take, hasPassedPoseCheck } = states.value;
  const of = { session, take };
  if (status === POSITIONING || status === AUTOPAUSE_POSITIONING) {
    if (seconds > 5) dispatch({ type: 'aligned' });
  } else if (status === POSE_CHECK) {
    if (seconds > 4 && !hasPassedPoseCheck) dispatch({ type: 'poseVerified' });
  } else if (status === CAPTURE) {
    if (seconds > 2) dispatch({ type: 'captureStartPassed', ...of });
    if (seconds > 11) dispatch({ type: 'captureEndPassed', ...of });
    if (seconds > 12) dispatch({ type: 'guideEnded', ...of });
  } else if (status === END && sessionPhase === 'ended') {
    dispatch({ type: 'farewellShown' });
  }
}

/** Opens a capture without its views, whose events are sent here. It needs fake timers. */
export async function openCapture(system: System = 'ios', isNewPhone = true) {
  if (isNewPhone) await startMovementStore();
  simulatedPhone.permissions.set('camera', 'granted');
  simulatedPhone.platform.set(system);

  const exits: [exit: Exit, sessionId: string | undefined][] = [];
  const capture = createCapture({
    showInstructions: false,
    leave: (...exit) => void exits.push(exit),
  });
  const { rerender, unmount } = render(null);
  const hasCamera = ({ status, hasLeft }: CaptureState) =>
    status !== APP_INACTIVE && status !== END && !hasLeft;
  const drawing = capture.states.subscribe((state) =>
    rerender(hasCamera(state) ? <RecordingCamera /> : null),
  );
  const leave = capture.open();
  const close = () => {
    drawing.unsubscribe();
    leave();
    unmount();
  };
  onTestFinished(close);

  let stage = '';
  let since = 0;
  async function pass(seconds: number) {
    for (let tick = 0; tick < seconds * 10; tick += 1) {
      await vi.advanceTimersByTimeAsync(100);
      if (tick % 10 === 0) await vi.dynamicImportSettled();
      const { status, take, session } = capture.states.value;
      const now = [status, take, session].join();
      if (now !== stage) [stage, since] = [now, Date.now()];
      followViews(capture, (Date.now() - since) / 1000);
    }
  }

  return {
    ...capture,
    exits,
    pass,
    /** Lets time pass until the capture is there. */
    async until(isThere: (state: CaptureState) => boolean, seconds = 120) {
      for (let left = seconds * 10; left > 0; left -= 1) {
        if (isThere(capture.states.value)) return;
        await pass(0.1);
      }
      const state = JSON.stringify(capture.states.value);
      throw new Error(`After ${seconds} s it still isn't so: ${isThere.toString()} ${state}`);
    },
    /** Closes the page. */
    close,
  };
}

export const isFilming = (index: number) => (state: CaptureState) =>
  state.exercisesDone === index && state.isFilming;
export const hasLeft = (state: CaptureState) => state.hasLeft;
export const isAllFilmed = ({ status }: CaptureState) => status === END;

/** Checks that the service has all four exercises, and was told of each end once. */
export function expectResult() {
  const [session] = simulatedMovement.sessionsOf(MAYA);
  expect(session?.endedBy).toBe('end');
  expect(session?.takes.map(({ status, timesEnded }) => [status, timesEnded])).toEqual(
    Array(4).fill(['Completed', 1]),
  );
}
