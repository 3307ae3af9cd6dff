import { DateTime } from 'luxon';
import { describe, expect, test } from 'vitest';

import { commonManifestStore, initializeStatumFromManifests } from '#core/store';
import { SlotLayoutLevel } from '#home/contract';
import { recordDeviceOobeInformation } from '#home/device-onboarding';
import type { CardMetadata } from '#home/feed';
import { simulatedPhone } from '#simulator/phone';

import {
  advanceDeal,
  dealAnew,
  insertWaiting,
  type DealInputs,
  type LoadingProgress,
} from './advanceDeal';
import { defaultCardsDealerConfiguration as defaults } from './configuration';
import { beginDeal, EMPTY_MEMORY, type Deal, type DealerMemory } from './Deal';
import { dealCardsBySetPattern } from './dealCardsBySetPattern';
import { ABOVE, BELOW, CACHE_TIMED_OUT, card, inputsOf, letters, LOADING } from './dealer.fixtures';
import { generateFilteredCardsDealerConfiguration } from './useCardsDealerConfiguration';

const begin = (memory: Partial<DealerMemory> = {}) => beginDeal({ ...EMPTY_MEMORY, ...memory });
const step = (deal: Deal, keys: string, progress: LoadingProgress = BELOW) =>
  advanceDeal(deal, inputsOf(letters(keys)), progress);
const dealOf = (cards: CardMetadata[], changes?: Partial<DealInputs>, deal = begin()) =>
  advanceDeal(deal, inputsOf(cards, changes), BELOW);
const shown = ({ order }: Deal) => order.join('');
const daysAgo = (days: number) => DateTime.now().minus({ days });

describe('the set pattern', () => {
  test.each([
    ['ABC', 'VWXY', true, false, 'AVBCW'],
    ['ABCDE', 'VWXY', true, false, 'AVBCWDXEY'],
    ['ABCDEFG', 'VWX', true, false, 'AVBCWDXEFG'],
    ['A', 'VWXY', true, false, 'AVW'],
    ['A', 'VWXY', false, false, 'AV'],
    ['A', 'VWXY', true, true, 'A'],
    ['', 'VWXY', true, false, 'VW'],
    ['', 'VWXY', false, false, ''],
    ['ABC', 'VWXY', false, true, 'AVBC'],
    ['AB', 'AV', true, false, 'ABV'],
  ])('%s and %s, without dynamic %s, led %s: %s', (a, v, dealWithoutDynamic, dynamicLed, order) => {
    const cards = { dynamic: a.split(''), static: v.split('') };
    const rule = { dealWithoutDynamic, dynamicLed };

    expect(dealCardsBySetPattern(defaults.setPattern, cards, rule).join('')).toBe(order);
  });

  test('without a place for dynamic cards gives way to the default', () => {
    const configuration = { ...defaults, setPattern: ['static'] as const };

    expect(shown(dealOf(letters('ABV'), { configuration }))).toBe('AVB');
  });
});

describe('the order', () => {
  test('grows downwards while cards load, whatever their rank', () => {
    const loading = step(begin(), 'CDVWXY', CACHE_TIMED_OUT);
    const first = step(loading, 'CDVWXY', ABOVE);
    const second = step(first, 'ACDVWXY', ABOVE);
    const last = step(second, 'ABCDVWXY');

    expect([loading, first, second, last].map(shown)).toEqual(['', 'CVD', 'CVDA', 'CVDABWX']);
  });

  test("is the last run's, once all its cards have come or their time is up", () => {
    const start = begin({ order: ['C', 'V', 'A'] });
    expect(shown(step(start, 'ABV', LOADING))).toBe('');
    expect(shown(step(start, 'ABCV', LOADING))).toBe('CVA');

    const partly = step(start, 'ABV', CACHE_TIMED_OUT);
    expect(shown(partly)).toBe('VA');
    expect(shown(step(partly, 'ABCV'))).toBe('VACB');
  });

  test("doesn't bring back what may no longer be dealt", () => {
    const cards = [...letters('A'), card('B', 'feed', { expirationDate: daysAgo(1) })];
    const start = begin({ order: ['B', 'F', 'A'] });

    expect(shown(dealOf([...cards, card('F', 'retired')], {}, start))).toBe('A');
  });

  test('holds later cards behind the pill, and not the static ones that were left over', () => {
    const dealt = step(begin(), 'BVWXY');
    expect(step(dealt, 'BVWXY').waiting).toEqual([]);
    expect(step(dealt, 'BVWXY').order).toBe(dealt.order);

    const later = step(dealt, 'ABCVWXY');
    expect([shown(later), later.waiting]).toEqual(['BVW', ['A', 'C']]);
    expect(shown(insertWaiting(later, inputsOf(letters('ABCVWXY'))))).toBe('ACBVW');
  });

  test('loses a card that vanishes, shown or waiting, and offers it when it is back', () => {
    const without = step(step(step(begin(), 'AB'), 'ABC'), 'A');
    expect([shown(without), without.waiting]).toEqual(['A', []]);
    expect(step(without, 'AB').waiting).toEqual(['B']);
  });

  test('of an empty feed takes a later card at once', () => {
    expect(shown(step(step(begin(), ''), 'A'))).toBe('A');
  });

  test('dealt anew has the waiting cards, and gives the static ones their turns', () => {
    const inputs = inputsOf(letters('ABVWXYZ'));
    const first = step(step(begin(), 'BVWXYZ'), 'ABVWXYZ');
    expect(first.history.size).toBe(0);

    const second = dealAnew(first, inputs);
    expect([shown(second), second.waiting]).toEqual(['AXBYZ', []]);
    expect(shown(dealAnew(second, inputs))).toBe('AVBWX');
  });
});

