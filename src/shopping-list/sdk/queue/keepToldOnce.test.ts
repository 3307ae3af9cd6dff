import { expect, test } from 'vitest';

import type { AllLists, MetadataEntry } from '#shopping-list/contract';

import { keepToldOnce } from './keepToldOnce';

const product = (name: string) => ({ type: 'PRODUCT_RECOMMENDATIONS', name });

const listWith = (...listItemMetadata: MetadataEntry[]): AllLists => {
  const item = { id: 'milk', listId: 'shopping', value: 'Milk', completed: false, version: 1 };
  return new Map([
    [
      'shopping',
      {
        listInfo: { listId: 'shopping', defaultList: true },
        listItems: [{ ...item, categoryValue: 'Dairy', listItemMetadata }],
        listMetadata: [],
      },
    ],
  ]);
};

test('recommendations of earlier answers stay, however often the lists are read, each once', () => {
  let lists = listWith(product('Oat milk'), { type: 'PERSON_INFO', name: 'Maya' });
  for (let reading = 0; reading < 3; reading += 1) {
    lists = keepToldOnce(listWith(product('Soy milk')), lists);
  }
  expect(lists).toEqual(listWith(product('Soy milk'), product('Oat milk')));
});
