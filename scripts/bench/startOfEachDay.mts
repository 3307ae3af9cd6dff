import type { Browser, Page } from 'playwright-core';

import { onPage, waitFor } from './onPage.mts';
import { slowDown } from './slowDown.mts';

export interface DailyStart {
  /** Until the tiles' figures and the first card show, since the phone's frame began to load. */
  milliseconds: number;
  /** Those that had left by then, in their order. */
  requests: string[];
}

/** By then an earlier start has nothing left to do. */
const REST_MS = 3000;

// Runs in every frame before its scripts. A tile says its figure after its name: "Steps, 6,263".
const WATCH_FOR_FIGURES = `
  if (window !== top) new MutationObserver((_, observer) => {
    const tiles = [...document.querySelectorAll('[data-testid=pinned-metrics] [data-testid^=pinned-]')];
    const haveFigures = tiles.every((tile) => /, .*\\d/.test(tile.getAttribute('aria-label')));
    if (tiles.length === 0 || !haveFigures) return;
    if (!document.querySelector('[data-testid=home-page] h3')) return;

    observer.disconnect();
    const isRequest = (step) => step.split(' ')[0].includes('/');
    top.dailyStart = {
      milliseconds: performance.now(),
      requests: top.simulatedPhone.steps.list().filter(isRequest),
    };
  }).observe(document, { childList: true, subtree: true, attributes: true });
`;

/** A new process of the application, on a phone and with services that have long been running. */
async function start(page: Page): Promise<DailyStart> {
  await page.evaluate(`
    simulatedApplication.kill();
    simulatedPhone.steps.clear();
    dailyStart = undefined;
    simulatedApplication.open();
  `);
  await waitFor(page, 'dailyStart', "home's figures and first card");
  return page.evaluate<DailyStart>('dailyStart');
}

/** The start that people make each day: signed in, with a band, the third one on this phone. */
export function startOfEachDay(browser: Browser, url: string): Promise<DailyStart> {
  return onPage(browser, { timezoneId: 'Europe/Berlin' }, async (page) => {
    await page.addInitScript(WATCH_FOR_FIGURES);
    await page.goto(`${url}?closed`);
    await page.waitForFunction('window.simulatedPhone');
    // Maya has reached a goal by then, and a card says so.
    await page.evaluate("preparePhone({ paired: true, time: '2025-06-12T15:00' })");
    for (let earlier = 0; earlier < 2; earlier++) {
      await start(page);
      await page.waitForTimeout(REST_MS);
    }

    await slowDown(page);
    return start(page);
  });
}
