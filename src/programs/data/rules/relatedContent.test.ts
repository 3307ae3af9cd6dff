/*
 * Checks how cards get from the catalog into the slice, and what is left there when a request
 * fails. The loaders catch and log errors, so awaiting them succeeds either way and the tests must
 * look at the slice to tell the difference. ACTIVITY is built by the same function that
 * loadRelatedLabs uses, so the tests read the entry which that loader fills.
 */
import { beforeEach, expect, test } from 'vitest';

import {
  getCarouselDataFromRelatedLabsConfig,
  getHasNextPageFromRelatedLabsConfig,
  getLabDomain,
  getRelatedLabsEntry,
} from '#programs/base';
import { simulatedCloud } from '#simulator/cloud';

import { startProgramsStore } from '../../programs.fixtures';
import { loadDao } from '../objects';
import { filterParamsFor } from './filters';
import {
  loadRelatedLabs,
  loadRelatedLabsWithFilter,
  refreshHompageFeaturedCarousels,
} from './relatedContent';

const catalog = simulatedCloud.service('programCatalog');
const ACTIVITY = filterParamsFor(['ACTIVITY']);
const cards = () => getCarouselDataFromRelatedLabsConfig(getLabDomain(), ACTIVITY) ?? [];

beforeEach(startProgramsStore);

test('related contents load page by page', async () => {
  await loadRelatedLabs(['ACTIVITY']);
  const count = cards().length;
  expect(count).toBeGreaterThan(0);
  expect(getHasNextPageFromRelatedLabsConfig(getLabDomain(), ACTIVITY)).toBe(true);

  // Goes to the DAO directly, because loadRelatedLabs starts from the first page each time.
  await loadDao('test', 'relatedLabsDao', { filterParams: ACTIVITY, fromStart: false });
  expect(cards().length).toBeGreaterThan(count);
});

test('a catalog that fails is told by the slice, and the next load tries again', async () => {
  // Refuses a single request, so the second load below gets its answer.
  catalog.refuse(400, 1);
  await loadRelatedLabs(['ACTIVITY']);
  expect(getRelatedLabsEntry(getLabDomain(), ACTIVITY)).toMatchObject({ loading: false });
  expect(getRelatedLabsEntry(getLabDomain(), ACTIVITY)?.error).toBeDefined();

  await loadRelatedLabs(['ACTIVITY']);
  expect(cards()).not.toHaveLength(0);
});

test('cards whose pictures can’t be found are there all the same', async () => {
  simulatedCloud.service('mediaMetadata').refuse(400);
  await refreshHompageFeaturedCarousels();
  expect(getLabDomain().contentCarousels.get('[]')?.config).toBeDefined();
});

test('the chip for all has nothing of its own to load', async () => {
  await loadRelatedLabsWithFilter(['ACTIVITY'], { type: 'meta', value: 'ALL' });
  expect(catalog.requests()).toEqual([]);
});
