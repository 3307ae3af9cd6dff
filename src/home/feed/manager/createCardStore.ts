import type { LoadedCard, RegisteredCard } from '#home/contract';

import type { ManagerSnapshot, RegisteredSlots } from './ManagerSnapshot';

export type Cards = Omit<ManagerSnapshot, 'phase' | 'collectionId' | 'isRefreshing'>;

/** One load of one registered card. Once a later one has begun, it changes nothing any more. */
export interface CardLoad {
  isLatest: () => boolean;
  add: (batch: readonly LoadedCard[]) => void;
  end: () => void;
}

function withRegistered(
  slots: RegisteredSlots,
  domain: string,
  cards: readonly RegisteredCard[],
): RegisteredSlots {
  const next = new Map(slots);
  for (const slotType of new Set(cards.map((card) => card.slotType))) {
    const domains = new Map(slots.get(slotType));
    const added = cards.filter((card) => card.slotType === slotType);
    next.set(slotType, domains.set(domain, [...(domains.get(domain) ?? []), ...added]));
  }
  return next;
}

/** A later card takes the place of an earlier one with the same key. */
function uniqueByKey(cards: readonly LoadedCard[]): LoadedCard[] {
  return [...new Map(cards.map((card) => [card.key, card])).values()];
}

/** The cards of one collection. It has no effect but to call `onChange`. */
export function createCardStore(onChange: () => void) {
  let registeredSlots: RegisteredSlots = new Map();
  const loaded = new Map<string, readonly LoadedCard[]>();
  const shown = new Map<string, readonly LoadedCard[]>();
  const running = new Map<string, CardLoad>();

  function beginLoad(key: string): CardLoad {
    const isLatest = () => running.get(key) === load;

    function show(cards: readonly LoadedCard[]) {
      loaded.set(key, cards);
      shown.set(key, cards);
      onChange();
    }

    const load: CardLoad = {
      isLatest,
      add(batch) {
        if (isLatest()) show(uniqueByKey([...(loaded.get(key) ?? []), ...batch]));
      },
      end() {
        if (!isLatest()) return;
        running.delete(key);
        show(loaded.get(key) ?? []);
      },
    };

    running.set(key, load);
    loaded.set(key, []);
    if (!shown.has(key)) shown.set(key, []);
    onChange();
    return load;
  }

  return {
    beginLoad,

    register(domain: string, cards: readonly RegisteredCard[]): void {
      registeredSlots = withRegistered(registeredSlots, domain, cards);
      onChange();
    },

    /** Forgets what was loaded for the key, and what is being loaded. */
    unload(key: string): void {
      for (const byKey of [loaded, shown, running]) byKey.delete(key);
    },

    /** A copy, without the cards of the blocked keys. */
    read(blockedKeys: readonly string[]): Cards {
      const copies = {
        loadedSlots: new Map(loaded),
        shownSlots: new Map(shown),
        loadingKeys: new Set(running.keys()),
      };
      for (const copy of Object.values(copies)) blockedKeys.forEach((key) => copy.delete(key));
      return { registeredSlots, ...copies };
    },
  };
}

export type CardStore = ReturnType<typeof createCardStore>;
