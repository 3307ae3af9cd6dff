/*
 * Tests how the feed copes with trouble and size: starts without a network, broken domains, a
 * silent server and a thousand cards. Most journeys first set the state of the simulated phone,
 * cloud or feed, then restart the application and look for particular cards. The cards of domains
 * come from the phone, while the one in SERVER_CARD needs the cloud or a kept copy.
 */
import {
  pullFeed,
  scrollFeedTo,
  scrollToCard,
  waitForRefresh,
  waitUntilDealt,
} from './steps/feed.mts';
import { seeHome } from './steps/onboarding.mts';
import { expect, journey } from './support/journey.mts';
import type { Visit } from './support/visitPreview.mts';

const WALKING = 'pct://walking/card1';
const SERVER_CARD = { key: 'charging-person-maya', text: 'New for you' };

async function startWith({ simulate }: Visit, domains: number) {
  // The count is set before the restart, so that the new run begins with it.
  await simulate(({ simulatedApplication, simulatedFeed }, count) => {
    simulatedFeed.setDomainCount(count);
    simulatedApplication.restart();
  }, domains);
}

/** The figure grows with each sync, and the band may have synced by itself. */
async function readSteps(visit: Visit): Promise<number> {
  const figure = visit.app.getByTestId(WALKING).getByText(/steps today/);
  await scrollToCard(visit, figure);
  // Everything but digits is dropped, so "1,234 steps today" gives 1234. A second number in the
  // same text would be joined to the first.
  return Number((await figure.innerText()).replaceAll(/\D/g, ''));
}

async function pullForNewSteps(visit: Visit) {
  // The figure has no fixed value, so it is compared with what it was just before the pull.
  const before = await readSteps(visit);
  await pullFeed(visit);
  await expect.poll(() => readSteps(visit)).toBeGreaterThan(before);
}

journey(
  'The feed is dealt, pulled and kept for a start without network',
  { paired: true, closed: true },
  async (visit) => {
    const { app, simulate, screenshot } = visit;
    await startWith(visit, 3);
    await seeHome(visit, 'Maya');
    await pullForNewSteps(visit);
    await screenshot('pulled');

    // With the band out of reach the figure must still grow, so a pull doesn't depend on the band.
    await simulate(({ simulatedPhone }) => simulatedPhone.band.leaveReach());
    await pullForNewSteps(visit);
    await waitUntilDealt(visit, SERVER_CARD.key);

    // The server's card was dealt before the network goes, which gives the phone something to
    // keep. After a start with no domains the walking card must be gone and the server's card
    // still there.
    await simulate(({ simulatedPhone }) => simulatedPhone.network.goOffline());
    await startWith(visit, 0);
    await app.getByTestId(WALKING).waitFor({ state: 'detached' });
    await scrollToCard(visit, app.getByText(SERVER_CARD.text));
    await screenshot('offline');
  },
);

journey(
  'A broken domain and a broken server cost only their own cards',
  { onboarded: true, closed: true, width: 320 },
  async (visit) => {
    const { app, simulate, screenshot } = visit;
    // The troubles are in place before the restart, so the first deal already meets them.
    await simulate(({ simulatedCloud, simulatedFeed }) => {
      simulatedCloud.service('presentation').silence();
      simulatedFeed.setTrouble('Walking', 'sends a broken card');
      simulatedFeed.setTrouble('Naps', 'hangs');
    });
    await startWith(visit, 3);
    // A healthy card has to show first. Otherwise the count of 0 for the walking card could just
    // mean that nothing was dealt yet.
    await scrollToCard(visit, app.getByTestId('pct://pulse/card1'));
    expect(await app.getByTestId(WALKING).count()).toBe(0);
    await screenshot('broken');

    // Only the server recovers here. The two domains keep their trouble, and the pull must succeed
    // in spite of it.
    await simulate(({ simulatedCloud }) => simulatedCloud.service('presentation').recover());
    await pullFeed(visit);
    await scrollToCard(visit, app.getByText(SERVER_CARD.text));
    await screenshot('recovered');
  },
);

journey(
  'A new card waits behind the pill in a feed of a thousand',
  { paired: true, closed: true },
  async (visit) => {
    const { app, panel, screenshot } = visit;
    await panel.getByLabel('Simulated domains').selectOption('20');
    await waitUntilDealt(visit, WALKING);

    // A list's length is only known after it was scrolled.
    const lastCard = app.getByTestId('pct://breathing/card49');
    // The offset lies far beyond the end. Each try makes more of the length known, until the last
    // card is there.
    await expect.poll(() => scrollFeedTo(visit, 1e7).then(() => lastCard.count())).toBe(1);
    // Fewer than 15 cards may exist at once, which shows that the feed only renders those near the
    // visible part.
    expect(await app.getByTestId(/^pct:/).count()).toBeLessThan(15);

    await panel.getByRole('button', { name: 'Bring a new card' }).click();
    const pill = app.getByRole('button', { name: 'Updates' });
    await pill.waitFor();
    await screenshot('at the end');

    await pill.click();
    await app.getByText('Your daily health').waitFor();
    await waitForRefresh(visit);
    await waitUntilDealt(visit, `${WALKING}/news1`);
    await screenshot('updated');
  },
);

journey(
  'Without a network the feed has what the phone knows, and the rest after a pull',
  { onboarded: true, closed: true, width: 320 },
  async (visit) => {
    const { app, simulate, screenshot } = visit;
    await simulate(({ simulatedPhone }) => simulatedPhone.network.goOffline());
    await startWith(visit, 0);
    // Waiting for a card that the phone has by itself makes sure that the feed is dealt before the
    // server's card is found missing.
    await app.getByText('Browse recipes').first().waitFor();
    expect(await app.getByText(SERVER_CARD.text).count()).toBe(0);
    await screenshot('offline');

    await simulate(({ simulatedPhone }) => simulatedPhone.network.goOnline());
    await pullFeed(visit);
    await scrollToCard(visit, app.getByText(SERVER_CARD.text));
  },
);
