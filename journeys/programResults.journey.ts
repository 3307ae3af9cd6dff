import { scrollToCard } from './steps/feed.mts';
import { press } from './steps/press.mts';
import { openTab } from './steps/session.mts';
import { expect, journey } from './support/journey.mts';
import type { Visit } from './support/visitPreview.mts';

const resultsCard = ({ app }: Visit, program: string) =>
  app.getByTestId('program-results-card').filter({ hasText: program });

async function openResults(visit: Visit, program: string) {
  await scrollToCard(visit, resultsCard(visit, program));
  await resultsCard(visit, program).getByText('See your results').click();
}

const seeFigures = ({ app }: Visit) =>
  app.getByTestId('result-metrics-card').first().scrollIntoViewIfNeeded();

const countAdheredPrograms = ({ simulate }: Visit) =>
  simulate(
    ({ simulatedPrograms }) =>
      simulatedPrograms
        .programsOf('person-maya')
        .filter((program) => program.adherence().rate.isAdhered).length,
  );

journey(
  'Ended programs show their results, and celebrate once',
  { paired: true, closed: true },
  async (visit) => {
    const { app, screenshot, simulate } = visit;
    await simulate(({ simulatedApplication, simulatedPrograms }) => {
      const past = { kept: 'every day', lacksBaseline: true } as const;
      simulatedPrograms.addCompleted('person-maya', 'program-yoga-week', past);
      simulatedPrograms.start('person-maya', 'program-take-the-stairs');
      simulatedPrograms.end('person-maya');
      simulatedApplication.open();
    });
    await scrollToCard(visit, resultsCard(visit, 'Yoga week'));
    await resultsCard(visit, 'Yoga week').scrollIntoViewIfNeeded();
    await screenshot('on home');

    await openResults(visit, 'Yoga week');
    await app.getByText('You did it!').waitFor();
    await screenshot('the goal was reached');
    await press(visit, 'See what changed');
    await app.getByTestId('no-baseline-data-banner').waitFor();
    await seeFigures(visit);
    await screenshot('without a time before');
    await app.getByText('Watch or listen again').scrollIntoViewIfNeeded();
    await screenshot('graph and films');
    await openTab(visit, 'Home');

    await openResults(visit, 'Take the stairs');
    await app.getByText('Are your answers right?').waitFor();
    await screenshot('the goal was not reached');
    for (const day of [/^Friday/, /^Saturday/, /^Sunday/, /^Monday/]) await press(visit, day);
    await app.getByTestId('done-button').click();
    await app.getByText('You did it!').waitFor();
    await screenshot('the answers were corrected');
    await press(visit, 'See what changed');
    await app.getByTestId('result-metrics-card').getByText('Before').first().waitFor();
    await seeFigures(visit);
    await screenshot('with a time before');
    expect(await countAdheredPrograms(visit)).toBe(2);
    await openTab(visit, 'Home');

    await openResults(visit, 'Take the stairs');
    await app.getByTestId('summary-card-graph').waitFor();
    await screenshot('opened again');
    expect(await app.getByRole('dialog').count()).toBe(0);
  },
);
