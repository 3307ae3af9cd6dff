// A movement assessment, from its tutorial to the scores. For Maya.

import { expect } from 'vitest';

import type { Visit } from '../support/visitPreview.mts';
import { press } from './press.mts';

/**
 * How long to wait for an exercise. A film runs in its own time, and a busy machine draws the pages
 * before it slowly.
 */
const EXERCISE_PATIENCE_MS = 90_000;

/**
 * Shortens the assessment to two of its four exercises, because the others would only take longer.
 */
export const shortenAssessment = ({ simulate }: Visit) =>
  simulate(({ simulatedExerciseCatalog }) => simulatedExerciseCatalog.shortenEvaluation(2));

/**
 * Reads the tutorial of a first assessment. People who have allowed the camera before aren't told
 * why it's needed.
 */
export async function readMovementTutorial(
  visit: Visit,
  { isCameraAllowed = false } = {},
): Promise<void> {
  const { app } = visit;
  for (const title of [
    'See how you move',
    ...(isCameraAllowed ? [] : ['We need your camera']),
    'Show your neck and joints',
    'Make some room',
    'Turn up the sound',
    'Place your phone',
    'Now level your phone',
  ]) {
    await app.getByRole('heading', { name: title, level: 1 }).waitFor();
    await app.getByRole('button', { name: "I'm ready" }).click();
  }
  await press(visit, 'I understand');
}

/** Opens a first assessment, for a person who knows the tutorial and has allowed the camera. */
export async function openAssessment(visit: Visit): Promise<void> {
  await visit.simulate(({ simulatedPhone }) => simulatedPhone.permissions.set('camera', 'granted'));
  await visit.openPage('BraskMainPageWrapper', { pageToShow: 'WelcomePage' });
  await press(visit, 'Start your assessment');
  await press(visit, 'Skip introductions too');
  await press(visit, 'I understand');
}

/** The recordings by their exercises, in the order in which they were filmed: "0", "1", "1". */
const listTakes = ({ simulate }: Visit) =>
  simulate(({ simulatedMovement }) =>
    simulatedMovement
      .sessionsOf('person-maya')
      .flatMap(({ takes }) => takes.map(({ exerciseId }) => exerciseId)),
  );

/** Waits for these recordings. The last one begins when the camera does. */
export async function seeFilmed(visit: Visit, takes: readonly string[]): Promise<void> {
  await expect.poll(() => listTakes(visit), { timeout: EXERCISE_PATIENCE_MS }).toEqual(takes);
}

export const seeAllFilmed = ({ app }: Visit) =>
  app.getByText('Well done!').waitFor({ timeout: EXERCISE_PATIENCE_MS });

/** Waits for the page with the assessment's score. */
export async function seeScores({ app }: Visit): Promise<void> {
  await app.getByText(/Your movement score is \d+/).waitFor({ timeout: EXERCISE_PATIENCE_MS });
}

/** How each assessment ended, with the number of takes that count. */
export const listAssessments = ({ simulate }: Visit) =>
  simulate(({ simulatedMovement }) =>
    simulatedMovement
      .sessionsOf('person-maya')
      .map(({ endedBy, takes }) => [endedBy, takes.filter((take) => take.timesEnded === 1).length]),
  );

/** The uploaded files. One that was written twice has "(2×)" behind it. */
export async function listUploads({ panel }: Visit): Promise<string[]> {
  const files = await panel.getByRole('group', { name: 'Uploaded films' }).innerText();
  return files.split('\n').filter((line) => line.includes('/'));
}

export const listFilmsOnPhone = ({ simulate }: Visit) =>
  simulate(({ simulatedPhone }) =>
    simulatedPhone.files
      .paths('/documents/personFiles')
      .filter((path) => path.includes('/movementTakes/')),
  );
