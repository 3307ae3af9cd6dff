/*
 * Checks that a page is counted again when the context it reads changes, but not when only its
 * parent renders.
 */
import { render } from '@testing-library/react';
import { createContext, useContext } from 'react';
import { expect, test } from 'vitest';

import { recorded } from '../metrics.fixtures';
import { perfPageAnalysis } from './perfPageAnalysis';

test('a page counts when it is first shown and when its inputs change, and not with what is around it', () => {
  const Recipe = createContext('soup');
  const Page = perfPageAnalysis('RecipeDetailPage', () => useContext(Recipe))(() => null);
  const show = (recipe: string) => (
    <Recipe value={recipe}>
      <Page />
    </Recipe>
  );
  const counted = () => recorded().filter((metric) => metric.startsWith('PerfRenderCount'));

  const { rerender } = render(show('soup'));
  // The same recipe leaves the context unchanged, and `memo` skips a page without new props, so
  // the second render adds nothing.
  rerender(show('soup'));
  expect(counted()).toEqual(['PerfRenderCount initialRender 1']);
  rerender(show('salad'));
  expect(counted().slice(1)).toEqual(['PerfRenderCount updateRender 1']);
});
