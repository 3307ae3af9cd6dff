import { DateTime } from 'luxon';
import { describe, expect, test } from 'vitest';

import { commonManifestStore, initializeStatumFromManifests } from '#core/store';
import { UpdateState } from '#home/cards';
import { SlotLayoutLevel, type MissingCardState } from '#home/contract';
import { recordDeviceOobeInformation } from '#home/device-onboarding';
import type { CardMetadata } from '#home/feed';
import { simulatedPhone } from '#simulator/phone';

import { advanceDeal, dealAnew, holdNewDeal, insertWaiting } from './advanceDeal';
import { defaultCardsDealerConfiguration as defaults } from './configuration';
import { beginDeal, dayOf, EMPTY_MEMORY, toLastDeal, type Deal, type DealerMemory } from './Deal';
import { dealCardsBySetPattern } from './dealCardsBySetPattern';
import { card, inputsOf, letters } from './dealer.fixtures';
import type { DealInputs } from './DealInputs';
import { generateFilteredCardsDealerConfiguration } from './useCardsDealerConfiguration';

const { Loading, AboveTheFold, BelowTheFold } = UpdateState;

const begin = (memory: Partial<DealerMemory> = {}) =>
  beginDeal({ ...EMPTY_MEMORY, ...memory }, DateTime.now());
const dealOf = (cards: CardMetadata[], changes?: Partial<DealInputs>, deal = begin()) =>
  advanceDeal(deal, inputsOf(cards, changes), BelowTheFold);
/** Writes the places as "A_C", where "_" is a skeleton. A place that shows nothing is "-". */
const shown = ({ places }: Pick<Deal, 'places'>) =>
  places.map(({ key, shows }) => ({ card: key, skeleton: '_', nothing: '-' })[shows]).join('');
const keysOf = (places: readonly { key: string }[]) => places.map(({ key }) => key).join('');
const NO_REPORTS = new Map<string, boolean>();
const daysAgo = (days: number) => DateTime.now().minus({ days });

/** The order of an earlier start. By default it was dealt today. */
const lastDeal = (keys: string, dealtOn = dayOf(DateTime.now())) => ({
  dealtOn,
  places: keys.split('').map((key) => ({ key, registeredKey: `pct://${key}` })),
});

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

describe('the first start of a day', () => {
  const yesterday = () => begin({ lastDeal: lastDeal('CBA', dayOf(daysAgo(1))) });

  test.each([
    ['while loading', Loading, ''],
    ['once it may deal', AboveTheFold, 'AVBCW'],
    ['with all cards', BelowTheFold, 'AVBCW'],
  ])('%s: %o', (_, progress, order) => {
    const deal = advanceDeal(yesterday(), inputsOf(letters('CBAVWXY')), progress);

    expect(shown(deal)).toBe(order);
  });
});

describe('another start on the same day', () => {
  test.each<[string, string, MissingCardState, UpdateState, string, string]>([
    // The order was A, B, V, C.
    ['has a skeleton for what still loads', 'AV', 'loading', Loading, 'A_V_', 'ABVC'],
    ['keeps it until the load has ended', 'AV', 'loading', BelowTheFold, 'A_V_', 'ABVC'],
    ['keeps the place of what has failed', 'AV', 'failed', Loading, 'A-V-', 'ABVC'],
    ['gives up the place of what there is no more', 'AV', 'nothing', Loading, 'AV', 'AV'],
    ['gives up the place of what is gone', 'AV', 'gone', Loading, 'AV', 'AV'],
    ['brings no other static card', 'ABCVWX', 'gone', BelowTheFold, 'ABVC', 'ABVC'],
  ])('%s', (_, keys, state, updateState, order, stored) => {
    const inputs = inputsOf(letters(keys), { findMissingState: () => state });
    const deal = advanceDeal(begin({ lastDeal: lastDeal('ABVC') }), inputs, updateState);

    expect([shown(deal), keysOf(toLastDeal(deal, NO_REPORTS).places)]).toEqual([order, stored]);
  });

  test('gives the place to the same domain card under a new key', () => {
    const successor = card('D', 'feed');
    successor.registeredCard.key = 'pct://B';
    const deal = dealOf([...letters('AC'), successor], {}, begin({ lastDeal: lastDeal('ABC') }));

    expect(shown(deal)).toBe('ADC');
  });

  test('has no skeleton for a card that drew nothing', () => {
    const { places } = toLastDeal(dealOf(letters('ABC')), new Map([['B', true]]));
    const start = begin({ lastDeal: { ...lastDeal(''), places } });

    expect(shown(start)).toBe('_-_');
    expect(shown(dealOf(letters('ABC'), {}, start))).toBe('ABC');
  });

  test('takes no card back whose slot is dealt no more', () => {
    const cards = [...letters('A'), card('B', 'retired')];

    expect(shown(dealOf(cards, {}, begin({ lastDeal: lastDeal('BA') })))).toBe('A');
  });

  test.each([
    ['below what was seen, comes into its place', 'A', 'ABC', ''],
    ['above what was seen, waits', 'C', 'AC', 'B'],
  ])('a late card whose place has closed %s', (_, seen, order, waiting) => {
    const start = begin({ lastDeal: lastDeal('ABC') });
    const closed = advanceDeal(
      start,
      inputsOf(letters('AC'), { findMissingState: () => 'failed' }),
      BelowTheFold,
    );
    const deal = dealOf(letters('ABC'), { seen: new Set(seen) }, closed);

    expect([shown(deal), keysOf(deal.waiting)]).toEqual([order, waiting]);
  });
});

