import type { LoadedCard, RegisteredCard } from '#home/contract';

/** By slot type, then by domain, in the order of their arrival. */
export type RegisteredSlots = ReadonlyMap<string, ReadonlyMap<string, readonly RegisteredCard[]>>;

/** By registered key. */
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
  /** Another number for each collection, which starts from empty maps. 0 while idle. */
  collectionId: number;
  /** A refresh after a sync waits or runs. */
  isRefreshing: boolean;

  registeredSlots: RegisteredSlots;
  /** A card's list is emptied when its load starts. */
  loadedSlots: LoadedSlots;
  /** For the screens: a card's last list stays until its load has a batch, or has ended. */
  shownSlots: LoadedSlots;
  /** The registered keys whose load runs. Only these may show a skeleton. */
  loadingKeys: ReadonlySet<string>;
}

export const IDLE_SNAPSHOT: ManagerSnapshot = {
  phase: 'idle',
  collectionId: 0,
  isRefreshing: false,
  registeredSlots: new Map(),
  loadedSlots: new Map(),
  shownSlots: new Map(),
  loadingKeys: new Set(),
};
