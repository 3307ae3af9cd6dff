import { act, fireEvent, screen } from '@testing-library/react';
import { beforeEach, expect, test } from 'vitest';

import { simulatedPhone } from '#simulator/phone';
import { openPage, startApplication } from '#simulator/testing';

import { appState, away, clock, forward, MINUTE, pass, press, reopen, stored, text } from './helpers';

const { band, call } = simulatedPhone;

beforeEach(() => simulatedPhone.reset({ paired: true }));

const finish = async () => {
  await press('Pause');
  await pass(500);
  await press('End workout');
  await pass(15_000);
};

test.each([0, 100, 400, 1000])('Begin and lock after %s ms: all minutes', async (delay) => {
  forward();
  await startApplication();
  fireEvent.click(await screen.findByRole('tab', { name: 'Live' }));
  await pass(1000);
  console.log(text()?.slice(0, 400));
  const button = await screen.findByRole('button', { name: /begin|start/i });
  fireEvent.click(button);
  if (delay) await pass(delay);
  console.log(delay, document.body.textContent?.includes('Get ready'));
  act(() => appState.set('background'));
  await pass(1000);
  clock.jump(30 * MINUTE);
  await pass(1000);
  act(() => appState.set('active'));
  await pass(5000);
  await finish();
  console.log(JSON.stringify(stored()));
  expect(stored()).toMatchObject([{ end: expect.closeTo(30, 0) }]);
});

test.skip('A call in the countdown, and one in the run; a pause over an hour in the pocket', async () => {
  forward();
  await startApplication();
  await openPage('LiveWorkoutOngoingSessionPage', { sessionSubtype: 'Running' });
  await screen.findByText('Get ready...');
  act(() => call.ring());
  await pass(500);
  act(() => call.decline());
  await pass(4000);
  await away(20);
  await press('Pause');
  await away(60);
  await press('Resume');
  await pass(500);
  act(() => call.ring());
  await pass(500);
  act(() => call.answer());
  await pass(500);
  clock.jump(10 * MINUTE);
  act(() => call.hangUp());
  await pass(1000);
  console.log(text()?.slice(0, 200));
  await finish();
  console.log(JSON.stringify(stored()), text()?.slice(0, 300));
  expect(stored()).toMatchObject([{ end: expect.closeTo(90, 0), pauses: [[20, 80]].map((p) => p.map((x) => expect.closeTo(x, 0))) }]);
});

test('killed in the pocket', async () => {
  forward();
  await startApplication();
  await openPage('LiveWorkoutOngoingSessionPage', { sessionSubtype: 'Running' });
  await screen.findByText('Get ready...');
  act(() => appState.set('background'));
  await pass(1000);
  clock.jump(40 * MINUTE);
  await reopen();
  await pass(5000);
  await finish();
  console.log(JSON.stringify(stored()));
  expect(stored()).toMatchObject([{ end: expect.closeTo(40, 0) }]);
});


test('band workout, paused on the band, resumed on the phone, stopped on the band', async () => {
  forward();
  await startApplication();
  act(() => void band.startWorkout());
  await pass(2000);
  act(() => appState.set('background'));
  clock.jump(20 * MINUTE);
  act(() => void band.pauseWorkout());
  await pass(1000);
  clock.jump(5 * MINUTE);
  act(() => appState.set('active'));
  await pass(1000);
  await openPage('LiveWorkoutOngoingSessionPage', {});
  await pass(1000);
  await press('Resume');
  await pass(1000);
  act(() => appState.set('background'));
  await pass(1000);
  clock.jump(20 * MINUTE);
  act(() => void band.stopWorkout());
  await pass(15_000);
  act(() => appState.set('active'));
  await pass(15_000);
  console.log(JSON.stringify(stored()), text()?.slice(0, 300));
  expect(stored()).toMatchObject([
    { end: expect.closeTo(45, 0), pauses: [[expect.closeTo(20, 0), expect.closeTo(25, 0)]] },
  ]);
});

test('band workout, paused and resumed on the phone, then a band pause in the pocket', async () => {
  forward();
  await startApplication();
  act(() => void band.startWorkout());
  await pass(2000);
  await away(10);
  await openPage('LiveWorkoutOngoingSessionPage', {});
  await pass(1000);
  await press('Pause');
  await away(5);
  await press('Resume');
  await pass(1000);
  act(() => appState.set('background'));
  await pass(1000);
  clock.jump(10 * MINUTE);
  act(() => void band.pauseWorkout());
  await pass(1000);
  clock.jump(5 * MINUTE);
  act(() => void band.resumeWorkout());
  await pass(1000);
  clock.jump(10 * MINUTE);
  act(() => void band.stopWorkout());
  await pass(15_000);
  act(() => appState.set('active'));
  await pass(15_000);
  console.log(JSON.stringify(stored()), text()?.slice(0, 300));
  expect(stored()).toMatchObject([{ end: expect.closeTo(40, 0) }]);
});
