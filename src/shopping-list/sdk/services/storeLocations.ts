import type { Geolocation, Store } from '#shopping-list/contract';

/** Units of distance, as the service writes them. */
export const UnitOfMeasurement = { MILES: 'MI', KILOMETERS: 'KM', METERS: 'M' } as const;
type Unit = (typeof UnitOfMeasurement)[keyof typeof UnitOfMeasurement];

const EARTH_RADIUS: Readonly<Record<Unit, number>> = { MI: 3958.8, KM: 6371, M: 6_371_000 };

const toRadians = (degrees: number) => (degrees * Math.PI) / 180;

/** The shortest way over the globe, by the Haversine formula. */
export function getHaversineDistance(
  store: Geolocation,
  customer: Geolocation,
  unit: Unit,
): number {
  const latitudes = toRadians(customer.latitude - store.latitude);
  const longitudes = toRadians(customer.longitude - store.longitude);
  const a =
    Math.sin(latitudes / 2) ** 2 +
    Math.cos(toRadians(store.latitude)) *
      Math.cos(toRadians(customer.latitude)) *
      Math.sin(longitudes / 2) ** 2;
  return EARTH_RADIUS[unit] * 2 * Math.asin(Math.sqrt(a));
}

/** Changes the store in place. A store without a known position stays as it is. */
function updateDistance(store: Store, customer: Geolocation, unit: Unit): Store {
  if (store.geolocation) {
    const distance = getHaversineDistance(store.geolocation, customer, unit);
    store.distance = { distance, unitOfMeasurement: unit };
  }
  return store;
}

/** Whether a store's postal code begins with the prefix. Undefined if its address has no code. */
const fits = ({ address }: Store, prefix: string) =>
  address?.postalCode === undefined || address.postalCode === ''
    ? undefined
    : (address.postalCode?.startsWith(prefix) ?? false);

function compareStores(a: Store, b: Store, prefix: string | undefined): number {
  if (prefix) {
    const [first, second] = [fits(a, prefix), fits(b, prefix)];
    if (first !== undefined && second !== undefined && first !== second) return first ? -1 : 1;
  }
  const [isFirstSubscribed, isSecondSubscribed] = [a, b].map((one) => one.subscribedForGeofencing);
  if (isFirstSubscribed === isSecondSubscribed) {
    return a.distance && b.distance ? a.distance.distance - b.distance.distance : 0;
  }
  return Number(isSecondSubscribed ?? false) - Number(isFirstSubscribed ?? false);
}

/** Sorts the stores of the postal code first, then those with a subscription, then the nearest. */
export function sortStoresByDistance(
  stores: readonly Store[],
  postalCodePrefix?: string,
  customer?: Geolocation,
): Store[] {
  if (customer)
    for (const store of stores) updateDistance(store, customer, UnitOfMeasurement.MILES);
  return [...stores].sort((a, b) => compareStores(a, b, postalCodePrefix));
}

/** Brings the selected store up to date in place: its address, and how far it is. */
export function updateSelectedStoreDistance(
  customer: Geolocation | undefined,
  selected: Store | undefined,
  stores: readonly Store[],
): void {
  if (!selected) return;
  if (!selected.address?.postalCode) {
    selected.address = stores.find(({ id }) => id === selected.id)?.address ?? selected.address;
  }
  if (!customer) selected.distance = selected.distance && null;
  else if (!selected.distance) updateDistance(selected, customer, UnitOfMeasurement.MILES);
}

/** Joins the lists. A later one adds only the stores that aren't there yet. */
export function reduceStoreList(lists: readonly (readonly (Store | null)[])[]): Store[] {
  return lists.reduce<Store[]>((gathered, list) => {
    const known = new Set(gathered.map(({ id }) => id));
    return [
      ...gathered,
      ...list.filter((store) => store !== null).filter(({ id }) => !known.has(id)),
    ];
  }, []);
}
