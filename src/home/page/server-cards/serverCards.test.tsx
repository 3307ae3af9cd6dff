import { act, renderHook, screen, waitFor } from '@testing-library/react';
import { createElement } from 'react';
import { beforeEach, expect, test } from 'vitest';

import { homePageDomainPresentationManifest } from '#presentation-manifest/home';
import { rivuzePresentationClient } from '#presentation/client';
import { simulatedCloud } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';

import { showPiece } from '../pieces.fixtures';
import { useZpxWidgets } from './useZpxWidgets';

const outcomes = () => simulatedPhone.metrics.values('useSlotWidgets', 'Success');

async function load(slots: string[] | undefined) {
  const view = renderHook(() =>
    useZpxWidgets(slots && { pageSlotMappings: { Homepage: slots }, requestContext: {} }),
  );
  await waitFor(() => expect(view.result.current.missingState).not.toBe('loading'));
  return { ...view, cards: () => [...view.result.current.zpxWidgetsMetadataMap.values()] };
}

beforeEach(async () => {
  simulatedPhone.reset({ signedIn: true });
  await rivuzePresentationClient.initialize([homePageDomainPresentationManifest]);
  await rivuzePresentationClient.clearCache();
});

test('the widgets that can be drawn become cards, numbered in the order of the request', async () => {
  const { cards, result, rerender } = await load([
    'scheduled',
    'nobodyKnows',
    'guaranteedScheduled',
  ]);

  expect(cards()).toMatchObject([
    {
      domain: 'ZPX',
      slotType: 'scheduled',
      providerDefinedIndex: 0,
      emitAnalytics: { IMPRESSION: false },
      loadedCard: { slotLayoutMetadata: { impression: 'feed-managed' } },
    },
    {
      slotType: 'guaranteedScheduled',
      providerDefinedIndex: 1,
      analyticsMetadata: { objectName: 'whats_new_card' },
      loadedCard: { slotLayoutMetadata: { level: 2, priority: 1, impression: 'feed-managed' } },
    },
  ]);
  expect(cards()[1]?.emitAnalytics).toBeUndefined();
  expect(outcomes()).toEqual([1]);

  const before = result.current.zpxWidgetsMetadataMap;
  rerender();
  expect(result.current.zpxWidgetsMetadataMap).toBe(before);
});

test.each([
  ['scheduled', 'Your heart rate, on gym equipment', 'Share your heart rate'],
  ['guaranteedScheduled', 'New for you', 'Get more from each charge'],
])('the "what\'s new" card of %s has its header and its link', async (slot, header, link) => {
  const [card] = (await load([slot])).cards();
  await showPiece(card && createElement(card.registeredCard.component, card.loadedCard?.data));

  await screen.findByText(header);
  screen.getByText(link);
});

test('a failed load is counted, and a reload brings the cards', async () => {
  const service = simulatedCloud.service('presentation');
  service.refuse(503);
  const { cards, result } = await load(['guaranteedScheduled']);
  expect(cards()).toEqual([]);

  service.recover();
  act(() => result.current.reloadZpxWidgets());
  await waitFor(() => expect(outcomes()).toEqual([0, 1]));
  expect(cards()).toHaveLength(1);
});

test('without a request nothing is loaded or counted', async () => {
  expect((await load(undefined)).cards()).toEqual([]);
  expect(outcomes()).toEqual([]);
});
