import {
  choosePeriod,
  figureRow,
  hubCard,
  landingPage,
  openActivityOfToday,
  readSteps,
  seeCount,
  stepsTile,
} from './steps/activity.mts';
import { pullFeed, waitForRefresh } from './steps/feed.mts';
import { press } from './steps/press.mts';
import { openTab, tapLink } from './steps/session.mts';
import { journey } from './support/journey.mts';

const LINK = 'https://links.simulated.test/deeplink/v1/data/activity';

journey("A band's steps reach the tile, the page and the hub", { paired: true }, async (visit) => {
  const { app, simulate, screenshot } = visit;
  const steps = (await readSteps(visit)) + 500;
  await waitForRefresh(visit);

  await simulate(({ simulatedPhone }) => simulatedPhone.band.record({ steps: 500 }));
  await pullFeed(visit);
  await seeCount(stepsTile(visit), steps);
  await screenshot('tiles');

  await openActivityOfToday(visit);
  await seeCount(figureRow(visit, 'Steps'), steps);
  await screenshot('today');

  await figureRow(visit, 'Steps').click();
  const details = app.getByTestId('activity-biometric-page-steps-layout');
  await seeCount(details, steps);
  await choosePeriod(visit, 'Today', 'Week');
  await details.getByText('daily avg').waitFor();
  await screenshot('steps of the week');

  await openTab(visit, 'Health');
  await seeCount(hubCard(visit), steps);
  await screenshot('hub');
});

journey(
  'A link opens activity, and what is known of it stays without a network',
  { paired: true, closed: true, width: 320 },
  async (visit) => {
    const { app, simulate, screenshot } = visit;
    await tapLink(visit, LINK);
    await figureRow(visit, 'Steps').waitFor();
    await choosePeriod(visit, 'Today', 'Week');
    const graph = landingPage(visit).getByTestId('activity_intensity_timeline_graph_week');
    await graph.waitFor();
    await screenshot('this week');

    await simulate(({ simulatedPhone }) => simulatedPhone.network.goOffline());
    await press(visit, 'Previous week');
    await app.getByRole('button', { name: 'Try again' }).waitFor();
    await screenshot('never loaded');
    await press(visit, 'Next week');
    await graph.waitFor();

    await press(visit, 'Previous week');
    await graph.waitFor({ state: 'detached' });
    await simulate(({ simulatedPhone }) => simulatedPhone.network.goOnline());
    await graph.waitFor();
    await screenshot('last week');
  },
);
