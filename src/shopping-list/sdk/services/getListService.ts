import type { ListService } from '#shopping-list/contract';

import { ListServiceError } from '../ListServiceError';

const refuse = (): Promise<never> => Promise.reject(new ListServiceError('unreachable'));

/** The client of the list service, for the address and the token that the configuration gives now. */
export async function getListService(): Promise<ListService> {
  // Not built yet.
  return {
    getListItems: refuse,
    getListItem: refuse,
    addListItem: refuse,
    updateListItem: refuse,
    deleteListItem: refuse,
    updateListMetadata: refuse,
    upsertShareableLink: refuse,
    getShareableById: refuse,
    publishAmplitude: refuse,
    getStores: refuse,
    setStoreSubscription: refuse,
  };
}
