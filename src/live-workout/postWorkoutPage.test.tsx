import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { useState } from 'react';
import * as v from 'valibot';
import { beforeEach, expect, onTestFinished, test, vi } from 'vitest';

import { updateActivityAfterSync } from '#activity/data';
import { ActivitySessionDetailsPageFc } from '#live-workout/details';
import { preparePostWorkoutPage } from '#live-workout/post-workout';
import { simulatedCloud, simulatedHealthData, simulatedPresentation } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';
import { renderPages } from '#simulator/testing';

import { prepareSummary, putWorkout, showSummary, SQUATS } from './postWorkout.fixtures';

/** The ids of the plan's workouts. The plan isn't built yet, so it has none. */
const planWorkouts = vi.hoisted(() => new Set<string>());
vi.mock('#fitness-plan', async (importOriginal) => ({
  ...(await importOriginal<object>()),
  isPfpEnabled: async () => true,
  isPfpVersionAtLeast: async () => true,
  getAdherenceRecordsForCurrentWeek: () =>
    Array.from(planWorkouts, (activitySessionId) => ({ day: '2025-06-12', activitySessionId })),
}));

const presentation = simulatedCloud.service('presentation');
const healthData = simulatedCloud.service('healthData');

const Placements = v.object({
  requestContext: v.object({ customMetadata: v.record(v.string(), v.string()) }),
});
const cardsAskedFor = () =>
  presentation
    .requests()
    .filter(({ url }) => url.endsWith('/placements'))
    .map(({ body }) => v.parse(Placements, JSON.parse(body)).requestContext.customMetadata);

const findCards = () => screen.findByText('Running session');
const pull = () => fireEvent.click(screen.getByRole('button', { name: 'Refresh' }));
/** Waits until the page shows the workout, and pulls it down for the summary. */
async function pullForSummary() {
  await screen.findByRole('heading', { name: 'Running' });
  pull();
}

beforeEach(async () => {
  planWorkouts.clear();
  presentation.recover();
  healthData.recover();
  await prepareSummary();
});

const REPETITIONS = [{ exercise: 'Squat', totalReps: 12, goodFormReps: 9 }];
const GATED = { status: 'Gated', genericGatedFeature: { reason: 'Membership' } };

test.each([
  ['a run of the plan', {}, { activityType: 'Running', isPfp: 'true' }],
  [
    'a camera workout',
    { workoutsAIMovementsV2: SQUATS },
    { isComputerVision: 'true', planType: 'interactive' },
  ],
  ['one that is gated', { workoutsAIMovementsV2: GATED }, { isComputerVision: 'true' }],
  [
    'a check-in',
    { workoutsAIMovementsV2: SQUATS, repetitions: REPETITIONS },
    { isComputerVision: 'true', planType: 'checkIn' },
  ],
])('the service hears once what it was: %s', async (_, fields, metadata) => {
  if ('isPfp' in metadata) planWorkouts.add('run');
  putWorkout('run', fields);
  await showSummary('run');
  await findCards();

  expect(cardsAskedFor()).toEqual([
    {
      activityType: 'Running',
      isComputerVision: 'false',
      isPfp: 'false',
      planType: '',
      ...metadata,
    },
  ]);
});

test('a broken card is missing, and the others stay', async () => {
  simulatedPresentation.setPostWorkoutCards('one broken');
  putWorkout('run');
  await showSummary('run');
  await findCards();

  expect(screen.queryByText('Activity points')).toBeNull();
  await screen.findByRole('button', { name: 'Edit workout' });
});

test.each([
  ['refuses', () => presentation.refuse(400)],
  ['is silent', () => presentation.silence()],
])('while the presentation service %s, its page shows the workout', async (_, trouble) => {
  trouble();
  putWorkout('run');
  await showSummary('run');
  await screen.findByRole('heading', { name: 'Running' });
  await screen.findByRole('button', { name: 'Edit workout' });
});

test('a summary that fails is told once, and comes under an open form', async () => {
  presentation.refuse(400);
  putWorkout('run');
  await showSummary('run');
  await screen.findByText("Your summary couldn't be loaded");
  await screen.findByRole('heading', { name: 'Running' });
  fireEvent.click(screen.getByRole('button', { name: 'Edit workout' }));
  await screen.findByRole('dialog');

  presentation.recover();
  fireEvent.click(screen.getByRole('button', { name: 'Try again', hidden: true }));
  await findCards();
  screen.getByRole('dialog');
});

