import type { Browser, Page } from 'playwright-core';

import type { Measurement } from '../Measurement.mts';
import { median } from '../median.mts';

const STARTS = 5;
const FIRST_CARD = '[data-testid="pct://walking/card1"]';
const ANY_CARD = '[data-testid^="pct://"]';

// Runs in every frame before its scripts.
const WATCH_FOR_FIRST_CARD = `
  if (window !== top) new MutationObserver((_, observer) => {
    if (!document.querySelector('${FIRST_CARD}')) return;
    observer.disconnect();
    top.firstCardAt = performance.now();
  }).observe(document, { childList: true, subtree: true });
`;

/** A first start on home, until the first card shows. Of twenty domains the last never answers. */
async function withFeed<Result>(
  browser: Browser,
  url: string,
  domains: number,
  read: (page: Page) => Promise<Result>,
): Promise<Result> {
  const page = await browser.newPage({ viewport: { width: 1280, height: 1000 } });
  try {
    await page.addInitScript(WATCH_FOR_FIRST_CARD);
    await page.goto(`${url}?closed`);
    await page.waitForFunction('window.simulatedPhone');
    await page.evaluate(`
      simulatedPhone.reset({ onboarded: true });
      simulatedFeed.setDomainCount(${domains});
      simulatedFeed.setTrouble('Recovery', 'hangs');
      simulatedApplication.open();
    `);
    await page.waitForFunction('window.firstCardAt', null, { polling: 100 });
    return await read(page);
  } finally {
    await page.close();
  }
}

async function countRowsAtEnd(page: Page): Promise<number> {
  const app = page.getByTitle('Application', { exact: true }).contentFrame();
  // A list learns how long it is while it is scrolled.
  for (let push = 0; push < 20; push++) {
    await app.getByTestId('page-scroll-view').evaluate((view) => (view.scrollTop = 1e7));
    await page.waitForTimeout(200);
  }
  return app.locator(ANY_CARD).count();
}

export const measureFeed: Measurement = async ({ browser, preview: { url } }) => {
  const timeFirstCard = (domains: number) =>
    withFeed(browser, url, domains, (page) => page.evaluate<number>('window.firstCardAt'));

  const times = { one: [] as number[], twenty: [] as number[] };
  for (let start = 0; start < STARTS; start++) {
    times.one.push(await timeFirstCard(1));
    times.twenty.push(await timeFirstCard(20));
  }

  const [one, twenty] = [median(times.one), median(times.twenty)];
  return [
    {
      name: 'first card: twenty domains, one silent, over one',
      value: `${(twenty / one).toFixed(2)} (${twenty.toFixed(0)} / ${one.toFixed(0)} ms)`,
      goal: 'about 1',
    },
    {
      name: 'cards drawn at the end of a feed of 1,000',
      value: String(await withFeed(browser, url, 20, countRowsAtEnd)),
      goal: 'those of two screens',
    },
  ];
};