describe('the filters', () => {
  const seen = (date: DateTime) => ({ impressions: new Map([['a', { date }]]) });

  test.each<[string, CardMetadata[], string, Partial<DealInputs>?]>([
    ['expired yesterday', [card('a', 'feed', { expirationDate: daysAgo(1) })], ''],
    ['expired this morning', [card('a', 'feed', { expirationDate: daysAgo(0.3) })], 'a'],
    ['guaranteed, seen yesterday', [card('a', 'guaranteedScheduled')], '', seen(daysAgo(1))],
    ['guaranteed, seen today', [card('a', 'guaranteedScheduled')], 'a', seen(daysAgo(0.3))],
    ['dismissable, seen yesterday', [card('a', 'feedDismissable')], 'a', seen(daysAgo(1))],
    ['a slot that nobody names', [card('a', 'metric')], ''],
    [
      'one education card for each domain',
      [card('a', 'education'), card('b', 'education'), card('c', 'education', { domain: 'Body' })],
      'ac',
    ],
    [
      "one card for each of a domain's features",
      [
        card('a', 'feed', { featureId: 'naps' }),
        card('b', 'tip', { featureId: 'naps' }),
        card('c', 'tip', { featureId: 'naps', domain: 'Body' }),
      ],
      'ac',
    ],
    [
      "what's new counts as high",
      [card('a', 'tip', { level: SlotLayoutLevel.Medium }), card('b', 'whatsNew')],
      'ba',
    ],
  ])('%s', (_, cards, order, changes) => {
    expect(shown(dealOf(cards, changes))).toBe(order);
  });

  test("what's new is dealt for seven days from its first", () => {
    const cards = [card('a', 'whatsNew')];
    const { firstDealt } = dealOf(cards);
    const after = (days: number) =>
      dealOf(cards, { now: daysAgo(-days) }, begin({ order: ['a'], firstDealt }));

    expect([shown(after(6.9)), shown(after(7.1))]).toEqual(['a', '']);
    expect(after(6.9).firstDealt).toBe(firstDealt);
  });

  test('the history stays when static cards are filtered for other reasons', () => {
    const history = new Set(['gone']);
    const cards = [card('a', 'education'), card('b', 'education')];

    expect(dealOf(cards, {}, begin({ order: ['a'], history })).history).toBe(history);
  });

  test('an empty feed is explained', () => {
    expect(dealOf([]).errorInfo).toEqual({ errorType: 'NO_DYNAMIC_NO_STATIC_CARDS_RECEIVED' });

    const { errorInfo } = dealOf([card('a', 'tip', { expirationDate: daysAgo(1) })]);
    expect(errorInfo?.errorType).toBe('ALL_STATIC_CARDS_AVAILABLE_FILTERED');
    expect(errorInfo?.filterResultCounts?.get('isCardExpired')).toBe(1);
    expect(errorInfo?.slotsWithNoCards).toContain('discovery');
    expect(errorInfo?.slotsWithNoCards).not.toContain('tip');
  });
});

test.each([
  [6.9, ['education', 'ftue']],
  [7, ['ftue']],
  [13.9, ['ftue']],
  [14, []],
])('%s days after a band was set up, %j are still dealt', async (days, slots) => {
  initializeStatumFromManifests({ common: commonManifestStore });
  // A debug build takes any band for set up.
  simulatedPhone.build.setType('store');
  await recordDeviceOobeInformation('qzv', daysAgo(days));

  const { staticSetSlots } = await generateFilteredCardsDealerConfiguration(defaults);

  expect(staticSetSlots.filter((slot) => ['ftue', 'education'].includes(slot))).toEqual(slots);
  expect(staticSetSlots).toContain('tip');
});
