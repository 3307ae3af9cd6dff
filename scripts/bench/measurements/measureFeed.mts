/*
 * Measures home's feed in two ways: how much longer the first card takes with twenty domains than
 * with one, and how many cards are drawn at the end of a long feed. Both go through `withFeed`,
 * which prepares a fresh page, waits for the first card and then lets a callback read the result.
 */
import type { Browser, Page } from 'playwright-core';

import type { Measurement } from '../Measurement.mts';
import { median } from '../median.mts';
import { onPage, waitFor } from '../onPage.mts';

const STARTS = 5;
const FIRST_CARD = '[data-testid="pct://walking/card1"]';
const ANY_CARD = '[data-testid^="pct://"]';

// Runs in every frame before its scripts, and waits for the first card.
const WATCH_FOR_FIRST_CARD = `
  if (window !== top) new MutationObserver((_, observer) => {
    if (!document.querySelector('${FIRST_CARD}')) return;
    observer.disconnect();
    top.firstCardAt = performance.now();
  }).observe(document, { childList: true, subtree: true });
`;

/** A first start on home, until the first card shows. The last of twenty domains never answers. */
function withFeed<Result>(
  browser: Browser,
  url: string,
  domains: number,
  read: (page: Page) => Promise<Result>,
): Promise<Result> {
  return onPage(browser, { viewport: { width: 1280, height: 1000 } }, async (page) => {
    // Has to be added before the page is opened, because it only reaches documents loaded
    // afterwards.
    await page.addInitScript(WATCH_FOR_FIRST_CARD);
    // Opened closed, so that the domains and the silent one are set before the application asks
    // for its feed.
    await page.goto(`${url}?closed`);
    await page.waitForFunction('window.simulatedPhone');
    await page.evaluate(`
      simulatedPhone.reset({ onboarded: true });
      simulatedFeed.setDomainCount(${domains});
      simulatedFeed.setTrouble('Recovery', 'hangs');
      simulatedApplication.open();
    `);
    await waitFor(page, 'window.firstCardAt', "home's first card");
    return read(page);
  });
}

async function countRowsAtEnd(page: Page): Promise<number> {
  const app = page.getByTitle('Application', { exact: true }).contentFrame();
  // A list's length is only known after it was scrolled.
  for (let push = 0; push < 20; push++) {
    // The browser limits this to the greatest possible offset, so each push lands at the current
    // end. The pause gives further rows time to appear and move that end.
    await app.getByTestId('page-scroll-view').evaluate((view) => (view.scrollTop = 1e7));
    await page.waitForTimeout(200);
  }
  return app.locator(ANY_CARD).count();
}

export const measureFeed: Measurement = async ({ browser, preview: { url } }) => {
  const timeFirstCard = (domains: number) =>
    withFeed(browser, url, domains, (page) => page.evaluate<number>('window.firstCardAt'));

  const times = { one: [] as number[], twenty: [] as number[] };
  // One and twenty domains alternate, so that a change in the machine's load affects both.
  for (let start = 0; start < STARTS; start++) {
    times.one.push(await timeFirstCard(1));
    times.twenty.push(await timeFirstCard(20));
  }

  const [one, twenty] = [median(times.one), median(times.twenty)];
  const cardsDrawn = await withFeed(browser, url, 20, countRowsAtEnd);
  // With medians of 500 and 650 ms the ratio is 1.30, which is over the goal.
  return [
    {
      name: 'first card: twenty domains, one silent, over one',
      value: `${(twenty / one).toFixed(2)} (${twenty.toFixed(0)} / ${one.toFixed(0)} ms)`,
      goal: '1.2 or less',
      isOverGoal: twenty / one > 1.2,
    },
    {
      name: 'cards drawn at the end of a feed of 1,000',
      value: String(cardsDrawn),
      goal: 'those of two screens',
    },
  ];
};
