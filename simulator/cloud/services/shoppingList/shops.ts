/*
 * Answers which of a fixed set of shops are offered for a postal code, and remembers by person
 * which shops they subscribed to. The ids that `subscribe` stores under a person's id come back
 * from `shopsNear` as the flag `subscribedForGeofencing`.
 */
import { simulatedState } from '#simulator/state';

import { Refusal } from '../../serving/answers';

const BERLIN = { latitude: 52.52, longitude: 13.405 };

const SHOPS = [
  {
    id: 'shop-mitte',
    address: { postalCode: '10115' },
    geolocation: { latitude: 52.532, longitude: 13.384 },
  },
  {
    id: 'shop-kreuzberg',
    address: { postalCode: '10999' },
    geolocation: { latitude: 52.499, longitude: 13.428 },
  },
  { id: 'shop-potsdam', address: { postalCode: '14467' } },
];

const subscriptions = simulatedState<Readonly<Partial<Record<string, readonly string[]>>>>(
  'cloud.shoppingList.subscriptions',
  () => ({}),
);

const subscribedBy = (personId: string) => subscriptions.get()[personId] ?? [];

/**
 * The shops near a place. There are only three, so every place has all. None has a postal code
 * beyond 10 to 14.
 */
export function shopsNear(personId: string, postalCode: string | null) {
  // The first two characters decide: "10999" and "14467" are served, while "15230" gets no places
  // and a count of 0. Null counts as served.
  const isServed = postalCode === null || /^1[0-4]/.test(postalCode);
  const places = isServed
    ? SHOPS.map((shop) => ({
        ...shop,
        subscribedForGeofencing: subscribedBy(personId).includes(shop.id),
      }))
    : [];
  return { places, customerLocation: BERLIN, numberOfStores: places.length };
}

export function subscribe(personId: string, shopId: string, isSubscribed: boolean): void {
  if (!SHOPS.some(({ id }) => id === shopId)) throw new Refusal(404, 'There is no such shop.');
  // Taking the shop out first keeps its id from being listed twice when somebody subscribes again.
  const others = subscribedBy(personId).filter((id) => id !== shopId);
  subscriptions.update((all) => ({
    ...all,
    [personId]: isSubscribed ? [...others, shopId] : others,
  }));
}
