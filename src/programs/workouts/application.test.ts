import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { expect, test } from 'vitest';

import { simulatedHealthData } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';
import { openPage, startOnEmptyHome } from '#simulator/testing';

const { appState, clock, video } = simulatedPhone;
const MINUTE_MS = 60_000;

const minutesBetween = (start: string, end: string | null) =>
  (Date.parse(end ?? '') - Date.parse(start)) / MINUTE_MS;

/** Without their pauses. */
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
  await begin('workout-brisk-walk-advanced');
  await spendElsewhere(30);

  await screen.findByText('This week');
  await waitFor(() => expect(activeMinutes().map(Math.round)).toEqual([30]));
});
