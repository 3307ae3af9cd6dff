import type { Locator } from 'playwright-core';
import { expect } from 'vitest';

import type { Visit } from '../support/visitPreview.mts';

/** How far to scroll at once: less than a screen, so that no card is skipped. */
const SCROLL_STEP = 500;

const scrollViewOf = ({ app }: Visit) =>
  app.getByTestId('home-page').getByTestId('page-scroll-view');

export const scrollFeedTo = (visit: Visit, top: number) =>
  scrollViewOf(visit).evaluate((view, y) => (view.scrollTop = y), top);

/**
 * Scrolls the feed until a card is visible. The list draws only what is near the screen. At its
 * end, the search starts over.
 */
export async function scrollToCard(visit: Visit, card: Locator): Promise<void> {
  async function lookFurther() {
    if ((await card.count()) > 0) return true;
    await scrollViewOf(visit).evaluate((view, step) => {
      const isAtEnd = view.scrollTop + view.clientHeight >= view.scrollHeight - 1;
      view.scrollTop = isAtEnd ? 0 : view.scrollTop + step;
    }, SCROLL_STEP);
    return false;
  }

  await expect.poll(lookFurther, { interval: 250 }).toBe(true);
}

/** Home's refresh button. Another tab may have such a button too. */
const refreshButton = ({ app }: Visit) =>
  app.getByTestId('home-page').getByRole('button', { name: 'Refresh' });

export const waitForRefresh = (visit: Visit) =>
  refreshButton(visit).and(visit.app.locator('[aria-busy="false"]')).waitFor();

export async function pullFeed(visit: Visit): Promise<void> {
  await scrollFeedTo(visit, 0);
  await refreshButton(visit).click();
  await waitForRefresh(visit);
}

/** The order of the feed's cards, by their keys, as it is stored for the next start. */
export const readFeedOrder = ({ simulate }: Visit) =>
  simulate(({ simulatedPhone }): string[] => {
    const stored = simulatedPhone.storage.get('homepage_card_dealer');
    return stored
      ? JSON.parse(stored).entries.places.map((place: { key: string }) => place.key)
      : [];
  });

export const waitUntilDealt = (visit: Visit, key: string) =>
  expect.poll(() => readFeedOrder(visit), { timeout: 30_000 }).toContain(key);
