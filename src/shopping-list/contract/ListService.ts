import type { AllLists, ListItem, MetadataEntry, ShoppingList } from './records';

/** An item, and the version of it that the phone knows. */
export interface ItemVersion {
  listId: string;
  id: string;
  /** Without a version, the service makes the change whatever has become of the item. */
  version?: number;
}

/** A field that isn't given stays as it is. */
export interface ItemFields {
  value?: string;
  completed?: boolean;
  listItemMetadata?: MetadataEntry[];
}

export interface ShareRequest {
  listId: string;
  action: 'UPDATE_SHARE_STATUS' | 'DELETE_LINK';
  shareableMetadata?: MetadataEntry;
}

export interface Store {
  id: string;
  address?: { postalCode?: string | null };
  geolocation?: Geolocation;
  subscribedForGeofencing?: boolean;
  distance?: { distance: number; unitOfMeasurement: string } | null;
}

export interface Geolocation {
  latitude: number;
  longitude: number;
}

export interface StoreAnswer {
  places: Store[];
  customerLocation?: Geolocation;
  /** How many stores the service knows. */
  numberOfStores: number;
}

/**
 * What the list service does. Each request carries the token of `personId`, or of the current
 * person without one, and rejects with a `ListServiceError`.
 *
 * A write has an `entryId`, made when the person pressed. The service remembers it once the write
 * is done, whatever kind of write it was. When the same one comes again it does nothing, and gives
 * its first answer, before it compares versions. It doesn't remember what it has refused.
 */
export interface ListService {
  /** `recorder` counts the call. */
  getListItems: (recorder?: { record: () => void }, personId?: string) => Promise<AllLists>;
  /** The item as it is now. Rejects as "gone" when there's none. */
  getListItem: (listId: string, id: string, personId?: string) => Promise<ListItem>;
  addListItem: (
    value: string,
    listId: string,
    entryId: string,
    personId?: string,
  ) => Promise<ListItem>;
  /** Rejects as "otherVersion" when the item has changed since. */
  updateListItem: (
    change: ItemVersion & ItemFields & { entryId: string },
    personId?: string,
  ) => Promise<ListItem>;
  /** Rejects as `updateListItem` does. */
  deleteListItem: (change: ItemVersion & { entryId: string }, personId?: string) => Promise<void>;

  updateListMetadata: (
    listId: string,
    listMetadata: MetadataEntry[],
    personId?: string,
  ) => Promise<void>;
  upsertShareableLink: (request: ShareRequest, personId?: string) => Promise<ShoppingList>;
  getShareableById: (shareId: string, personId?: string) => Promise<ShoppingList>;
  publishAmplitude: (event: Record<string, unknown>, personId?: string) => Promise<void>;

  /** Finds the stores near a postal code or a place. */
  getStores: (
    near: { postalCode?: string; geolocation?: Geolocation },
    personId?: string,
  ) => Promise<StoreAnswer>;
  setStoreSubscription: (
    storeId: string,
    isSubscribed: boolean,
    personId?: string,
  ) => Promise<void>;
}
