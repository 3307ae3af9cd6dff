import { act } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';

import { simulatedPhone } from '#simulator/phone';
import { openPage, startOnEmptyHome } from '#simulator/testing';

import { appState, forward, MINUTE, pass, press, reopen, stored } from './helpers';

const { video } = simulatedPhone;

beforeEach(() => simulatedPhone.reset({ paired: true }));

test('a walk with its film in the pocket keeps its minutes, though the phone ends the application', async () => {
  forward();
  await startOnEmptyHome();
  await openPage('MyLabsWorkoutDetailPage', { contentId: 'workout-brisk-walk-advanced' });
  await press('Get started');
  await vi.waitFor(() => expect(video.players()).toMatchObject([{ status: 'playing' }]));
  console.log(new Date().toISOString());
  await pass(10_000);
  act(() => appState.set('background'));
  for (let minute = 0; minute < 25; minute += 1) await pass(MINUTE);
  console.log(new Date().toISOString());
  console.log(JSON.stringify(stored()), JSON.stringify(video.players().map((p) => [p.status, p.position])));

  await reopen();
  await pass(60_000);
  console.log(JSON.stringify(stored()));
  expect(stored()).toMatchObject([{ end: expect.closeTo(25.2, 0) }]);
});
