/*
 * Checks distances, the order of stores, the upkeep of the selected store and the joining of
 * lists. The places share one longitude, so distance depends on latitude alone and can be worked
 * out by hand.
 */
import { expect, test } from 'vitest';

import type { Store } from '#shopping-list/contract';

import {
  getHaversineDistance,
  reduceStoreList,
  sortStoresByDistance,
  UnitOfMeasurement,
  updateSelectedStoreDistance,
} from './storeLocations';

const HERE = { latitude: 52, longitude: 13 };

const at = (latitude: number) => ({ geolocation: { latitude, longitude: 13 } });
const idsOf = (stores: readonly Store[]) => stores.map(({ id }) => id);

test.each([
  ['MILES', 69.1],
  ['KILOMETERS', 111.2],
  ['METERS', 111_195],
] as const)('a degree of latitude in %s is %d', (unit, distance) => {
  const degree = getHaversineDistance(
    HERE,
    { latitude: 53, longitude: 13 },
    UnitOfMeasurement[unit],
  );
  // Dividing makes the tolerance relative, so one precision suits 69.1 as well as 111,195. In
  // kilometres, 6371 × π / 180 is about 111.19.
  expect(degree / distance).toBeCloseTo(1, 3);
});

test('stores go by postal code, subscription and distance, in this order', () => {
  const stores: Store[] = [
    { id: 'near', address: { postalCode: '20095' }, subscribedForGeofencing: false, ...at(52.1) },
    { id: 'far', address: { postalCode: '10115' }, subscribedForGeofencing: false, ...at(59) },
    { id: 'less far', address: { postalCode: '10999' }, subscribedForGeofencing: false, ...at(58) },
    { id: 'own', address: { postalCode: '10117' }, subscribedForGeofencing: true, ...at(60) },
  ];
  // "near" comes last although it's closest, since "20095" doesn't begin with "10". Among the
  // others the subscription puts "own" first despite its being farthest, and then 58 degrees comes
  // before 59.
  expect(idsOf(sortStoresByDistance(stores, '10', HERE))).toEqual([
    'own',
    'less far',
    'far',
    'near',
  ]);
  expect(idsOf(sortStoresByDistance(stores, undefined, HERE))).toEqual([
    'own',
    'near',
    'less far',
    'far',
  ]);
});

test('the selected store gets its address and distance, and loses the distance with the place', () => {
  const selected: Store = { id: 'a', ...at(53) };
  // One degree from 52 to 53 gives the 69.1 miles. The address comes from the listed store with
  // the same id.
  updateSelectedStoreDistance(HERE, selected, [{ id: 'a', address: { postalCode: '10115' } }]);
  expect(selected.address?.postalCode).toBe('10115');
  expect(selected.distance?.distance).toBeCloseTo(69.1, 1);

  updateSelectedStoreDistance(undefined, selected, []);
  expect(selected).toMatchObject({ address: { postalCode: '10115' }, distance: null });
});

test('of joined lists the first is whole, and the others add what is new', () => {
  const [a, b, c] = ['a', 'b', 'c'].map((id): Store => ({ id }));
  if (!a || !b || !c) throw new Error('Three stores are needed.');
  // The repeated "a" stays because a list is compared with those before it, not with itself. The
  // null is dropped, and then "b" and "c" are each added once.
  expect(idsOf(reduceStoreList([[], [a, null, a], [a, b], [b, c]]))).toEqual(['a', 'a', 'b', 'c']);
});