describe('a card that comes later', () => {
  test.each([
    // What was dealt, what comes, what was seen: the order, and what waits.
    ['AC', 'B', '', 'ABC', ''],
    ['AC', 'B', 'A', 'ABC', ''],
    ['AC', 'B', 'C', 'AC', 'B'],
    ['BD', 'AC', 'B', 'BCD', 'A'],
    ['BD', 'AC', 'D', 'BD', 'AC'],
    ['AVC', 'B', 'V', 'AVBC', ''],
    ['AVW', 'B', 'A', 'ABVW', ''],
    ['VW', 'A', 'V', 'VW', 'A'],
    ['', 'BA', '', 'AB', ''],
    ['A', 'XY', '', 'A', ''],
  ])('%s, then %s, seen "%s": %s, and "%s" waits', (dealt, coming, seen, order, waiting) => {
    const first = dealOf(letters(dealt));
    const deal = dealOf(letters(dealt + coming), { seen: new Set(seen) }, first);

    expect([shown(deal), keysOf(deal.waiting)]).toEqual([order, waiting]);
  });

  test("in the day's first load goes below what was seen, unless it is urgent", () => {
    const first = dealOf(letters('CD'));
    const urgent = card('A', 'feed', { level: SlotLayoutLevel.High });
    const coming = [urgent, ...letters('BCD')];
    const deal = dealOf(coming, { seen: new Set('C'), isFirstLoad: true }, first);

    expect([shown(deal), keysOf(deal.waiting)]).toEqual(['CBD', 'A']);
  });

  test('goes to the top with a press, or with the next start', () => {
    const cards = letters('ABCD');
    const seen = new Set('D');
    const held = dealOf(cards, { seen }, dealOf(letters('AD')));
    const pressed = insertWaiting(held, inputsOf(cards));

    expect([shown(pressed), pressed.waiting]).toEqual(['BCAD', []]);
    expect(keysOf(toLastDeal(held, NO_REPORTS).places)).toBe('BCAD');
  });

  test('leaves everything as it is when it is no news', () => {
    const deal = dealOf(letters('ABV'));

    expect(dealOf(letters('ABVWX'), {}, deal)).toBe(deal);
  });
});

test('a card that its domain has no more goes, shown or waiting', () => {
  const held = dealOf(letters('ABC'), { seen: new Set('B') }, dealOf(letters('BC')));
  const without = dealOf(letters('B'), { findMissingState: () => 'nothing' }, held);

  expect([shown(without), without.waiting]).toEqual(['B', []]);
});

describe('a new deal', () => {
  test('replaces the static cards, a few at a time until each has had its turn', () => {
    const inputs = inputsOf(letters('ABVWXYZ'));
    let deal = dealOf(letters('ABVWXYZ'));
    const orders = [deal];
    for (let count = 0; count < 3; count += 1) orders.push((deal = dealAnew(deal, inputs)));

    expect(orders.map(shown)).toEqual(['AVBW', 'AXBY', 'AZB', 'AVBW']);
  });

  test('waits for a press or the next start, if it changes anything', () => {
    const inputs = inputsOf(letters('ABVW'));
    const held = holdNewDeal(dealOf(letters('BVW')), inputs);
    expect([shown(held), held.isNewDealWaiting]).toEqual(['BVW', true]);
    expect(toLastDeal(held, NO_REPORTS).dealtOn).toBeUndefined();
    expect(shown(insertWaiting(held, inputs))).toBe('AVBW');

    const same = inputsOf(letters('AB'));
    expect(holdNewDeal(dealOf(letters('AB')), same).isNewDealWaiting).toBe(false);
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
    const after = (days: number) => dealOf(cards, { now: daysAgo(-days) }, begin({ firstDealt }));

    expect([shown(after(6.9)), shown(after(7.1))]).toEqual(['a', '']);
    expect(after(6.9).firstDealt).toBe(firstDealt);
  });

  test('the history stays when static cards are filtered for other reasons', () => {
    const history = new Set(['gone']);
    const cards = [card('a', 'tip', { expirationDate: daysAgo(1) })];

    expect(dealOf(cards, {}, begin({ history })).history).toBe(history);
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
  // A debug build treats every band as set up, so this is a store build.
  simulatedPhone.build.setType('store');
  await recordDeviceOobeInformation('qzv', daysAgo(days));

  const { staticSetSlots } = await generateFilteredCardsDealerConfiguration(defaults);

  expect(staticSetSlots.filter((slot) => ['ftue', 'education'].includes(slot))).toEqual(slots);
  expect(staticSetSlots).toContain('tip');
});
