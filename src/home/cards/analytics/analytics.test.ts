/*
 * Checks the feed's analytics helpers against a simulated phone, which collects the events and
 * metrics they send. A small map of cards serves the tests of order, totals and visibility; the
 * test of leaving cards draws the hook with one dealt order after another.
 */
import { renderHook } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';

import { ONE_DAY_MS } from '#platform/utilities';
import { simulatedPhone } from '#simulator/phone';

import { card, settle } from '../cards.fixtures';
import {
  getAnalyticsWithOverrides,
  getCardsInProviderProvidedOrder,
  LOADING_KEY,
  recordCardVisibilityChangeAnalytics,
  recordDealAnalytics,
  recordTotalDealAnalytics,
  UpdateState,
  useCardsChangedMetrics,
} from '../index';

const { analytics, metrics } = simulatedPhone;

/**
 * 'own' has no provider index, so it sorts after 0 and 1 though it stands first here. 'elsewhere'
 * is given no 'plan' slot, so it is left out of that section and adds a second slot type to the
 * totals.
 */
const cards = new Map([
  card('own', { slotType: 'plan', layout: { instanceType: 'nap' } }),
  card('second', { slotType: 'plan', providerDefinedIndex: 1 }),
  card('first', { slotType: 'plan', providerDefinedIndex: 0 }),
  card('elsewhere'),
]);

// The last test moves the clock by a day, which needs a fake one.
beforeEach(() => void vi.useFakeTimers());

test("a section has the server's order, and the domains' cards last", () => {
  const ordered = getCardsInProviderProvidedOrder(cards, ['plan']);
  expect(ordered.map(({ loadedCard }) => loadedCard?.key)).toEqual(['first', 'second', 'own']);
});

test('an override without value keeps the base, and an empty one does not', () => {
  const base = { pageId: 'a', objectValue: 'b' };
  expect(getAnalyticsWithOverrides(base, { pageId: undefined, objectValue: '' })).toEqual({
    pageId: 'a',
    objectValue: '',
  });
});

test('unknown keys count in totals and positions, and have no events', async () => {
  // Four keys are dealt and 'unknown' has no card: total_cards is 4, but names are counted over
  // the 3 known cards.
  recordTotalDealAnalytics(['own', 'unknown'], ['first', 'elsewhere'], cards);
  // 'unknown' takes position 0 without an event, so 'own' is logged at 1.
  recordDealAnalytics('dynamic', ['unknown', 'own'], cards);
  const changes = ['unknown', 'own'].map((key) => ({ key, index: null, isViewable: false }));
  recordCardVisibilityChangeAnalytics(changes, UpdateState.AboveTheFold, cards);
  // The record functions don't wait for their events, so these must settle before they are read.
  await settle();

  const own = { card_name: 'pct://sleep/own', slot_name: 'plan', instance_type: 'nap' };
  expect(analytics.events()).toMatchObject([
    {
      name: 'home_page_cards_loaded',
      metrics: { total_slot_types: 2, total_card_name: 3, total_cards: 4 },
    },
    {
      name: 'home_page_card_sorted',
      attributes: { ...own, type: 'dynamic' },
      metrics: { current_sorted_position: 1 },
    },
    {
      name: 'home_page_card_viewed',
      attributes: { ...own, domain: 'Sleep' },
      metrics: { update_state: 2, position: -1, visible: 0 },
    },
  ]);
});

test('a card that leaves is counted each time, and its return only on the same day', () => {
  // The loading key goes away in the second deal and counts as no removal.
  const { rerender } = renderHook(useCardsChangedMetrics, { initialProps: ['a', LOADING_KEY] });
  for (const order of [['a'], [], ['a'], []]) rerender(order);
  // Without the new day the last deal would count 'a' as re-added, since it had just been removed.
  vi.advanceTimersByTime(ONE_DAY_MS);
  rerender(['a']);

  expect(metrics.values('HomePageCardsRemovedFromFeed', 'Count')).toEqual([0, 0, 1, 0, 1, 0]);
  expect(metrics.values('HomePageCardsReAddedToFeed', 'Count')).toEqual([0, 0, 0, 1, 0, 0]);
});
