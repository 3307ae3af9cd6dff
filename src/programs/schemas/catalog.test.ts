import * as v from 'valibot';
import { expect, test } from 'vitest';

import { BrowsePage, ProgramComponents, SavedListPage } from './index';

const card = {
  contentId: 'a',
  revisionId: '1',
  title: 'A',
  domainId: 'ACTIVITY',
  subTitle: [],
  imageFooter: 'Studio',
};

test("a card names its publisher, and a program in a carousel needn't say what it is", () => {
  const cards = [card, { ...card, contentType: 'WORKOUT' }, { ...card, contentType: 'NEW' }];
  const saved = v.parse(SavedListPage, { cards });
  expect(saved.cards).toMatchObject([{ contentType: 'WORKOUT', provider: 'Studio' }]);
  // The page is read in its stored form.
  expect(v.parse(SavedListPage, saved)).toEqual(saved);
  // Cards without a known kind are left out, but the list can still be read.
  expect(v.parse(SavedListPage, { cards: [card] })).toEqual({ cards: [] });

  const browsePageItems = { layoutType: 'Carousel', carousels: [{ title: 'All', cards }] };
  expect(v.parse(BrowsePage, { browsePageItems }).browsePageItems).toMatchObject({
    carousels: [{ cards: [{ contentType: 'PROGRAM' }, { contentType: 'WORKOUT' }] }],
  });
});

test('feature gates of which none can be read cost the page nothing else', () => {
  const browsePageItems = { layoutType: 'List', cards: [] };
  const page = v.parse(BrowsePage, { browsePageItems, featureGates: { newRecipes: 'T1' } });
  expect(page).toMatchObject({ browsePageItems, featureGates: undefined });
});

test("a program's metrics may be keys alone", () => {
  const { primaryMetrics } = v.parse(ProgramComponents, {
    contentId: 'a',
    revisionId: '1',
    contentTitle: 'A',
    domain: 'SLEEP',
    duration: { value: 1, unit: 'WEEK' },
    collectionType: 'AUTO',
    provider: { name: 'Studio' },
    primaryMetrics: ['RestingHeartRate', 'REMSleepDuration', 7],
  });
  expect(primaryMetrics.map(({ key, title }) => `${key}: ${title}`)).toEqual([
    'RestingHeartRate: Resting heart rate',
    'REMSleepDuration: REM sleep duration',
  ]);
});
