// Updates a deal's places while cards load, fail and go.

import type { MissingCardState } from '#home/contract';
import type { CardMetadata } from '#home/feed';

import type { Deal, Place } from './Deal';
import type { DealInputs } from './DealInputs';
import { keyOf } from './filters';

/** What happens to a place whose card is missing. */
const WITHOUT_CARD: Record<MissingCardState, 'wait' | 'close' | 'give up'> = {
  loading: 'wait',
  failed: 'close',
  nothing: 'give up',
  gone: 'give up',
};

export const placeOf = (card: CardMetadata): Place => ({
  registeredKey: card.registeredCard.key,
  key: keyOf(card),
  shows: 'card',
});

/**
 * Finds the last place that the person has seen: a card above it would push it down. -1 if there is
 * none.
 */
export const findLastSeen = (places: readonly Place[], { seen }: DealInputs): number =>
  places.findLastIndex(({ key }) => seen.has(key));

/** Finds dynamic cards without a place, for places whose own cards have other keys now. */
function findSuccessors(deal: Deal, { cards, configuration }: DealInputs) {
  const placed = new Set([...deal.places, ...deal.waiting].map(({ key }) => key));
  const successors = new Map<string, CardMetadata[]>();
  for (const card of cards.values()) {
    if (placed.has(keyOf(card)) || !configuration.dynamicSetSlots.includes(card.slotType)) continue;
    const { key } = card.registeredCard;
    successors.set(key, [...(successors.get(key) ?? []), card]);
  }
  return successors;
}

function mayBeDealt({ slotType }: CardMetadata, { configuration }: DealInputs): boolean {
  const { dynamicSetSlots, staticSetSlots } = configuration;
  return dynamicSetSlots.includes(slotType) || staticSetSlots.includes(slotType);
}

/**
 * Has each place show its card, a skeleton or nothing, or gives it up. If its place has closed
 * above what was seen, a card waits.
 */
export function followCards(deal: Deal, inputs: DealInputs): Deal {
  const { cards } = inputs;
  let successors: ReturnType<typeof findSuccessors> | undefined;
  const late: Place[] = [];

  function findCard({ key, registeredKey }: Place) {
    const own = cards.get(key);
    if (own) return own;
    successors ??= findSuccessors(deal, inputs);
    return successors.get(registeredKey)?.shift();
  }

  function follow(place: Place, index: number, places: readonly Place[]): Place | [] {
    const card = findCard(place);
    if (card) {
      const isUnchanged = place.shows === 'card' && place.key === keyOf(card);
      if (isUnchanged) return place;
      if (place.shows !== 'card' && !mayBeDealt(card, inputs)) return [];
      if (place.shows !== 'nothing' || index > findLastSeen(places, inputs)) return placeOf(card);
      late.push(placeOf(card));
      return [];
    }

    const outcome = WITHOUT_CARD[inputs.findMissingState(place.registeredKey)];
    if (outcome === 'give up') return [];
    const isWaiting = outcome === 'wait' && place.shows !== 'nothing';
    const shows = isWaiting ? 'skeleton' : 'nothing';
    return shows === place.shows ? place : { ...place, shows };
  }

  function followAll(places: readonly Place[]): readonly Place[] {
    const next = places.flatMap(follow);
    const isSame = next.length === places.length && next.every((one, at) => one === places[at]);
    return isSame ? places : next;
  }

  const places = followAll(deal.places);
  const waiting = followAll(deal.waiting);
  if (places === deal.places && waiting === deal.waiting) return deal;
  return { ...deal, places, waiting: late.length > 0 ? [...late, ...waiting] : waiting };
}
