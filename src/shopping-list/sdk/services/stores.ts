import { createCustomError } from '#platform/utilities';
import type { Geolocation, Store } from '#shopping-list/contract';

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
  /** Those that are known already. */
  storeList: readonly Store[];
  selectedStore?: Store;
  /** Goes with the analytics event. */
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

/** Near the postal code, or without one near the person. `message` is that of a `NoStoresError`. */
export const findStores = (
  event: 'CHANGE_POSTAL_CODE' | 'RESET_POSTAL_CODE',
  { isSubscribed, storeList, selectedStore, additionalBIParam }: StoreSearch,
  { postalCode, message }: { postalCode?: string; message?: string } = {},
): Promise<FoundStores> =>
  recorded(event, { isSubscribed, ...additionalBIParam }, async () => {
    const service = await getListService();
    const { places, customerLocation, numberOfStores } = await service.getStores({ postalCode });
    if (places.length === 0 || numberOfStores === 0) throw new NoStoresError(message);

    updateSelectedStoreDistance(customerLocation, selectedStore, places);
    const stores = reduceStoreList([places, storeList]);
    return { places: sortStoresByDistance(stores, postalCode, customerLocation), customerLocation };
  });

/** Answers with the list as it is then. */
export const setStoreSubscription = (
  store: Store,
  isSubscribed: boolean,
  storeList: readonly Store[],
): Promise<Store[]> =>
  recorded(isSubscribed ? 'SUBSCRIBE_TO_STORE' : 'UNSUBSCRIBE_FROM_STORE', {}, async () => {
    await (await getListService()).setStoreSubscription(store.id, isSubscribed);
    return storeList.map((one) =>
      one.id === store.id ? { ...one, subscribedForGeofencing: isSubscribed } : one,
    );
  });
