import { readWorkoutKeys } from './steps/liveWorkout.mts';
import { press } from './steps/press.mts';
import { listDone } from './steps/programs.mts';
import { setOnline } from './steps/session.mts';
import { openTonePage, startEnrolled, tonePage } from './steps/voiceTone.mts';
import { expect, journey } from './support/journey.mts';
import type { Visit } from './support/visitPreview.mts';

const seeFilmPlay = ({ simulate }: Visit) =>
  expect
    .poll(() =>
      simulate(({ simulatedPhone }) =>
        simulatedPhone.video.players().some(({ status }) => status === 'playing'),
      ),
    )
    .toBe(true);

journey(
  'A recipe is made, and a session for the night is heard',
  { paired: true },
  async (visit) => {
    const { app, openPage, screenshot, simulate } = visit;
    await openPage('MyLabsRecipeDetailPage', { contentId: 'recipe-greek-salad' });
    await app.getByTestId('macronutrient-summary').waitFor();
    await app.getByText('150 g feta').scrollIntoViewIfNeeded();
    await app.getByText('Dietary fiber').scrollIntoViewIfNeeded();
    await screenshot('recipe');
    await press(visit, 'Mark as done');
    await app.getByText('Completed', { exact: true }).waitFor();
    await screenshot('it is done');
    expect(await listDone(visit)).toEqual(['recipe-greek-salad']);

    // The recipe opens as it does from a card of the catalog.
    await openPage('LabsDebugPage');
    await press(visit, 'Navigation');
    await press(visit, 'Go to DomainDetailPage (with SleepSingles)');
    await app.getByText('How it helps').waitFor();
    await screenshot('session');
    await press(visit, 'Play');
    await seeFilmPlay(visit);
    await simulate(({ simulatedPhone }) => simulatedPhone.video.finish());
    await screenshot('it has ended');
    await app.getByRole('dialog').getByRole('button', { name: 'Done', exact: true }).click();
    await expect.poll(() => listDone(visit)).toHaveLength(2);
    expect(await listDone(visit)).toContain('sleep-shore');
  },
);

const CLOSED = { paired: true, closed: true };

journey('Other domains show programs, and hear how a workout went', CLOSED, async (visit) => {
  const { app, openPage, screenshot, simulate } = visit;
  await startEnrolled(visit);
  await openTonePage(visit);
  const related = tonePage(visit).getByTestId('related-labs-widget');
  await related
    .getByRole('button', { name: / program$/ })
    .first()
    .scrollIntoViewIfNeeded();
  await screenshot('tone');

  await openPage('LabsDebugPage');
  await press(visit, 'Navigation');
  await press(visit, "Open a workout from a plan's card");
  await press(visit, 'Get started');
  await seeFilmPlay(visit);
  await simulate(({ simulatedPhone: { network, video } }) => {
    video.finish();
    // The network goes only now, because a stream stops without it.
    network.goOffline();
  });
  await app.getByRole('dialog').waitFor();
  await screenshot('done without a network');
  await setOnline(visit, true);
  // The workout's summary comes from the service, so the phone keeps nothing of it.
  await expect.poll(() => readWorkoutKeys(visit)).toEqual([]);
  await app.getByRole('link', { name: 'View activity details' }).click();
  await app.getByRole('link', { name: 'Disco: first steps' }).waitFor();
  await screenshot('the session and its workout');

  await press(visit, 'Back');
  await press(visit, 'Back');
  const events = app.getByTestId('plan-event');
  await expect.poll(() => events.allInnerTexts()).toHaveLength(2);
  await screenshot('what the plan has heard');
});
