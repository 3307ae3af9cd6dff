import type { ManagerSnapshot, PresentableDataManager } from '#home/feed';

import { useDerived } from '../useDerived';
import type { SlotBuilders } from './ListItem';
import { useSteadySnapshot } from './useSteadySnapshot';

/** Lists everything that a slot's items depend on. */
function listSources(snapshot: ManagerSnapshot, slotType: string): unknown[] {
  const byDomain = snapshot.registeredSlots.get(slotType);
  const cards = [...(byDomain?.values() ?? [])].flat().map(({ key }) => {
    const loadedCards = snapshot.shownSlots.get(key);
    return loadedCards?.length ? loadedCards : snapshot.loadingKeys.has(key);
  });
  return [byDomain, ...cards];
}

/** Gives the items of some slots. It's the same list until a card of those slots has changed. */
export function usePresentableData<Item>(
  manager: PresentableDataManager,
  slotBuilders: SlotBuilders<Item>,
): readonly Item[] {
  const snapshot = useSteadySnapshot(manager);
  const { registeredSlots, shownSlots, loadingKeys } = snapshot;

  return useDerived(
    slotBuilders.flatMap(([slotType]) => listSources(snapshot, slotType)),
    () =>
      slotBuilders.flatMap(([slotType, build]) => {
        const byDomain = registeredSlots.get(slotType);
        return byDomain ? build(byDomain, shownSlots, loadingKeys) : [];
      }),
  );
}
