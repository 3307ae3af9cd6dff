import { act } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';

import { simulatedPhone } from '#simulator/phone';
import { openPage, startOnEmptyHome } from '#simulator/testing';

import { appState, away, clock, forward, MINUTE, pass, press, stored, text } from './helpers';

const { call, video } = simulatedPhone;

beforeEach(() => simulatedPhone.reset({ paired: true }));

async function begin(contentId: string) {
  await startOnEmptyHome();
  await openPage('MyLabsWorkoutDetailPage', { contentId });
  await press('Get started');
  await vi.waitFor(() => expect(video.players()).toMatchObject([{ status: 'playing' }]));
}
const show = (what: string) =>
  console.log(what, JSON.stringify(video.players().map(({ status, position, duration }) => ({ status, position, duration }))), text()?.slice(0, 300));

test('dance, call answered for 12 minutes', async () => {
  await begin('workout-disco-beginner');
  forward();
  clock.jump(3 * MINUTE);
  await pass(1000);
  act(() => call.ring());
  await pass(5000);
  show('ringing');
  act(() => call.answer());
  await pass(1000);
  clock.jump(12 * MINUTE);
  await pass(1000);
  act(() => call.hangUp());
  await pass(3000);
  show('after call');
  await press('Play');
  await pass(1000);
  clock.jump(8 * MINUTE);
  await pass(20000);
  show('end');
  console.log(JSON.stringify(stored()));
  expect(stored()).toMatchObject([{ end: expect.closeTo(22, 0) }]);
});

test('walk, call for 12 min, phone back in pocket without pressing play', async () => {
  await begin('workout-brisk-walk-advanced');
  forward();
  clock.jump(5 * MINUTE);
  await pass(1000);
  act(() => call.ring());
  await pass(5000);
  act(() => call.answer());
  await pass(1000);
  clock.jump(5 * MINUTE);
  await pass(1000);
  act(() => call.hangUp());
  await pass(200);
  act(() => appState.set('background'));
  await pass(1000);
  clock.jump(20 * MINUTE);
  await pass(1000);
  act(() => appState.set('active'));
  await pass(3000);
  show('taken out');
  await pass(3000);
  await press(/back|close|leave/i);
  await pass(1000);
  console.log(text()?.slice(0, 500));
  await press(/leave workout|end workout|leave/i);
  await pass(15000);
  console.log(JSON.stringify(stored()), text()?.slice(0, 500));
  expect(stored()).toMatchObject([{ end: expect.closeTo(30, 0) }]);
});

test('walk, looked at after the call for 5 seconds, then pocket', async () => {
  await begin('workout-brisk-walk-advanced');
  forward();
  clock.jump(5 * MINUTE);
  await pass(1000);
  act(() => call.ring());
  await pass(5000);
  act(() => call.answer());
  await pass(1000);
  clock.jump(5 * MINUTE);
  await pass(1000);
  act(() => call.hangUp());
  await pass(5000);
  show('looked at');
  await away(20);
  show('taken out');
  await press(/back|close|leave/i);
  await pass(1000);
  await press(/leave workout|end workout|leave/i);
  await pass(15000);
  console.log(JSON.stringify(stored()), text()?.slice(0, 500));
  expect(stored()).toMatchObject([{ end: expect.closeTo(30, 0) }]);
});
