/*
 * Checks the card wrapper together with `buildCards`: failing cards, loading code, moves within
 * the feed, and impressions while scrolling. Most tests build entries from fixture cards and draw
 * them under the feed's metadata context, then look at the text on screen and at what the
 * simulated phone has logged.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';
import type { ComponentType } from 'react';
import { Text } from 'react-native';
import { beforeEach, expect, test, vi } from 'vitest';

import { loadWhenShown } from '#core/manifest';
import type { CardMetadata } from '#home/feed';
import { simulatedPhone } from '#simulator/phone';
import { RivuzeScrollingPageList } from '#ui/pages';

import type { FeedMetadataMap } from '../analytics/FeedMetadataContext';
import { attributesOf, card, placeEverythingAt, settle } from '../cards.fixtures';
import { buildCards, FeedMetadataContext, RivuzeFeedCard } from '../index';

/**
 * Shared by `itemsOf`, which fills it, and `feed`, which hands it to the cards. A new map for each
 * test keeps out the places of earlier cards.
 */
let feedMetadata: FeedMetadataMap;

beforeEach(() => {
  vi.useFakeTimers();
  feedMetadata = new Map();
});

/**
 * The keys are taken from a map, so a card given twice counts once, and the order of the arguments
 * sets the positions.
 */
const itemsOf = (cards: [string, CardMetadata][]) =>
  buildCards(new Map(cards), [...new Map(cards).keys()], feedMetadata, 'Your daily health');

function feed(...cards: [string, CardMetadata][]) {
  return (
    <FeedMetadataContext value={feedMetadata}>
      {itemsOf(cards).map(({ key, component: Card, data }) => (
        <Card key={key} {...data} />
      ))}
    </FeedMetadataContext>
  );
}

/**
 * Throws when its data has no words, which is how a test makes a card fail.
 */
function Words({ cardKey, words }: { cardKey: string; words?: string }) {
  if (words === undefined) throw new Error('No words.');
  return <Text>{`${cardKey} ${words}.`}</Text>;
}

test('a card that throws takes no room, is reported once, and is tried again with new data', () => {
  const [good, broken] = [
    card('good', { component: Words, data: { words: 'stays' } }),
    card('broken', { component: Words }),
  ];
  const { container, rerender } = render(feed(broken, good));
  // The cards swap places but keep their keys and data. The guard of the failed card therefore
  // keeps its state, and the failure isn't reported a second time.
  rerender(feed(good, broken));

  expect(container.textContent).toBe('good stays.');
  expect(container.children).toHaveLength(1);
  expect(simulatedPhone.log.messages({ level: 'error' })).toEqual([
    expect.stringContaining('The card pct://sleep/broken of Sleep failed: No words.'),
  ]);
  expect(simulatedPhone.metrics.list('CardRenderError').map(({ metric }) => metric)).toEqual([
    'Count',
    expect.stringMatching(/domain:Sleep.*key:pct.*broken/),
  ]);

  // New data gives the guard a new `source`, which clears the failure and lets the card draw
  // again.
  rerender(feed(good, card('broken', { component: Words, data: { words: 'is back' } })));
  expect(container.textContent).toBe('good stays.broken is back.');
});

test('its skeleton stands in while its code loads, and code that never comes leaves no gap', async () => {
  // Set once the card's code is asked for. Until the test calls it, that code stays pending.
  let refuse: ((error: Error) => void) | undefined;
  const component = loadWhenShown(
    () => new Promise<{ default: ComponentType }>((_, reject) => (refuse = reject)),
  );
  const [key, metadata] = card('late', { component });
  const skeleton = loadWhenShown(async () => ({ default: () => <Text>Bars</Text> }));
  const registeredCard = { ...metadata.registeredCard, skeleton };

  const { container } = render(feed([key, { ...metadata, registeredCard }]));
  // The code of the card's own skeleton hasn't loaded yet.
  expect(screen.getAllByTestId('skeleton-loading-id')).not.toHaveLength(0);
  // Only the skeleton's code can arrive here, so its own text replaces the usual bars.
  await settle();
  expect(container.textContent).toBe('Bars');

  // The refused load is thrown while the card is drawn, so the guard catches it and draws nothing.
  await act(async () => refuse?.(new Error('Offline')));
  expect(container.children).toHaveLength(0);
});

test('a card that only moves is not drawn again, and its press tells the new place', async () => {
  const onPress = vi.fn();
  const component = vi.fn(({ cardKey }: { cardKey: string }) => (
    <RivuzeFeedCard cardKey={cardKey} footer="See your night" onPress={onPress} />
  ));
  // The card's own `pageId` must lose to the homepage's, while its `contentId` has to come
  // through.
  const night = card('night', { component, analyticsMetadata: { pageId: 'Own', contentId: 'c' } });

  const { rerender } = render(feed(night));
  // The same `night` is passed again, so its component and data are unchanged and its element is
  // reused. Only its place changes, from 1 of 1 to 2 of 2.
  rerender(feed(card('new'), night));
  fireEvent.click(screen.getByRole('button', { name: 'See your night' }));
  await settle();

  expect(component).toHaveBeenCalledOnce();
  // One call with an empty argument list: the click event isn't handed on to the card.
  expect(onPress.mock.calls).toEqual([[]]);
  expect(attributesOf('INTERACTION')).toMatchObject([
    {
      pageId: 'Homepage',
      domainName: 'Sleep',
      objectName: 'pct://sleep/night',
      objectType: 'CARD',
      eventAction: 'TAP',
      contentId: 'c',
      verticalContainerName: 'Your daily health',
      verticalPosition: '2',
      totalVerticalPositions: '2',
    },
  ]);
});

test("in a page's list, scrolling logs the impressions of the cards that leave them to the feed", async () => {
  // Everything starts far below the screen, so nothing may be logged yet.
  placeEverythingAt(5000);
  const listData = itemsOf([
    card('plain', { layout: { instanceType: 'nap' } }),
    card('silent', { emitAnalytics: { IMPRESSION: false } }),
    card('own', { layout: { impression: 'domain-managed' } }),
  ]);
  render(<RivuzeScrollingPageList listData={listData} shouldRenderSyncSpinner={false} />);
  await settle();
  expect(attributesOf('IMPRESSION')).toEqual([]);

  // At 100 the cards are in view, and at -5000 they have gone past the top. That gives "plain" one
  // event for each change, while the other two leave no events in the feed's log.
  for (const top of [100, -5000]) {
    placeEverythingAt(top);
    fireEvent.scroll(screen.getByTestId('page-scroll-view'));
    await settle();
  }

  expect(attributesOf('IMPRESSION')).toMatchObject([
    { objectName: 'nap', isVisible: '1' },
    { objectName: 'nap', isVisible: '0' },
  ]);
  // A field for which the card has no value must not turn up among the attributes.
  expect(attributesOf('IMPRESSION')[0]).not.toHaveProperty('horizontalPosition');
});

test('a key without a card is left out, and keeps its place in the count', () => {
  // "a" has no card, so only one entry is built, but "b" keeps the second place of two.
  const items = buildCards(new Map([card('b')]), ['a', 'b'], undefined, 'Plan');

  expect(items.map(({ data }) => data.feedManagedMetadata?.analyticsMetadata)).toMatchObject([
    { verticalPosition: 2, totalVerticalPositions: 2 },
  ]);
});
