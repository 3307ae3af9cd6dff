import { createCustomError } from '#platform/utilities';
import type { Geolocation, Store } from '#shopping-list/contract';

import { ListServiceError } from '../ListServiceError';
import { runErrand } from '../queue/errands';
import { getListService } from './getListService';
import { EVENT, PUBLISH_SINK_CONFIG } from './metricsConstants';
import { SDKMetricEventRecorder } from './recorders';
import {
  reduceStoreList,
  sortStoresByDistance,
  updateSelectedStoreDistance,
} from './storeLocations';

/** The service knows no store there. */
const NoStoresError = createCustomError('NoStoresError');

export interface StoreSearch {
  /** Whether the person is told of their list near a store. */
  isSubscribed: boolean;
  /** The stores that are known already. */
  storeList: readonly Store[];
  selectedStore?: Store;
  /** More attributes for the search's analytics event. */
  additionalBIParam?: Readonly<Record<string, unknown>>;
}

interface FoundStores {
  places: Store[];
  customerLocation?: Geolocation;
}

type StoreEvent = keyof typeof EVENT;

async function recorded<Result>(
  event: StoreEvent,
  data: Readonly<Record<string, unknown>>,
  act: () => Promise<Result>,
): Promise<Result> {
  const recorder = SDKMetricEventRecorder.start(
    EVENT[event],
    PUBLISH_SINK_CONFIG.BOTH_MELVO_AMPLITUDE,
  );
  recorder.addRawData(data);
  try {
    const result = await act();
    recorder.recordSuccess();
    return result;
  } catch (error) {
    recorder.recordFailure(error);
    throw error;
  }
}

const isOutOfReach = (error: unknown) =>
  error instanceof ListServiceError && error.kind === 'unreachable';

/**
 * Finds stores near the postal code, or else near the person. Offline it gives the known stores, in
 * the order for that place. `message` is that of a `NoStoresError`.
 */
export const findStores = (
  event: 'CHANGE_POSTAL_CODE' | 'RESET_POSTAL_CODE',
  { isSubscribed, storeList, selectedStore, additionalBIParam }: StoreSearch,
  { postalCode, message }: { postalCode?: string; message?: string } = {},
): Promise<FoundStores> =>
  recorded(event, { isSubscribed, ...additionalBIParam }, async () => {
    const service = await getListService();
    const answer = await service.getStores({ postalCode }).catch((error: unknown) => {
      if (isOutOfReach(error) && storeList.length > 0) return undefined;
      throw error;
    });
    if (!answer) return { places: sortStoresByDistance(storeList, postalCode) };
    const { places, customerLocation, numberOfStores } = answer;
    if (places.length === 0 || numberOfStores === 0) throw new NoStoresError(message);

    updateSelectedStoreDistance(customerLocation, selectedStore, places);
    const stores = reduceStoreList([places, storeList]);
    return { places: sortStoresByDistance(stores, postalCode, customerLocation), customerLocation };
  });

/** Resolves with the updated list, even if the service hears of the change later. */
export const setStoreSubscription = (
  store: Store,
  isSubscribed: boolean,
  storeList: readonly Store[],
): Promise<Store[]> =>
  recorded(isSubscribed ? 'SUBSCRIBE_TO_STORE' : 'UNSUBSCRIBE_FROM_STORE', {}, async () => {
    await runErrand({ kind: 'subscription', storeId: store.id, isSubscribed });
    return storeList.map((one) =>
      one.id === store.id ? { ...one, subscribedForGeofencing: isSubscribed } : one,
    );
  });
