import * as v from 'valibot';
import { expect, test } from 'vitest';

import { BrowsePage, SavedListPage } from './index';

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
  // As it's stored.
  expect(v.parse(SavedListPage, saved)).toEqual(saved);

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
