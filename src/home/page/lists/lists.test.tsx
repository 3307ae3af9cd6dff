import { act, fireEvent, render, renderHook, screen } from '@testing-library/react';
import { beforeEach, describe, expect, test, vi } from 'vitest';

import type { LoadedCard, RegisteredCard } from '#home/contract';
import { HomePageManager } from '#home/feed';
import { createSimulatedDomains } from '#simulator/domains';
import { simulatedPhone } from '#simulator/phone';

import { buildGenericListItem } from './buildGenericListItem';
import { HomePageReminderCardCarousel } from './HomePageReminderCardCarousel';
import { keepUnchangedCards } from './keepUnchangedCards';
import type { ListItem } from './ListItem';
import { useFrozenValue } from './useFrozenValue';
import { usePresentableData } from './usePresentableData';

const pass = (ms: number) => act(() => vi.advanceTimersByTimeAsync(ms));
const component = () => null;
const skeleton = () => null;

beforeEach(() => void vi.useFakeTimers());

test("a slot's items are sorted, and a skeleton stands only for a card that still loads", () => {
  const register = (key: string, priority: number): RegisteredCard => ({
    key,
    slotType: 'metric',
    component,
    skeleton,
    slotLayoutMetadata: { priority },
  });
  const byDomain = new Map([
    ['Sleep', [register('loaded', 2), register('excluded', 3)]],
    ['Body', [register('loading', 1), register('empty', 4)]],
  ]);
  const loaded = new Map<string, LoadedCard[]>([
    ['loaded', [{ key: 'loaded/1', data: { hours: 7 } }]],
    ['excluded', [{ key: 'excluded', data: {}, slotLayoutMetadata: { excludeCard: true } }]],
    ['empty', []],
  ]);

  expect(buildGenericListItem(byDomain, loaded, new Set(['loading', 'excluded']))).toMatchObject([
    { key: 'loading', domain: 'Body', component: skeleton, data: undefined },
    { key: 'loaded/1', registeredKey: 'loaded', slot: 'metric', component, data: { hours: 7 } },
  ]);
});

describe('a card that is loaded again', () => {
  const slotsOf = (...all: object[]) =>
    new Map([['key', all.map((data, index) => ({ key: `card${index}`, data }))]]);

  function circle() {
    const data: Record<string, unknown> = {};
    return Object.assign(data, { data });
  }

  test.each<[string, object, object, boolean]>([
    ['with the same figure', { steps: 1 }, { steps: 1 }, true],
    ['with another callback', { onPress() {} }, { onPress() {} }, true],
    ['with another figure', { steps: 1 }, { steps: 2 }, false],
    [
      'with another figure in a map',
      { days: new Map([[1, 1]]) },
      { days: new Map([[1, 2]]) },
      false,
    ],
    ['without a JSON text', circle(), circle(), false],
  ])('%s', (_, first, second, isKept) => {
    const before = keepUnchangedCards(new Map(), slotsOf(first, { other: 1 }));
    const after = keepUnchangedCards(before, slotsOf(second, { other: 1 }));

    expect(after === before).toBe(isKept);
    expect(after.get('key')?.[0]?.data).toBe(isKept ? first : second);
    expect(after.get('key')?.[1]).toBe(before.get('key')?.[1]);
  });
});

test('a list stays the same object through a refresh that changes only other slots', async () => {
  const manager = HomePageManager();
  manager.setManifests(createSimulatedDomains({ count: 2 }).manifests);
  const { result } = renderHook(() => ({
    reminders: usePresentableData(manager, [['reminder', buildGenericListItem]]),
    feed: usePresentableData(manager, [['feed', buildGenericListItem]]),
  }));
  await pass(200);
  const before = result.current;
  expect(before.reminders.map(({ domain }) => domain)).toEqual(['Walking', 'Pulse']);

  await act(() => manager.refresh('device-sync'));

  expect(result.current.reminders).toBe(before.reminders);
  expect(result.current.feed).not.toBe(before.feed);
});

describe('the reminders', () => {
  const itemsOf = (...keys: string[]) =>
    keys.map((key): ListItem => {
      const place = { domain: 'Sleep', slot: 'reminder', instanceType: '' };
      return { key, registeredKey: `pct://${key}`, component, ...place };
    });
  const viewed = () =>
    simulatedPhone.analytics
      .events('home_page_card_viewed')
      .map(({ attributes, metrics }) => `${attributes.card_name} at ${metrics.position}`);

  test('take no room without cards', () => {
    expect(render(<HomePageReminderCardCarousel data={[]} />).container.innerHTML).toBe('');
  });

  test('record the first card, the one that a swipe rests on, and the one that takes its place', async () => {
    const { rerender } = render(<HomePageReminderCardCarousel data={itemsOf('a', 'b', 'c')} />);
    for (const scrollLeft of [350, 700]) {
      fireEvent.scroll(screen.getByTestId('reminder-carousel-cards'), { target: { scrollLeft } });
      await pass(300);
    }
    await pass(1000);
    rerender(<HomePageReminderCardCarousel data={itemsOf('a', 'b', 'c')} />);
    rerender(<HomePageReminderCardCarousel data={itemsOf('a', 'b')} />);
    await pass(0);

    expect(viewed()).toEqual(['pct://a at 0', 'pct://c at 2', 'pct://b at 1']);
  });
});

test('a frozen value is the last live one', () => {
  const { result, rerender } = renderHook(({ isLive, value }) => useFrozenValue(isLive, value), {
    initialProps: { isLive: true, value: 1 },
  });
  rerender({ isLive: true, value: 2 });
  rerender({ isLive: false, value: 3 });
  expect(result.current).toBe(2);

  rerender({ isLive: true, value: 3 });
  expect(result.current).toBe(3);
});
