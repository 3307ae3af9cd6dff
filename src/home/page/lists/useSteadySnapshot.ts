import { useManagerSnapshot, type ManagerSnapshot, type PresentableDataManager } from '#home/feed';

import { keepUnchangedCards } from './keepUnchangedCards';

/** By manager, so that the lists of one page compare its cards once between them. */
const latest = new WeakMap<
  PresentableDataManager,
  { received: ManagerSnapshot; steady: ManagerSnapshot }
>();

function steady(manager: PresentableDataManager, received: ManagerSnapshot): ManagerSnapshot {
  const last = latest.get(manager);
  if (last?.received === received) return last.steady;

  const isSameCollection = last?.steady.collectionId === received.collectionId;
  const before = isSameCollection ? last.steady.shownSlots : new Map();
  const next = { ...received, shownSlots: keepUnchangedCards(before, received.shownSlots) };
  latest.set(manager, { received, steady: next });
  return next;
}

/** What the manager holds. In `shownSlots`, a card is another object only when it has changed. */
export function useSteadySnapshot(manager: PresentableDataManager): ManagerSnapshot {
  return steady(manager, useManagerSnapshot(manager));
}
