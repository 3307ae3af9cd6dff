import type { Browser } from 'playwright-core';

import { FIRST_SCREEN_BUTTON } from './firstScreen.mts';
import { onPage, waitFor } from './onPage.mts';
import { slowDown } from './slowDown.mts';

export interface Start {
  /** The time since the phone's frame began to load. */
  milliseconds: number;
  /** The number of modules that were run, if the preview counts them. */
  modulesRun: number;
}

// Runs in every frame before its scripts. It is a text, because tsx adds helpers to functions that
// a page lacks.
const WATCH_FOR_FIRST_SCREEN = `
  if (window !== top) new MutationObserver((_, observer) => {
    const labels = [...document.querySelectorAll('button, [role=button]')]
      .map((button) => button.getAttribute('aria-label') ?? button.textContent);
    if (!labels.includes(${JSON.stringify(FIRST_SCREEN_BUTTON)})) return;
    observer.disconnect();
    top.firstScreen = {
      milliseconds: performance.now(),
      modulesRun: globalThis.modulesRun ?? 0,
    };
  }).observe(document, { childList: true, subtree: true, characterData: true });
`;

/** One cold start of a preview, on a new phone with a slow processor. */
export function startToFirstScreen(browser: Browser, url: string): Promise<Start> {
  return onPage(browser, {}, async (page) => {
    await slowDown(page);
    await page.addInitScript(WATCH_FOR_FIRST_SCREEN);
    await page.goto(url);
    await waitFor(page, 'window.firstScreen', `the button "${FIRST_SCREEN_BUTTON}"`);
    return page.evaluate<Start>('window.firstScreen');
  });
}
