/*
 * Checks how mergeAllRequests combines slots and custom metadata.
 */
import { expect, test } from 'vitest';

import { mergeAllRequests } from './index';

test('merging names each slot once, and lets later metadata win', () => {
  const merged = mergeAllRequests([
    {
      pageSlotMappings: { Home: ['a', 'b'] },
      requestContext: { customMetadata: { x: '1', y: '1' } },
    },
    {
      pageSlotMappings: { Home: ['b', 'c'], Hub: [] },
      requestContext: { customMetadata: { y: '2' } },
    },
  ]);

  // Hub stays although it has no slots, and x survives because metadata are merged key by key.
  expect(merged).toEqual({
    pageSlotMappings: { Home: ['a', 'b', 'c'], Hub: [] },
    requestContext: { customMetadata: { x: '1', y: '2' } },
  });
});

test('without custom metadata the merged context is empty', () => {
  // The locale isn't carried over. toStrictEqual would also reject a customMetadata key set to
  // undefined.
  const merged = mergeAllRequests([{ pageSlotMappings: {}, requestContext: { locale: 'de' } }]);
  expect(merged.requestContext).toStrictEqual({});
});
