import { expect, journey } from './support/journey.mts';
import type { Visit } from './support/visitPreview.mts';

async function startWith({ simulate }: Visit, domains: number) {
  await simulate(({ simulatedApplication, simulatedFeed }, count) => {
    simulatedFeed.setDomainCount(count);
    simulatedApplication.restart();
  }, domains);
}

const scrollTo = ({ app }: Visit, top: number) =>
  app.getByTestId('page-scroll-view').evaluate((view, y) => (view.scrollTop = y), top);

const pull = ({ app }: Visit) => app.getByRole('button', { name: 'Refresh' }).click();

const waitForRefresh = ({ app }: Visit) =>
  app.locator('[aria-label="Refresh"][aria-busy="false"]').waitFor();

const readOrder = ({ simulate }: Visit) =>
  simulate(({ simulatedPhone }): string[] => {
    const stored = simulatedPhone.storage.get('homepage_card_dealer');
    return stored ? JSON.parse(stored).entries : [];
  });

const waitForDeal = (visit: Visit) => expect.poll(() => readOrder(visit)).not.toEqual([]);

journey(
  'The feed is dealt, pulled and kept for a start without network',
  { paired: true, closed: true },
  async (visit) => {
    const { app, simulate, screenshot } = visit;
    await simulate(({ simulatedFeed }) => simulatedFeed.setTrouble('Pulse', 'slow'));
    await startWith(visit, 3);
    await app.getByTestId('feed-loading-skeleton-card-1').waitFor();

    await app.getByText('6,421 steps today').waitFor();
    await simulate(({ simulatedFeed }) => simulatedFeed.setTrouble('Pulse'));
    await screenshot('dealt');

    await pull(visit);
    await app.getByText('6,422 steps today').waitFor();
    await waitForRefresh(visit);
    await simulate(({ simulatedPhone }) => simulatedPhone.band.leaveReach());
    await pull(visit);
    await app.getByText('6,423 steps today').waitFor();
    await waitForRefresh(visit);
    await screenshot('pulled');

    // Without the cards of real domains: one that is late, offline, goes below the others.
    const readKnown = async () =>
      (await readOrder(visit)).filter((key) => /card\d+$|maya$/.test(key));
    const order = await readKnown();
    await simulate(({ simulatedPhone }) => simulatedPhone.network.goOffline());
    await startWith(visit, 3);
    await app.getByTestId('pct://walking/card1').waitFor();
    await scrollTo(visit, 700);
    await app.getByText('New for you, Maya').waitFor();
    await screenshot('offline');
    expect((await readKnown()).slice(0, order.length)).toEqual(order);
  },
);

journey(
  'A broken domain and a broken server cost only their own cards',
  { onboarded: true, closed: true, width: 320 },
  async (visit) => {
    const { app, simulate, screenshot } = visit;
    await simulate(({ simulatedCloud, simulatedFeed }) => {
      simulatedCloud.service('presentation').silence();
      simulatedFeed.setTrouble('Walking', 'sends a broken card');
      simulatedFeed.setTrouble('Naps', 'hangs');
    });
    await startWith(visit, 3);
    await app.getByTestId('pct://pulse/card1').waitFor();
    expect(await app.getByTestId('pct://walking/card1').count()).toBe(0);
    await screenshot('broken');

    await simulate(({ simulatedCloud }) => simulatedCloud.service('presentation').recover());
    await pull(visit);
    await waitForRefresh(visit);
    await scrollTo(visit, 700);
    await app.getByText('New for you, Maya').waitFor();
    await screenshot('recovered');
  },
);

journey(
  'A new card waits behind the pill in a feed of a thousand',
  { paired: true, closed: true },
  async (visit) => {
    const { app, panel, screenshot } = visit;
    await panel.getByLabel('Simulated domains').selectOption('20');
    await waitForDeal(visit);

    // A list learns how long it is while it is scrolled.
    const lastCard = app.getByTestId('pct://breathing/card49');
    await expect.poll(() => scrollTo(visit, 1e7).then(() => lastCard.count())).toBe(1);
    expect(await app.getByTestId(/^pct:/).count()).toBeLessThan(15);

    await panel.getByRole('button', { name: 'Bring a new card' }).click();
    const pill = app.getByRole('button', { name: 'Updates' });
    await pill.waitFor();
    await screenshot('at the end');

    await pill.click();
    await app.getByTestId('pct://walking/card1').waitFor();
    await waitForRefresh(visit);
    await expect.poll(() => readOrder(visit)).toContain('pct://walking/card1/news1');
    await screenshot('updated');
  },
);

journey(
  'A feed whose cards draw nothing says so',
  { onboarded: true, closed: true, width: 320 },
  async (visit) => {
    const { app, simulate, screenshot } = visit;
    await simulate(({ simulatedPhone }) => simulatedPhone.network.goOffline());
    await startWith(visit, 0);
    await app.getByText("You're offline").waitFor();
    expect(await app.getByText('Your daily health').count()).toBe(0);
    await screenshot('offline');

    await simulate(({ simulatedPhone }) => simulatedPhone.network.goOnline());
    await pull(visit);
    await app.getByText('New for you, Maya').waitFor();
  },
);
