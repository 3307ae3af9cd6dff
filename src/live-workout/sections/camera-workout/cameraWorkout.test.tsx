/*
 * Tests the camera workout sections from the raw movements to what a person sees and opens. Most
 * of them render a page through the simulator, with fixtures for two exercises in two rounds, and
 * then check the screen, the page in front or the logged events. The tests for the program workout
 * set their own client and render the component directly, which gives them control over when and
 * how a request ends.
 */
import { fireEvent, render, screen, waitFor } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';

import type {
  WorkoutsAIMovementsFeature,
  WorkoutsAIMovementsV2,
  WorkoutsAIMovementV2,
} from '#biometrics/requests';
import { setClient } from '#platform/media-metadata';
import { setWorkoutClient, type ActivitySessionDetailComponents } from '#programs';
import { simulatedCloud } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';
import { renderPages } from '#simulator/testing';

import { ActivitySessionInteractiveWorkout, ActivitySessionLabWorkout } from '../index';
import { createExerciseItems } from './exerciseItems';

const { analytics } = simulatedPhone;
const AVAILABLE = { status: 'Available' } as const;

/** Repetitions 3 and 7 are faulty, and 5 is nearly so. */
const SQUATS: WorkoutsAIMovementV2 = {
  exercise: 'Squat',
  totalReps: 12,
  completedReps: 10,
  errors: {
    ...AVAILABLE,
    workoutsAIMovementErrorsInput: {
      squatWorkoutsAIMovementErrors: [
        { error: 'HeelsOffFloorSquat', severity: 2, repIndex: 3 },
        { error: 'HeelsOffFloorSquat', severity: 3, repIndex: 7 },
        { error: 'SomethingNew', severity: 2, repIndex: 7 },
        { error: 'HeelsOffFloorSquat', severity: 1, repIndex: 5 },
      ],
    },
  },
};
/**
 * The errors are omitted, so the form of this exercise can't be judged. That makes its count of
 * good repetitions 0, although 18 were completed.
 */
const JACKS: WorkoutsAIMovementV2 = {
  exercise: 'JumpingJack',
  totalReps: 20,
  completedReps: 18,
  errors: { status: 'Omitted' },
};

/**
 * Squats occur in both rounds and jacks in the first, so the sums over rounds show in the squats
 * alone. The highlight is gated, and the focus message repeats its marker to test what happens to
 * the text after the second one.
 */
const MOVEMENTS: WorkoutsAIMovementsV2 = {
  rounds: [
    { roundIndex: 0, exercises: [SQUATS, JACKS] },
    { roundIndex: 1, exercises: [SQUATS] },
  ],
  overview: {
    ...AVAILABLE,
    workoutsAIMovementsOverview: { message: 'Strong to the end.', trend: 'Improvement' },
  },
  highlight: { status: 'Gated' },
  focusArea: {
    ...AVAILABLE,
    workoutsAIMovementsFocusArea: {
      exercise: 'Squat',
      message: 'Slow down. Things to remember: heels down. Things to remember: lost.',
    },
  },
  perfectRepsPercentage: 87,
};

/**
 * The overrides are spread last, so a test can replace the status or the movements. The exercise's
 * page is registered by name, as these tests check that it opens and not what it draws.
 */
const show = (feature: Partial<WorkoutsAIMovementsFeature> = {}) =>
  renderPages(
    {
      Workout: {
        screen: () => (
          <ActivitySessionInteractiveWorkout
            workoutsAIMovements={{ ...AVAILABLE, workoutsAIMovementsV2: MOVEMENTS, ...feature }}
          />
        ),
      },
    },
    'Workout',
    undefined,
    { otherPages: ['InteractiveExerciseInformationPage'] },
  );

/**
 * A regular expression lets a test match the start of a label, without the texts that follow in
 * it.
 */
const press = (name: string | RegExp) => fireEvent.click(screen.getByRole('button', { name }));

// The simulated phone outlives a single test, so it's reset here; otherwise events logged by one
// test would count in the next.
beforeEach(() => {
  simulatedPhone.reset({ signedIn: true });
  setClient();
});

// Squats complete 10 repetitions in each of two rounds, so 20. In each round, repetitions 3 and 7
// have errors of severity 2 or more, which leaves 8 good ones, so 16 in all and 80 percent.
// Repetition 7 has two errors but is lost once. The error of severity 1 on repetition 5 costs
// nothing and isn't in the results. The unknown error counts as Other, once per round.
test('an exercise adds up its rounds, and only grave errors cost a repetition', () => {
  expect(createExerciseItems(MOVEMENTS)).toMatchObject([
    { exerciseName: 'Jumping jack', completedReps: 18, perfectReps: 0, errorSupport: false },
    {
      exerciseName: 'Squat',
      completedReps: 20,
      perfectReps: 16,
      goodFormPercentage: 80,
      errorSupport: true,
      results: { 'Heels off the floor': 4, Other: 2 },
    },
  ]);
});

