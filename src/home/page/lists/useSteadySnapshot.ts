import { useManagerSnapshot, type ManagerSnapshot, type PresentableDataManager } from '#home/feed';

import { keepUnchangedCards } from './keepUnchangedCards';

/** Snapshots by manager, so that the lists of one page compare its cards only once. */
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

/**
 * Gives what the manager holds. In `shownSlots`, a card is a new object only when it has changed.
 */
export function useSteadySnapshot(manager: PresentableDataManager): ManagerSnapshot {
  return steady(manager, useManagerSnapshot(manager));
}
