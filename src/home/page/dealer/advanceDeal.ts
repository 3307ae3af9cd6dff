// How the feed's order follows its cards. No step moves a card that shows, except a new deal.

import { UpdateState } from '#home/cards';

import type { Deal } from './Deal';
import {
  ABOVE_THE_FOLD,
  BELOW_THE_FOLD,
  dealCardsBySetPattern,
  type DealingRule,
} from './dealCardsBySetPattern';
import { keyOf, SLOTS_ENABLED_FIRST_DEALT_CHECK, type Table } from './filters';
import { generateErrorInfo } from './generateErrorInfo';
import { selectCardsPerType } from './selectCardsPerType';

export type DealInputs = Pick<Table, 'cards' | 'configuration' | 'impressions' | 'now'>;

export interface LoadingProgress {
  updateState: UpdateState;
  /** The cards of the last run have had their time to come. */
  hasCacheTimedOut: boolean;
}

function layTable({ order, waiting, history, firstDealt }: Deal, inputs: DealInputs): Table {
  return { ...inputs, history, firstDealt, feedKeys: new Set([...order, ...waiting]) };
}

function without(keys: readonly string[], isGone: (key: string) => boolean): readonly string[] {
  return keys.some(isGone) ? keys.filter((key) => !isGone(key)) : keys;
}

/** Shows the keys in that order, and notes the day of those whose time on the feed is limited. */
function show(deal: Deal, order: readonly string[], { cards, now }: DealInputs): Deal {
  const debuts = order.filter(
    (key) =>
      SLOTS_ENABLED_FIRST_DEALT_CHECK.includes(cards.get(key)?.slotType ?? '') &&
      !deal.firstDealt.has(key),
  );
  if (debuts.length === 0) return { ...deal, order };

  const dates = debuts.map((key) => [key, { date: now }] as const);
  return { ...deal, order, firstDealt: new Map([...deal.firstDealt, ...dates]) };
}

function showBelow(deal: Deal, keys: readonly string[], inputs: DealInputs): Deal {
  return keys.length === 0 ? deal : show(deal, [...deal.order, ...keys], inputs);
}

function dropVanished(deal: Deal, { cards }: DealInputs): Deal {
  const isGone = (key: string) => !cards.has(key);
  return { ...deal, order: without(deal.order, isGone), waiting: without(deal.waiting, isGone) };
}

/** The last run's cards that have come, in their order, as far as they may still be dealt. */
function restore(deal: Deal, inputs: DealInputs): Deal {
  const arrived = deal.cachedKeys.flatMap((key) => inputs.cards.get(key) ?? []);
  if (arrived.length === 0) return deal;

  const table = { ...layTable(deal, inputs), history: new Set<string>() };
  const { cardsPerType } = selectCardsPerType(arrived, table);
  const allowed = new Set([...cardsPerType.dynamic, ...cardsPerType.static]);
  const cachedKeys = deal.cachedKeys.filter((key) => !inputs.cards.has(key));
  const keys = arrived.map(keyOf).filter((key) => allowed.has(key));
  return showBelow({ ...deal, cachedKeys }, keys, inputs);
}

function dealMore(deal: Deal, inputs: DealInputs, rule: DealingRule): Deal {
  const table = layTable(deal, inputs);
  const selection = selectCardsPerType([...inputs.cards.values()], table);
  const { cardsPerType, filterCounts } = selection;

  const haveAllHadTheirTurn =
    cardsPerType.static.length === 0 && !!filterCounts.get('isAlreadyInHistory');
  if (haveAllHadTheirTurn) return dealMore({ ...deal, history: new Set() }, inputs, rule);

  const keys = dealCardsBySetPattern(inputs.configuration.setPattern, cardsPerType, rule);
  return showBelow({ ...deal, errorInfo: generateErrorInfo(selection, table) }, keys, inputs);
}

function dealAndClose(deal: Deal, inputs: DealInputs): Deal {
  const dealt = dealMore(dealMore(deal, inputs, ABOVE_THE_FOLD), inputs, BELOW_THE_FOLD);
  return { ...dealt, cachedKeys: [], closedOver: new Set(inputs.cards.keys()) };
}

/** Only what is new: the static cards that the deal left over are no update. */
function holdArrivals(deal: Deal, closedOver: ReadonlySet<string>, inputs: DealInputs): Deal {
  const arrivals = [...inputs.cards.values()].filter((card) => !closedOver.has(keyOf(card)));
  const { cardsPerType } = selectCardsPerType(arrivals, layTable(deal, inputs));
  const keys = dealCardsBySetPattern(inputs.configuration.setPattern, cardsPerType, BELOW_THE_FOLD);
  const next = { ...deal, closedOver: new Set(inputs.cards.keys()) };
  if (keys.length === 0) return next;

  // In an empty feed nobody is reading.
  const held = { ...next, waiting: [...keys, ...deal.waiting] };
  return deal.order.length === 0 ? insertWaiting(held, inputs) : held;
}

/** The deal after the cards or the progress of their loading have changed. */
export function advanceDeal(before: Deal, inputs: DealInputs, progress: LoadingProgress): Deal {
  const { updateState, hasCacheTimedOut } = progress;
  const deal = dropVanished(before, inputs);
  if (deal.closedOver) return holdArrivals(deal, deal.closedOver, inputs);

  switch (updateState) {
    case UpdateState.BelowTheFold:
      return dealAndClose(restore(deal, inputs), inputs);
    case UpdateState.AboveTheFold:
      return dealMore(restore(deal, inputs), inputs, ABOVE_THE_FOLD);
    default: {
      const haveAllCome = deal.cachedKeys.every((key) => inputs.cards.has(key));
      return haveAllCome || hasCacheTimedOut ? restore(deal, inputs) : deal;
    }
  }
}

/** The waiting cards go to the top. */
export function insertWaiting(deal: Deal, inputs: DealInputs): Deal {
  if (deal.waiting.length === 0) return deal;
  return show({ ...deal, waiting: [] }, [...deal.waiting, ...deal.order], inputs);
}

/** A new order from all cards. The static cards of the old one have had their turn. */
export function dealAnew(deal: Deal, inputs: DealInputs): Deal {
  const { cards, configuration } = inputs;
  const shownStatics = deal.order.filter((key) =>
    configuration.staticSetSlots.includes(cards.get(key)?.slotType ?? ''),
  );
  const history = new Set([...deal.history, ...shownStatics]);
  return dealAndClose({ ...deal, history, order: [], waiting: [] }, inputs);
}
