import { renderHook, waitFor } from '@testing-library/react';
import { expect, test } from 'vitest';

import { UpdateState } from '#home/cards';
import { simulatedPhone } from '#simulator/phone';

import { inputsOf, letters } from '../dealer/dealer.fixtures';
import {
  useFeedCardVisibilityAnalyticsRecorder,
  useHubIngressListVisibilityAnalyticsRecorder,
} from './visibility';

const changed = [
  { key: 'A', index: null, isViewable: true },
  { key: 'A', index: 2, isViewable: false },
  { key: 'title', index: 0, isViewable: true },
];

const viewed = () =>
  simulatedPhone.analytics.events('home_page_card_viewed').map(({ metrics }) => metrics);

test("the feed's first handler tells of the latest cards, coming and going", async () => {
  const { result, rerender } = renderHook(
    ({ cards }) => useFeedCardVisibilityAnalyticsRecorder(UpdateState.BelowTheFold, cards),
    { initialProps: inputsOf([]) },
  );
  const handler = result.current;
  rerender(inputsOf(letters('A')));
  handler({ changed });

  expect(result.current).toBe(handler);
  await waitFor(() =>
    expect(viewed()).toMatchObject([
      { position: -1, visible: 1, update_state: 3 },
      { position: 2, visible: 0, update_state: 3 },
    ]),
  );
});

test("the hub's tells only of rows that come into view", async () => {
  const place = { domain: 'Sleep', slot: 'active', instanceType: '' };
  const items = [{ key: 'A', registeredKey: 'pct://A', component: () => null, ...place }];
  renderHook(() => useHubIngressListVisibilityAnalyticsRecorder(items)).result.current({ changed });

  await waitFor(() => expect(viewed()).toMatchObject([{ position: -1, visible: 1 }]));
});
