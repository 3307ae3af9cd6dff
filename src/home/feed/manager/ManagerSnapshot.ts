import type { LoadedCard, MissingCardState, RegisteredCard } from '#home/contract';

/** Registered cards by slot type, then by domain, in the order of their arrival. */
export type RegisteredSlots = ReadonlyMap<string, ReadonlyMap<string, readonly RegisteredCard[]>>;

/** Loaded cards by registered key. */
export type LoadedSlots = ReadonlyMap<string, readonly LoadedCard[]>;

/**
 * What a manager holds at one moment. It never changes, and a list of cards that is the same object
 * in the next snapshot has the same cards. No map holds loaded cards of a blocked key.
 */
export interface ManagerSnapshot {
  /**
   * "idle" before the first collection and after a change of person; "collected" once every
   * registration and every first load has ended.
   */
  phase: 'idle' | 'collecting' | 'collected';
  /** Changes with each collection, which starts from empty maps. 0 while idle. */
  collectionId: number;
  /** Whether the feed's refresh after a sync waits or runs. */
  isRefreshing: boolean;

  registeredSlots: RegisteredSlots;
  /** The cards that were loaded. A card's list is emptied when its load starts. */
  loadedSlots: LoadedSlots;
  /**
   * The cards that screens show. A card stays until a load has ended well without it, or failed on
   * a later day.
   */
  shownSlots: LoadedSlots;
  /** The registered keys of cards that are loading. Only these may show a skeleton. */
  loadingKeys: ReadonlySet<string>;
  /** The loading keys for which nothing has been yielded yet, not even an empty list. */
  silentKeys: ReadonlySet<string>;
  /** The states of missing cards, by registered key. They stay during a later load. */
  missingStates: ReadonlyMap<string, MissingCardState>;
  /** The state of every card that isn't registered. */
  unregisteredState: MissingCardState;
}

export const IDLE_SNAPSHOT: ManagerSnapshot = {
  phase: 'idle',
  collectionId: 0,
  isRefreshing: false,
  registeredSlots: new Map(),
  loadedSlots: new Map(),
  shownSlots: new Map(),
  loadingKeys: new Set(),
  silentKeys: new Set(),
  missingStates: new Map(),
  unregisteredState: 'loading',
};
