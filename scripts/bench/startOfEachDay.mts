import type { Browser, Page } from 'playwright-core';

import { onPage, waitFor } from './onPage.mts';
import { slowDown } from './slowDown.mts';

export interface DailyStart {
  /**
   * The time from the start of the phone's frame until the tiles' figures and the first card show.
   */
  milliseconds: number;
  /** The requests that were sent until then, in order. */
  requests: string[];
  /**
   * How long a person who comes back a day later waits for that day's figures, while the band is
   * being read.
   */
  millisecondsToNextDay: number;
}

/** How long to wait until an earlier start has nothing left to do. */
const REST_MS = 3000;

// Runs in every frame before its scripts. A tile's label has its figure after its name: "Steps,
// 6,263".
const WATCH_FOR_FIGURES = `
  globalThis.readFigures = () => {
    const tiles = [...document.querySelectorAll('[data-testid=pinned-metrics] [data-testid^=pinned-]')];
    const labels = tiles.map((tile) => tile.getAttribute('aria-label'));
    return labels.every((label) => /, .*\\d/.test(label)) ? labels.join() : '';
  };
  if (window !== top) new MutationObserver((_, observer) => {
    if (!readFigures()) return;
    if (!document.querySelector('[data-testid=home-page] h3')) return;

    observer.disconnect();
    const isRequest = (step) => step.split(' ')[0].includes('/');
    top.dailyStart = {
      milliseconds: performance.now(),
      requests: top.simulatedPhone.steps.list().filter(isRequest),
    };
  }).observe(document, { childList: true, subtree: true, attributes: true });
`;

// Runs in the application's frame. Yesterday's figures may still be there for a moment.
const COME_BACK_NEXT_DAY = `{
  const { appState, clock } = top.simulatedPhone;
  const before = readFigures();
  appState.set('background');
  clock.jump(24 * 60 * 60_000);
  const start = performance.now();
  appState.set('active');
  new MutationObserver((_, observer) => {
    if (!readFigures() || readFigures() === before) return;
    observer.disconnect();
    top.millisecondsToNextDay = performance.now() - start;
  }).observe(document, { childList: true, subtree: true, attributes: true });
}`;

/**
 * Starts a new process of the application, on a phone and with services that have long been
 * running.
 */
async function start(page: Page): Promise<Omit<DailyStart, 'millisecondsToNextDay'>> {
  await page.evaluate(`
    simulatedApplication.kill();
    simulatedPhone.steps.clear();
    dailyStart = undefined;
    simulatedApplication.open();
  `);
  await waitFor(page, 'dailyStart', "home's figures and first card");
  return page.evaluate('dailyStart');
}

async function comeBackNextDay(page: Page): Promise<number> {
  await page.waitForTimeout(REST_MS);
  await waitFor(page, "simulatedPhone.band.traces().at(-1).phase === 'ended'", 'the end of a sync');
  const application = page.frames().find((frame) => frame !== page.mainFrame());
  if (!application) throw new Error('The application has no frame.');
  await application.evaluate(COME_BACK_NEXT_DAY);
  await waitFor(page, 'window.millisecondsToNextDay', "the next day's figures");
  return page.evaluate<number>('millisecondsToNextDay');
}

/**
 * The start that people make each day: signed in, with a band, the third one on this phone. Then the
 * application stays open until they come back on the next day.
 */
export function startOfEachDay(browser: Browser, url: string): Promise<DailyStart> {
  return onPage(browser, { timezoneId: 'Europe/Berlin' }, async (page) => {
    await page.addInitScript(WATCH_FOR_FIGURES);
    await page.goto(`${url}?closed`);
    await page.waitForFunction('window.simulatedPhone');
    // Maya has reached a goal by this time, and a card says so.
    await page.evaluate("preparePhone({ paired: true, time: '2025-06-12T15:00' })");
    for (let earlier = 0; earlier < 2; earlier++) {
      await start(page);
      await page.waitForTimeout(REST_MS);
    }

    await slowDown(page);
    const dailyStart = await start(page);
    return { ...dailyStart, millisecondsToNextDay: await comeBackNextDay(page) };
  });
}
