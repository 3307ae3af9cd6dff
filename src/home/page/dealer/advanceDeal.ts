// Changes the feed's order when its cards change. Only a new deal moves what the person has seen.

import { UpdateState } from '#home/cards';
import { SlotLayoutLevel } from '#home/contract';
import { LevelPriorityDateSorter, type CardMetadata } from '#home/feed';

import { dayOf, type Deal, type Place } from './Deal';
import { dealCardsBySetPattern, WHOLE_DEAL } from './dealCardsBySetPattern';
import type { DealInputs } from './DealInputs';
import { keyOf, SLOTS_ENABLED_FIRST_DEALT_CHECK, type Table } from './filters';
import { findLastSeen, followCards, placeOf } from './followCards';
import { generateErrorInfo } from './generateErrorInfo';
import { selectCardsPerType } from './selectCardsPerType';

function layTable({ places, waiting, history, firstDealt }: Deal, inputs: DealInputs): Table {
  const feedKeys = new Set([...places, ...waiting].map(({ key }) => key));
  return { ...inputs, history, firstDealt, feedKeys };
}

/** Notes the day on which cards first show, if their time on the feed is limited. */
function noteDebuts(deal: Deal, { cards, now }: DealInputs): Deal {
  const debuts = deal.places.filter(
    ({ key }) =>
      SLOTS_ENABLED_FIRST_DEALT_CHECK.includes(cards.get(key)?.slotType ?? '') &&
      !deal.firstDealt.has(key),
  );
  if (debuts.length === 0) return deal;

  const dates = debuts.map(({ key }) => [key, { date: now }] as const);
  return { ...deal, firstDealt: new Map([...deal.firstDealt, ...dates]) };
}

/**
 * Deals all cards again by rank. New static cards replace those of the last deal, which have had
 * their turn.
 */
export function dealAnew(deal: Deal, inputs: DealInputs): Deal {
  const table = layTable({ ...deal, places: [], waiting: [] }, inputs);
  const selection = selectCardsPerType([...inputs.cards.values()], table);
  const { cardsPerType, filterCounts } = selection;

  const haveAllHadTheirTurn =
    cardsPerType.static.length === 0 && !!filterCounts.get('isAlreadyInHistory');
  if (haveAllHadTheirTurn) return dealAnew({ ...deal, history: new Set() }, inputs);

  const keys = dealCardsBySetPattern(inputs.configuration.setPattern, cardsPerType, WHOLE_DEAL);
  const statics = keys.filter((key) => cardsPerType.static.includes(key));
  const next: Deal = {
    dealtOn: dayOf(inputs.now),
    places: keys.flatMap((key) => inputs.cards.get(key) ?? []).map(placeOf),
    waiting: [],
    isNewDealWaiting: false,
    history: statics.length > 0 ? new Set([...deal.history, ...statics]) : deal.history,
    firstDealt: deal.firstDealt,
    errorInfo: generateErrorInfo(selection, table),
  };
  return noteDebuts(next, inputs);
}

/**
 * Finds the place above which each new card goes, the best card first. That's the first place that
 * ranks lower. Static cards only fill the gaps between the others, so they don't count, except for
 * those at the end: these rank below all.
 */
function findPositions(
  arrivals: readonly CardMetadata[],
  places: readonly Place[],
  { cards, configuration }: DealInputs,
): number[] {
  const ranked = places.map(({ key }) => {
    const card = cards.get(key);
    return card && configuration.dynamicSetSlots.includes(card.slotType) ? card : undefined;
  });
  const end = ranked.findLastIndex((card) => card !== undefined) + 1;

  let index = 0;
  return arrivals.map((arrival) => {
    const ranksLower = (card?: CardMetadata) => card && LevelPriorityDateSorter(arrival, card) < 0;
    while (index < end && !ranksLower(ranked[index])) index += 1;
    return index;
  });
}

function insertByRank(
  places: readonly Place[],
  arrivals: readonly CardMetadata[],
  inputs: DealInputs,
): readonly Place[] {
  const positions = findPositions(arrivals, places, inputs);
  const next = [...places];
  // Inserts from the last card on, so that the other positions stay right.
  arrivals.forEach((_, at) => {
    const card = arrivals.at(-1 - at);
    if (card) next.splice(positions.at(-1 - at) ?? 0, 0, placeOf(card));
  });
  return arrivals.length > 0 ? next : places;
}

const isUrgent = ({ loadedCard }: CardMetadata) =>
  (loadedCard?.slotLayoutMetadata?.level ?? SlotLayoutLevel.Low) >= SlotLayoutLevel.High;

/**
 * Puts new cards at their rank, or has them wait if the person has seen anything below. In the
 * day's first load only urgent cards wait, and the others go right below what was seen. Static
 * cards aren't added.
 */
function placeArrivals(deal: Deal, inputs: DealInputs): Deal {
  const table = layTable(deal, inputs);
  const others = [...inputs.cards.values()].filter(
    (card) =>
      inputs.configuration.dynamicSetSlots.includes(card.slotType) &&
      !table.feedKeys.has(keyOf(card)),
  );
  if (others.length === 0) return deal;

  const { dynamic } = selectCardsPerType(others, table).cardsPerType;
  const arrivals = dynamic.flatMap((key) => inputs.cards.get(key) ?? []);
  const positions = findPositions(arrivals, deal.places, inputs);
  const lastSeen = findLastSeen(deal.places, inputs);
  const isInTime = (_: CardMetadata, at: number) => (positions[at] ?? 0) > lastSeen;
  const late = arrivals.filter((card, at) => !isInTime(card, at));
  const mayWait = (card: CardMetadata) => !inputs.isFirstLoad || isUrgent(card);
  const below = late.filter((card) => !mayWait(card)).map(placeOf);
  const places = insertByRank(deal.places, arrivals.filter(isInTime), inputs);
  return {
    ...deal,
    places: below.length > 0 ? places.toSpliced(lastSeen + 1, 0, ...below) : places,
    waiting: insertByRank(deal.waiting, late.filter(mayWait), inputs),
  };
}

/** Gives the deal after the cards or the progress of their loading have changed. */
export function advanceDeal(deal: Deal, inputs: DealInputs, updateState: UpdateState): Deal {
  if (deal.dealtOn) return placeArrivals(followCards(deal, inputs), inputs);
  return updateState >= UpdateState.AboveTheFold ? dealAnew(deal, inputs) : deal;
}

/** Has a new deal wait behind the pill, if it would change anything. */
export function holdNewDeal(deal: Deal, inputs: DealInputs): Deal {
  const next = dealAnew(deal, inputs);
  const isSame =
    next.places.length === deal.places.length &&
    next.places.every(({ key }, index) => key === deal.places[index]?.key);
  return isSame ? next : { ...deal, dealtOn: next.dealtOn, isNewDealWaiting: true };
}

/** Shows what waits behind the pill: a new deal, or cards that go to the top. */
export function insertWaiting(deal: Deal, inputs: DealInputs): Deal {
  if (deal.isNewDealWaiting) return dealAnew(deal, inputs);
  if (deal.waiting.length === 0) return deal;
  return { ...deal, waiting: [], places: [...deal.waiting, ...deal.places] };
}
