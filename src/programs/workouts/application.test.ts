import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { expect, test } from 'vitest';

import { simulatedHealthData } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';
import { openPage, restartApplication, startOnEmptyHome } from '#simulator/testing';

const { appState, band, call, clock, network, storage, video } = simulatedPhone;
const MINUTE_MS = 60_000;
const WALK = 'workout-brisk-walk-advanced';

const minutesBetween = (start: string, end: string | null) =>
  (Date.parse(end ?? '') - Date.parse(start)) / MINUTE_MS;

/** Lists the sessions' minutes without their pauses. */
const activeMinutes = () =>
  simulatedHealthData
    .sessionsOf('person-maya')
    .map(({ startTime, endTime, activityPause }) =>
      (activityPause ?? []).reduce(
        (minutes, pause) => minutes - minutesBetween(pause.pauseStartTime, pause.pauseEndTime),
        minutesBetween(startTime, endTime),
      ),
    );

const press = async (name: string) => fireEvent.click(await screen.findByRole('button', { name }));
const seeFilm = (status: string) =>
  waitFor(() => expect(video.players()).toMatchObject([{ status }]));

async function begin(contentId: string) {
  simulatedPhone.reset({ paired: true });
  await startOnEmptyHome();
  await openPage('MyLabsWorkoutDetailPage', { contentId });
  await press('Get started');
  await seeFilm('playing');
}

async function spendElsewhere(minutes: number) {
  act(() => appState.set('background'));
  clock.jump(minutes * MINUTE_MS);
  act(() => appState.set('active'));
}

test('who leaves a dance for three hours has danced as long as its film', async () => {
  await begin('workout-disco-beginner');
  clock.jump(4 * MINUTE_MS);
  await spendElsewhere(180);
  await press('Play');
  await seeFilm('playing');
  clock.jump(6 * MINUTE_MS);

  await screen.findByText('This week');
  await waitFor(() => expect(activeMinutes().map(Math.round)).toEqual([10]));
});

test('a walk goes on with its film in the pocket', async () => {
  await begin(WALK);
  await spendElsewhere(30);

  await screen.findByText('This week');
  await waitFor(() => expect(activeMinutes().map(Math.round)).toEqual([30]));
});

test.each([
  [
    'a call',
    30,
    async () => {
      act(call.dial);
      await seeFilm('paused');
      clock.jump(5 * MINUTE_MS);
      act(call.hangUp);
      await screen.findByRole('button', { name: 'Play' });
    },
  ],
  [
    'a dead spot',
    30,
    async () => {
      act(() => network.goOffline());
      clock.jump(5 * MINUTE_MS);
      await screen.findByRole('button', { name: 'Try again' });
      act(() => network.goOnline());
    },
  ],
  [
    'a pause of their own',
    10,
    async () => {
      await press('Pause');
      await seeFilm('paused');
      clock.jump(5 * MINUTE_MS);
    },
  ],
])('who walks goes on without the film: %s makes it %i minutes', async (_, minutes, interrupt) => {
  await begin(WALK);
  await spendElsewhere(10);
  await interrupt();
  await spendElsewhere(15);

  act(() => simulatedPhone.systemBack.press());
  await press('Leave workout');
  await waitFor(() => expect(activeMinutes().map(Math.round)).toEqual([minutes]));
});

/**
 * Kills the application while the phone is in a pocket. The next run ends the workout that it
 * finds.
 */
async function killInPocket() {
  simulatedPhone.kill();
  appState.set('active');
  await restartApplication();
  const ongoing = 'ACTIVITY_ONGOING_LIVE_WORK_OUT_SESSION_ID';
  await waitFor(() => expect(storage.entries()).not.toHaveProperty(ongoing));
}

test('a walk that the phone ends in the pocket is as long as its film has played', async () => {
  await begin(WALK);
  act(() => appState.set('background'));
  clock.jump(30 * MINUTE_MS - 2000);
  await waitFor(() => expect(video.players()[0]?.position).toBeGreaterThan(1700));
  await killInPocket();
  await waitFor(() => expect(activeMinutes().map(Math.round)).toEqual([30]));
});

test('without its film, it is as long as the band was heard', async () => {
  await begin(WALK);
  act(() => appState.set('background'));
  act(() => network.goOffline());
  clock.jump(MINUTE_MS);
  await seeFilm('failed');
  act(() => network.goOnline());
  act(() => band.leaveReach());
  clock.jump(29 * MINUTE_MS);
  const returned = new Date().toISOString();
  act(() => band.enterReach());
  const lastSeen = () => storage.get('ACTIVITY_ONGOING_LIVE_WORK_OUT_LAST_EVENT_TIMESTAMP') ?? '';
  await waitFor(() => expect(lastSeen() > returned).toBe(true));
  await killInPocket();
  await waitFor(() => expect(activeMinutes().map(Math.round)).toEqual([30]));
});
