import { chooseReportTab, findInFeed, openWeeklyReport } from './steps/insights.mts';
import { seeOffline } from './steps/session.mts';
import { expect, journey } from './support/journey.mts';

journey(
  'Insights in the feed follow the night and open their page',
  { onboarded: true },
  async (visit) => {
    const { app, panel, screenshot } = visit;
    await findInFeed(visit, '89 minutes of deep sleep');
    await screenshot('the sleep insight');

    await panel.getByRole('button', { name: 'Change the sleep insight' }).click();
    await app.locator('[aria-label="Refresh"][aria-busy="false"]').dispatchEvent('click');
    await findInFeed(visit, 'minutes of REM sleep');

    await app.getByText('minutes of REM sleep').click();
    await app.getByTestId('highlightVisualizationChartTestId-Sleep').waitFor();
  },
);

journey(
  'The feed does without a silent insights service',
  { onboarded: true, closed: true },
  async (visit) => {
    await visit.simulate(({ simulatedApplication, simulatedCloud }) => {
      simulatedCloud.service('insights').silence();
      simulatedApplication.open();
    });
    await findInFeed(visit, 'New for you');
    await visit.screenshot('the other cards');
  },
);

journey(
  'The weekly report, offline and then with a week to show',
  { onboarded: true, width: 320 },
  async (visit) => {
    const { app, panel, simulate, screenshot } = visit;
    await app.getByTestId('home-tab-bar').waitFor();
    await simulate(({ simulatedPhone }) => simulatedPhone.network.goOffline());
    await openWeeklyReport(visit);
    await app.getByText('JUN 2 - JUN 8').waitFor();
    await seeOffline(visit);
    await screenshot('offline');

    await simulate(({ simulatedPhone }) => simulatedPhone.network.goOnline());
    await app.getByTestId('highlightVisualizationChartTestId-Sleep').waitFor();
    await screenshot('sleep');
    await app.getByText('Deep sleep belongs to a good week.').waitFor();
    await app.getByRole('button', { name: /^Deep sleep/ }).click();
    await app.getByText('Deep sleep belongs to a good week.').waitFor({ state: 'hidden' });
    await screenshot('a factor closed');

    await panel.getByLabel('Last week').selectOption('without data');
    for (const tab of ['activity', 'sleep', 'activity'] as const) await chooseReportTab(visit, tab);
    await app.getByText('Not enough data yet').waitFor();
    expect(await app.getByText('Good job').count()).toBe(0);
    await screenshot('a week without data');
  },
);
