import { beforeEach, expect, test } from 'vitest';

import { dispatch, getActionCreators } from '#core/store';
import { getLabDomain } from '#programs/base';
import { simulatedCloud } from '#simulator/cloud';

import { startProgramsStore } from '../../programs.fixtures';
import { recipePages } from './contentPages';

const [SALAD, SOUP] = ['recipe-greek-salad', 'recipe-red-lentil-soup'];

const load = (contentId: string) => recipePages.load('test', contentId);
const titleOf = (contentId: string) => recipePages.find(getLabDomain(), contentId)?.contentTitle;

beforeEach(startProgramsStore);

test('of what was opened, the newest is kept, as much as the phone can hold', async () => {
  const salad = await load(SALAD);
  const toOther = (index: number) => ({
    ...salad,
    contentIdentifier: { ...salad.contentIdentifier, contentId: `recipe-${index}` },
    description: 'Chop. '.repeat(5000),
  });
  const recipes = [salad, ...Array.from({ length: 20 }, (_, index) => toOther(index))];
  dispatch(getActionCreators().updateContentPages({ recipes }));

  await load(SOUP);
  expect([titleOf(SALAD), titleOf('recipe-0'), titleOf('recipe-19')]).toEqual([
    'Greek salad',
    'Greek salad',
    undefined,
  ]);
  expect(JSON.stringify(getLabDomain().contentPages.recipes).length).toBeLessThan(500_000);
});

test('what was asked for one person is not kept for the next', async () => {
  simulatedCloud.service('programCatalog').delay(100);
  const loading = load(SALAD);
  dispatch(getActionCreators().clearLabDomainState());
  await loading;
  expect(titleOf(SALAD)).toBeUndefined();
});
