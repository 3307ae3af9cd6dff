/*
 * Builds the plain action objects that change the SDK's store. `as const` keeps each `type` a
 * literal, so the reducer can tell from it which other fields an action has.
 */
import type { AllLists } from '#shopping-list/contract';

import type { BrandMetadata, CsrfToken } from './state';

export const showLists = (allLists: AllLists) => ({ type: 'SHOW_LISTS', allLists }) as const;

/**
 * The reducer takes the id as it is and doesn't look it up; with an unknown id,
 * `currentListSelector` gives null.
 */
export const setCurrentList = (listId: string) => ({ type: 'SET_CURRENT_LIST', listId }) as const;

export const deviceGoesOnline = () => ({ type: 'DEVICE_GOES_ONLINE' }) as const;
export const deviceGoesOffline = () => ({ type: 'DEVICE_GOES_OFFLINE' }) as const;

export const storeCsrfTokens = (tokens: readonly CsrfToken[]) =>
  ({ type: 'STORE_CSRF_TOKENS', tokens }) as const;

export const storeShoppingMetadata = (shoppingMetadataList: readonly BrandMetadata[]) =>
  ({ type: 'STORE_SHOPPING_METADATA', shoppingMetadataList }) as const;

/** Clears the store for another person. */
export const resetStore = () => ({ type: 'RESET_STORE' }) as const;

/**
 * A creator left out of this union has no case that the reducer's switch could narrow to.
 */
export type SdkAction = ReturnType<
  | typeof showLists
  | typeof setCurrentList
  | typeof deviceGoesOnline
  | typeof deviceGoesOffline
  | typeof storeCsrfTokens
  | typeof storeShoppingMetadata
  | typeof resetStore
>;
