/*
 * Tests the exercise page through what it renders and what the simulated phone records. The tests
 * open it with the same imperfect squat, over which each case lays its own fields, and with a
 * Workout page beneath, so that going back has somewhere to lead. The phone is reset before each
 * test, which keeps recorded events from leaking into the next one.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react';
import { beforeEach, expect, test } from 'vitest';

import type { PageParams } from '#core/navigation';
import { mediaAddresses } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';
import { renderPages } from '#simulator/testing';

import InteractiveExerciseInformationPage from './exercise/InteractiveExerciseInformationPage';

type Exercise = PageParams['InteractiveExerciseInformationPage'];

const PERFECT = 'Every repetition was in good form.';
const UNJUDGED = "The camera counts this exercise, but doesn't judge its form.";

const SQUATS: Exercise = {
  exerciseDescriptiveName: 'Squat',
  errorSupport: true,
  isPerfectExercise: false,
  results: { 'Heels off the floor': 2, 'Not deep enough': 1 },
};

const open = (fields: Partial<Exercise> = {}) =>
  renderPages(
    { Exercise: { screen: InteractiveExerciseInformationPage } },
    'Exercise',
    { ...SQUATS, ...fields },
    { beneath: ['Workout'] },
  );

/**
 * The first row holds the column headers and is dropped. A row's textContent joins its cells
 * without a space, so the error 'Not deep enough' with a count of 1 reads 'Not deep enough1'.
 * Without a table, the result is an empty list.
 */
const readTable = () =>
  screen
    .queryAllByRole('row')
    .slice(1)
    .map(({ textContent }) => textContent);

beforeEach(() => simulatedPhone.reset({ signedIn: true }));

// Each case gives its name, the changed fields, the sentence expected (null for none) and the
// number of rows. The first keeps the squat's two errors but expects 0 rows, so it also proves
// that errorSupport hides the table.
test.each<[string, Partial<Exercise>, string | null, number]>([
  ['without judgement', { errorSupport: false, isPerfectExercise: true }, UNJUDGED, 0],
  ['that was perfect', { isPerfectExercise: true, results: {} }, PERFECT, 0],
  ['that was perfect, with milder errors', { isPerfectExercise: true }, PERFECT, 2],
  ['with errors', {}, null, 2],
])('an exercise %s', async (_, fields, text, rows) => {
  await open(fields);
  // Both sentences are looked for, so a case also fails if the wrong one appears beside the right
  // one.
  expect([PERFECT, UNJUDGED].filter((known) => screen.queryByText(known))).toEqual(
    text ? [text] : [],
  );
  expect(readTable()).toEqual(['Heels off the floor2', 'Not deep enough1'].slice(0, rows));
});

// The squat has no video fields by default, which is what brings up the player's error view.
// getByTestId throws if that view is missing, so it needs no expect.
test('without its video it says so, and still leads back', async () => {
  const { pageNames } = await open();
  screen.getByTestId('activity-video-player-error-view');
  fireEvent.click(screen.getByRole('button', { name: 'Back' }));

  await waitFor(() => expect(pageNames()).toEqual(['Workout']));
  expect(simulatedPhone.analytics.events('INTERACTION')).toMatchObject([
    {
      attributes: { eventId: 'interactive_exercise_information_back_click', objectValue: 'Squat' },
    },
  ]);
});

test('its video fills the screen', async () => {
  await open({
    videoAssetId: 'squat',
    videoAssetLocation: mediaAddresses.clip('squat'),
    frameMediaId: mediaAddresses.picture('squat'),
  });
  fireEvent.click(screen.getByRole('button', { name: 'Play' }));
  await screen.findByRole('button', { name: 'Leave full screen' });
});
