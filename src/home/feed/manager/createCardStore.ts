import { DateTime } from 'luxon';

import type { LoadedCard, MissingCardState, RegisteredCard } from '#home/contract';

import type { ManagerSnapshot, RegisteredSlots } from './ManagerSnapshot';

export type Cards = Omit<
  ManagerSnapshot,
  'phase' | 'collectionId' | 'isRefreshing' | 'unregisteredState'
>;

/** One load of one registered card. Once a later one has begun, it changes nothing any more. */
export interface CardLoad {
  isLatest: () => boolean;
  add: (batch: readonly LoadedCard[]) => void;
  /** The cards that this load has brought so far. */
  getCards: () => readonly LoadedCard[];
  /**
   * Ends the load. "nothing" means that the domain has said all. Otherwise, cards that haven't come
   * again stay for the day, and the load may still add late ones and end once more.
   */
  end: (missing: MissingCardState) => void;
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

/** Stores the cards of one collection. Its only effect is to call `onChange`. */
export function createCardStore(onChange: () => void) {
  let registeredSlots: RegisteredSlots = new Map();
  const loaded = new Map<string, readonly LoadedCard[]>();
  const shown = new Map<string, readonly LoadedCard[]>();
  /**
   * The day for which each card is shown. Cards that home remembers from start to start are for
   * every day.
   */
  const days = new Map<string, string>();
  const latest = new Map<string, CardLoad>();
  const loading = new Set<string>();
  const silent = new Set<string>();
  const missing = new Map<string, MissingCardState>();

  function beginLoad({ key, remembered }: RegisteredCard): CardLoad {
    const day = remembered ? 'every day' : DateTime.now().toISODate();
    const isLatest = () => latest.get(key) === load;

    const load: CardLoad = {
      isLatest,
      add(batch) {
        if (!isLatest()) return;
        silent.delete(key);
        loaded.set(key, uniqueByKey([...(loaded.get(key) ?? []), ...batch]));
        if (batch.length > 0) shown.set(key, uniqueByKey([...(shown.get(key) ?? []), ...batch]));
        onChange();
      },
      getCards: () => loaded.get(key) ?? [],
      end(state) {
        if (!isLatest()) return;
        loading.delete(key);
        silent.delete(key);
        missing.set(key, state);
        if (state === 'nothing' || days.get(key) !== day) shown.set(key, loaded.get(key) ?? []);
        days.set(key, day);
        onChange();
      },
    };

    latest.set(key, load);
    loading.add(key);
    silent.add(key);
    loaded.set(key, []);
    if (!shown.has(key)) shown.set(key, []);
    if (!missing.has(key)) missing.set(key, 'loading');
    onChange();
    return load;
  }

  return {
    beginLoad,
    hasFailed: (key: string): boolean => missing.get(key) === 'failed',

    register(domain: string, cards: readonly RegisteredCard[]): void {
      registeredSlots = withRegistered(registeredSlots, domain, cards);
      onChange();
    },

    /** Forgets the key's loaded cards, and drops its running load. */
    unload(key: string): void {
      for (const byKey of [loaded, shown, days, latest, loading, silent, missing])
        byKey.delete(key);
    },

    /** Gives a copy without the cards of the blocked keys. */
    read(blockedKeys: readonly string[]): Cards {
      const copies = {
        loadedSlots: new Map(loaded),
        shownSlots: new Map(shown),
        loadingKeys: new Set(loading),
        silentKeys: new Set(silent),
      };
      for (const copy of Object.values(copies)) blockedKeys.forEach((key) => copy.delete(key));
      const missingStates = new Map(missing);
      for (const key of blockedKeys) missingStates.set(key, 'gone');
      return { registeredSlots, ...copies, missingStates };
    },
  };
}

export type CardStore = ReturnType<typeof createCardStore>;
