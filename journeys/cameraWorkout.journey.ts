/*
 * Checks that a phone call interrupts a camera workout without costing any repetitions. After a
 * declined call the pause ends by itself, while after an answered one it stays until "Continue" is
 * pressed. Both times the count must still be 4 of 5, so that a single further repetition
 * completes the exercise.
 */
import { doRepetitions, seeRepetitions, startCameraWorkout } from './steps/cameraWorkout.mts';
import { press } from './steps/press.mts';
import { journey } from './support/journey.mts';

const PAIRED = { paired: true };

journey('A camera workout waits for a call, and goes on at its count', PAIRED, async (visit) => {
  const { app, simulate, screenshot } = visit;
  const pause = app.getByRole('dialog', { name: 'Paused' });
  await startCameraWorkout(visit);
  await seeRepetitions(visit, 0, 5);
  await doRepetitions(visit, 4);
  await seeRepetitions(visit, 4, 5);

  await simulate(({ simulatedPhone }) => simulatedPhone.call.ring());
  await pause.waitFor();
  await simulate(({ simulatedPhone }) => simulatedPhone.call.decline());
  await pause.waitFor({ state: 'hidden' });
  await seeRepetitions(visit, 4, 5);

  await simulate(({ simulatedPhone }) => {
    simulatedPhone.call.ring();
    simulatedPhone.call.answer();
  });
  // Hanging up is a step of its own, and the pause must still show after it, unlike after the
  // declined call.
  await simulate(({ simulatedPhone }) => simulatedPhone.call.hangUp());
  await pause.waitFor();
  await screenshot('after the call');
  await press(visit, 'Continue');
  await pause.waitFor({ state: 'hidden' });
  await seeRepetitions(visit, 4, 5);
  await doRepetitions(visit, 1);
  // The next exercise starts, because the last repetition was the fifth.
  await seeRepetitions(visit, 0, 4);
});
