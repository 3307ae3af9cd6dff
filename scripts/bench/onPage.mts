import type { Browser, BrowserContextOptions, Page } from 'playwright-core';

import { watchForProblems } from '../../journeys/support/watchForProblems.mts';

/** Works on a new page. An error that nobody in it catches, as in a crash, ends the work at once. */
export async function onPage<Result>(
  browser: Browser,
  options: BrowserContextOptions,
  work: (page: Page) => Promise<Result>,
): Promise<Result> {
  const page = await browser.newPage(options);
  try {
    return await Promise.race([watchForProblems(page), work(page)]);
  } finally {
    await page.close();
  }
}

export async function waitFor(page: Page, expression: string, what: string): Promise<void> {
  try {
    await page.waitForFunction(expression, null, { polling: 100 });
  } catch (error) {
    throw new Error(`The application never showed ${what}.`, { cause: error });
  }
}
