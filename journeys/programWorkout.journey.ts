import { readSessions } from './steps/liveWorkout.mts';
import { restart, seeHome } from './steps/onboarding.mts';
import { press } from './steps/press.mts';
import { beginWorkoutFilm, listDone, spend } from './steps/programs.mts';
import { expect, journey } from './support/journey.mts';

const WORKOUT = { contentId: 'workout-disco-beginner' };

journey(
  'A video workout is left, killed, and then seen to its end',
  { paired: true },
  async (visit) => {
    const { app, openPage, screenshot, simulate } = visit;
    const question = app.getByRole('dialog', { name: 'Leave this workout?' });
    await openPage('MyLabsWorkoutDetailPage', WORKOUT);
    await screenshot('the workout');

    await beginWorkoutFilm(visit);
    await spend(visit, 3);
    // The note that the player writes every five seconds while it plays.
    const readNote = () =>
      simulate(({ simulatedPhone }) => simulatedPhone.storage.get('liveWorkoutPlaybackHeartbeat'));
    const before = await readNote();
    await expect.poll(readNote).not.toBe(before);
    await restart(visit);
    await seeHome(visit);
    await expect
      .poll(() => readSessions(visit))
      .toEqual([{ type: 'Dancing', minutes: 3, pauses: 0 }]);
    expect(await listDone(visit)).toEqual([]);

    await openPage('MyLabsWorkoutDetailPage', WORKOUT);
    await beginWorkoutFilm(visit);
    await simulate(({ simulatedPhone }) => simulatedPhone.systemBack.press());
    await question.waitFor();
    await screenshot('the question');
    await press(visit, /^keep going$/i);
    await question.waitFor({ state: 'hidden' });
    await press(visit, 'Back');
    await press(visit, /^leave workout$/i);
    await app.getByRole('button', { name: 'Get started' }).waitFor();
    expect(await listDone(visit)).toEqual([]);

    await beginWorkoutFilm(visit);
    await spend(visit, 10);
    const results = app.getByTestId('session-results-bottom-sheet-wrapper');
    await results.getByText('Great work, Maya!').waitFor();
    await results.getByText('20', { exact: true }).waitFor();
    await press(visit, 'Thumbs up');
    await screenshot('the results');
    expect(await listDone(visit)).toEqual([WORKOUT.contentId]);

    await app.getByRole('link', { name: /^view activity details$/i }).click();
    await app.getByText('Disco: first steps').last().waitFor();
    await screenshot('the session');
  },
);