test('a summary that is late waits until the page is pulled, and hides nothing meanwhile', async () => {
  putWorkout('run');
  vi.useFakeTimers();
  healthData.delay(1500);
  presentation.delay(3000);
  await showSummary('run', {
    debugPostWorkoutSummary: false,
    sessionStartTime: '2025-06-12T18:00:00.000+02:00',
    sessionSubtype: 'Running',
  });
  const hasFigures = () => screen.queryByRole('button', { name: 'Delete workout' }) !== null;

  let hadFigures = false;
  const changes: number[] = [];
  const titles = new Set<string | null | undefined>();
  for (let ms = 0; ms <= 8000; ms += 100) {
    if (hasFigures() !== hadFigures) changes.push(ms);
    hadFigures = hasFigures();
    titles.add(screen.queryByRole('heading', { name: /^Workout/ })?.textContent);
    await act(() => vi.advanceTimersByTimeAsync(100));
  }
  expect(changes).toHaveLength(1);
  expect(changes[0]).toBeLessThanOrEqual(4000);
  // The page has no title while it loads, and then keeps the one it gets.
  expect([...titles]).toEqual([undefined, 'Workout']);
  expect(cardsAskedFor()).toHaveLength(1);
  expect(screen.queryByText('Running session')).toBeNull();

  pull();
  screen.getByText('Running session');
});

test('a workout that was deleted, or has not arrived, says so until it does', async () => {
  await showSummary('run', { sessionVersion: '1' });
  await screen.findByText("This workout isn't here");
  putWorkout('run');
  pull();
  await findCards();
});

test('a pull brings later figures, under the same cards', async () => {
  putWorkout('run');
  await showSummary('run');
  await findCards();
  const asked = cardsAskedFor().length;

  // Another kind of workout may have other cards, but these stay until they come.
  simulatedHealthData.changeSession('person-maya', 'run', { sessionSubtype: 'Hiking' });
  presentation.refuse(400);
  pull();
  await screen.findByText('Hiking session');
  await waitFor(() => expect(cardsAskedFor()).toHaveLength(asked + 1));

  healthData.refuse(400);
  const requests = healthData.requests().length;
  pull();
  await waitFor(() => expect(healthData.requests().length).toBeGreaterThan(requests));
  screen.getByText('Hiking session');
});

test('a sync brings later figures too', async () => {
  putWorkout('run');
  await showSummary('run');
  await findCards();
  simulatedHealthData.changeSession('person-maya', 'run', { sessionSubtype: 'Hiking' });
  await act(() => updateActivityAfterSync({ traceId: 'sync', syncStartTime: 0 }));
  await screen.findByText('Hiking session');
});

test('without a network it shows what is known, and the summary to whoever pulls with one', async () => {
  putWorkout('run');
  simulatedPhone.network.goOffline();
  await showSummary('run', {
    sessionStartTime: '2025-06-12T18:00:00.000+02:00',
    sessionEndTime: '2025-06-12T18:30:00.000+02:00',
    sessionSubtype: 'Running',
  });
  await screen.findByRole('heading', { name: 'Running' });
  expect(cardsAskedFor()).toEqual([]);
  simulatedPhone.network.goOnline();
  await pullForSummary();
  await findCards();
});

const OFFLINE = { header: 'Offline', body: 'Your workout is safe.' };

/** The page of a workout that has just ended, step by step. */
async function showFinished(steps: object[]) {
  function Finished() {
    const [step, setStep] = useState(0);
    return (
      <>
        <button onClick={() => setStep(step + 1)}>Next</button>
        <ActivitySessionDetailsPageFc
          sessionId="run"
          sessionVersion=""
          sessionStartTime="2025-06-12T18:00:00.000+02:00"
          sessionEndTime="2025-06-12T18:30:00.000+02:00"
          sessionSubtype="Running"
          {...steps[step]}
        />
      </>
    );
  }
  await preparePostWorkoutPage();
  await renderPages({ Finished: { screen: Finished } }, 'Finished', undefined, {
    beneath: ['Activity'],
  });
  return () => fireEvent.click(screen.getByRole('button', { name: 'Next' }));
}

test.each([
  ['is being saved', []],
  ['waits for the service', [{ errorBannerContent: OFFLINE }]],
])('a workout that %s has its summary from the first frame, which fills', async (_, troubles) => {
  const goOn = await showFinished([{ showLoadingState: true }, ...troubles, {}]);
  const isSummary = () => screen.queryByRole('heading', { name: 'Workout summary' }) !== null;
  const seen = [isSummary()];
  const observer = new MutationObserver(() => seen.push(isSummary()));
  observer.observe(document.body, { childList: true, subtree: true });
  onTestFinished(() => observer.disconnect());

  await screen.findByText('Saving your workout…');
  screen.getByText('Running session');
  const points = () => screen.getByText('Points earned').parentElement?.textContent;
  expect(points()).toMatch(/^--/);
  expect(cardsAskedFor()).toEqual([]);

  for (const { errorBannerContent } of troubles) {
    goOn();
    await screen.findByText(errorBannerContent.body);
    screen.getByRole('button', { name: 'Delete workout' });
  }
  putWorkout('run');
  goOn();
  await screen.findByRole('button', { name: 'Edit workout' });
  expect(points()).toMatch(/^\d/);
  // After a failure, the cards only replace what somebody may be reading when they pull the page.
  if (troubles.length > 0) pull();
  await screen.findByText('Activity points');
  expect(new Set(seen)).toEqual(new Set([true]));
});
