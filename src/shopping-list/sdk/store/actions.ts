import type { AllLists } from '#shopping-list/contract';

import type { Press } from '../queue/Press';
import type { BrandMetadata, CsrfToken } from './state';

/** `queue` is what waits, and stands on top of the lists already. */
export const showLists = (allLists: AllLists, queue: readonly Press[]) =>
  ({ type: 'SHOW_LISTS', allLists, queue }) as const;

/** `time` is in epoch milliseconds. */
export const deviceGoesOnline = (time: number) =>
  ({ type: 'DEVICE_GOES_ONLINE', payload: time }) as const;
export const deviceGoesOffline = (time: number) =>
  ({ type: 'DEVICE_GOES_OFFLINE', payload: time }) as const;

export const storeCsrfTokens = (tokens: readonly CsrfToken[]) =>
  ({ type: 'STORE_CSRF_TOKENS', tokens }) as const;

export const storeShoppingMetadata = (shoppingMetadataList: readonly BrandMetadata[]) =>
  ({ type: 'STORE_SHOPPING_METADATA', shoppingMetadataList }) as const;

/** For another person: what was theirs is gone. */
export const resetStore = () => ({ type: 'RESET_STORE' }) as const;

export type SdkAction = ReturnType<
  | typeof showLists
  | typeof deviceGoesOnline
  | typeof deviceGoesOffline
  | typeof storeCsrfTokens
  | typeof storeShoppingMetadata
  | typeof resetStore
>;
