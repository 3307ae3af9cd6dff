import { DateTime } from 'luxon';
import { expect, test } from 'vitest';

import { SlotLayoutLevel, type SlotLayoutMetadata } from '#home/contract';

import { cardOf } from '../feed.fixtures';
import { getInstanceTypeFromCardMetadata } from './CardMetadata';
import { LevelPriorityDateSorter } from './sorters';

const { Low, High, Critical } = SlotLayoutLevel;

const card = (key: string, loaded?: SlotLayoutMetadata, registered?: SlotLayoutMetadata) => ({
  loadedCard: { key, data: {}, slotLayoutMetadata: loaded },
  registeredCard: { ...cardOf(key), slotLayoutMetadata: registered },
});

const sortedKeys = (cards: ReturnType<typeof card>[]) =>
  cards.toSorted(LevelPriorityDateSorter).map(({ loadedCard }) => loadedCard.key);

test('level, then priority, then date, each with none last', () => {
  const date = DateTime.now();
  const inOrder = [
    card('merged', { level: Critical }, { level: Low, priority: 400 }),
    card('critical', { level: Critical, priority: 500 }),
    card('priority 0', { level: High, priority: 0 }),
    card('new', { level: High, priority: 1, date }),
    card('old', { level: High, priority: 1, date: date.minus({ days: 1 }) }),
    card('invalid date', { level: High, priority: 1, date: DateTime.invalid('unknown') }),
    card('no priority', { level: High, date }),
    card('low', { level: Low }),
    card('no level', { priority: 0 }),
  ];

  expect(sortedKeys(inOrder.toReversed())).toEqual(inOrder.map(({ loadedCard }) => loadedCard.key));
});

test('equal cards are shuffled once, and then keep their places', () => {
  const keys = Array.from({ length: 30 }, (_, n) => `card${n}`);
  const first = sortedKeys(keys.map((key) => card(key)));

  expect(first).not.toEqual(keys);
  expect(sortedKeys(keys.toReversed().map((key) => card(key)))).toEqual(first);
});

test("an empty instance type of the loaded card hides the registration's", () => {
  const registered = { instanceType: 'night' };

  expect(getInstanceTypeFromCardMetadata(card('a', {}, registered))).toBe('night');
  expect(getInstanceTypeFromCardMetadata(card('a', { instanceType: '' }, registered))).toBe('');
});
