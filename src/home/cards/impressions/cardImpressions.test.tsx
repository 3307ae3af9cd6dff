/*
 * Checks how impressions travel between the cards, the provider's map and the phone's storage.
 * Each test may put text into storage, draws a feed under the provider, and lets the read settle.
 * Going to the background then makes the provider write its map, which can be read back from
 * storage.
 */
import { act, render } from '@testing-library/react';
import { use } from 'react';
import { beforeEach, expect, test, vi } from 'vitest';

import { Authentication } from '#platform/authentication';
import { ONE_DAY_MS, RivuzePersistentStorage } from '#platform/utilities';
import { addPerson } from '#simulator/people';
import { simulatedPhone } from '#simulator/phone';

import { card, placeEverythingAt, settle } from '../cards.fixtures';
import {
  buildCards,
  CARD_IMPRESSION_CACHE_KEY,
  CardsImpressionContext,
  CardsImpressionContextProvider,
  clearCardImpressions,
} from '../index';

const EARLIER = JSON.stringify([['old', { date: '2025-06-01T08:00:00.000+02:00' }]]);

/**
 * The slot of "promo" is one whose cards are remembered, and that holds although its IMPRESSION
 * event is turned off. "night" must not turn up in storage.
 */
const cards = new Map([
  card('promo', { slotType: 'guaranteedScheduled', emitAnalytics: { IMPRESSION: false } }),
  card('night'),
]);

/**
 * An empty map is truthy, so "seen: " without keys means that the read is done, while "unknown"
 * means that it isn't.
 */
function Seen() {
  const impressions = use(CardsImpressionContext);
  return impressions ? `seen: ${[...impressions.keys()].join()}` : 'unknown';
}

function showFeed(keys = [...cards.keys()]) {
  return render(
    <CardsImpressionContextProvider>
      <Seen />
      {buildCards(cards, keys, undefined, '').map(({ key, component: Card, data }) => (
        <Card key={key} {...data} />
      ))}
    </CardsImpressionContextProvider>,
  );
}

/**
 * Needs a mounted provider, as that does the writing. Gives null if nothing is stored.
 */
async function storedAfterBackground() {
  act(() => simulatedPhone.appState.set('background'));
  await settle();
  act(() => simulatedPhone.appState.set('active'));
  return JSON.parse((await RivuzePersistentStorage.getItem(CARD_IMPRESSION_CACHE_KEY)) ?? 'null');
}

beforeEach(async () => {
  vi.useFakeTimers({ shouldAdvanceTime: true });
  simulatedPhone.reset({ signedIn: true });
  // The map lives in a module, so it would outlast a test if it weren't cleared here.
  await clearCardImpressions();
  await settle();
  placeEverythingAt(100);
});

test('a card that shows only once keeps the day on which it was first seen', async () => {
  await RivuzePersistentStorage.setItem(CARD_IMPRESSION_CACHE_KEY, EARLIER);
  const first = showFeed();
  await settle();
  first.unmount();

  // The second showing falls a day later, yet the first date must stay.
  await vi.advanceTimersByTimeAsync(ONE_DAY_MS);
  showFeed();
  await settle();

  expect(await storedAfterBackground()).toEqual([
    ...JSON.parse(EARLIER),
    ['promo', { date: expect.stringMatching(/^2025-06-13/) }],
  ]);
});

test('what is stored in another form counts as nothing', async () => {
  // "soon" isn't a date, so this entry is dropped and an empty map is left.
  await RivuzePersistentStorage.setItem(CARD_IMPRESSION_CACHE_KEY, '[["old",{"date":"soon"}]]');
  const { container } = showFeed([]);
  expect(container.textContent).toBe('unknown');

  await settle();
  expect(container.textContent).toBe('seen: ');
});

test('another person has seen nothing', async () => {
  await RivuzePersistentStorage.setItem(CARD_IMPRESSION_CACHE_KEY, EARLIER);
  const { container } = showFeed([]);
  await settle();
  expect(container.textContent).toBe('seen: old');

  addPerson('maya', { id: 'person-theo', name: 'Theo', welvixEnrollmentStatus: 'ENROLLED' });
  await act(() => Authentication.setCurrentPersonId('person-theo'));
  await settle();

  expect(container.textContent).toBe('seen: ');
  // This has to come before the next line, which stores the new person's empty map.
  expect(await RivuzePersistentStorage.getItem(CARD_IMPRESSION_CACHE_KEY)).toBeNull();
  expect(await storedAfterBackground()).toEqual([]);
});