// The wait for the picture comes before the press because the page's parameters are taken at that
// moment; until the media data is there, they would have no video location. The exercise isn't
// perfect, as 16 of 20 repetitions were good.
test('an exercise leads to its page, with its video', async () => {
  const { pageInFront } = await show();
  await screen.findByTestId('activity-video-player-placeholder-image');
  press('Exercises');
  press(/^Squat, 16 of 20 in good form/);

  expect(pageInFront()).toMatchObject({
    name: 'InteractiveExerciseInformationPage',
    params: {
      exerciseDescriptiveName: 'Squat',
      videoAssetLocation: expect.stringContaining('.mp4'),
      isPerfectExercise: false,
    },
  });
  await waitFor(() =>
    expect(analytics.events('IMPRESSION')).toMatchObject([
      { attributes: { objectValue: 'WorkoutsAI' } },
    ]),
  );
});

// The advice and the marker are found as separate texts, which shows that the message was split.
// "lost" follows the second marker and must not appear.
test('the overview says what to work on, without a highlight that is gated', async () => {
  await show();
  screen.getByText('Slow down.');
  screen.getByText('Things to remember:');
  expect(screen.queryByText(/lost/)).toBeNull();
  expect(screen.queryByText('Highlight')).toBeNull();
});

// The simulated service answers with status 503. The exercise must still be listed, while the
// picture that starts the video is absent.
test('without the media service, the exercises show all the same', async () => {
  simulatedCloud.service('mediaMetadata').refuse(503);
  await show();
  press('Exercises');
  screen.getByRole('button', { name: /^Squat/ });
  expect(screen.queryByTestId('activity-video-player-placeholder-image')).toBeNull();
});

// The event is awaited because it may be recorded after the player has appeared. The check is for
// containment, so other interactions may be logged as well.
test('a video plays in the place of its picture', async () => {
  await show();
  fireEvent.click(await screen.findByTestId('activity-video-player-placeholder-image'));
  await screen.findByTestId('activity-video-player');
  await waitFor(() =>
    expect(analytics.events('INTERACTION').map(({ attributes }) => attributes.eventId)).toContain(
      'activity_video_player_play_requested',
    ),
  );
});

test('results that are gated show nothing', async () => {
  await show({ status: 'Gated' });
  expect(screen.queryByTestId('activity-interactive-workout-insights')).toBeNull();
});

// Each request stays open until the test calls the stored resolver for its id, so the answers can
// come in the opposite order to the requests: "legs" is answered first, then the outdated "core".
test("a late answer for one program's workout doesn't name the next", async () => {
  const answers = new Map<string, (components: ActivitySessionDetailComponents) => void>();
  setWorkoutClient({
    getActivitySessionDetailComponents: (id) =>
      new Promise((resolve) => void answers.set(id, resolve)),
  });
  const { rerender } = render(<ActivitySessionLabWorkout contentId="core" />);
  rerender(<ActivitySessionLabWorkout contentId="legs" />);
  // The button is disabled until the content's type is known, as it decides which page opens.
  const isDisabled = () => screen.getByRole('button').getAttribute('aria-disabled') === 'true';
  // Neither request has been answered yet, so the row is still loading.
  expect(isDisabled()).toBe(true);
  answers.get('legs')?.({
    contentTitle: 'Legs',
    contentType: 'WORKOUT',
    provider: { name: 'Ana' },
  });
  await screen.findByText('Legs');
  // This answer belongs to the id from before the rerender. The checks after it make sure that the
  // title, the provider and the enabled button still come from "legs".
  answers.get('core')?.({ contentTitle: 'Core', contentType: 'WORKOUT' });
  await vi.waitFor(() => screen.getByText('By Ana'));
  expect(screen.queryByText('Core')).toBeNull();
  expect(isDisabled()).toBe(false);
});

// The client rejects, so there are no details to take a title from. The row must still appear,
// under its general title.
test('a workout whose description is missing has a general name', () => {
  setWorkoutClient({
    getActivitySessionDetailComponents: () => Promise.reject(new Error('No such workout')),
  });
  render(<ActivitySessionLabWorkout contentId="core" />);
  screen.getByRole('button', { name: 'Program workout' });
});
