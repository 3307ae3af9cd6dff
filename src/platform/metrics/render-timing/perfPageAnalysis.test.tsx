import { act, render } from '@testing-library/react';
import { useState } from 'react';
import { expect, test } from 'vitest';

import { simulatedPhone } from '#simulator/phone';

import { perfPageAnalysis } from './perfPageAnalysis';

test('a page counts when it is first shown, and not whenever something around it changes', () => {
  const Page = perfPageAnalysis('RecipeDetailPage')(() => null);
  let change = () => {};
  function Navigator() {
    const [count, setCount] = useState(0);
    change = () => setCount(count + 1);
    return <Page />;
  }
  render(<Navigator />);
  act(() => change());

  expect(
    simulatedPhone.metrics.list().map(({ methodName, metric }) => [methodName, metric]),
  ).toEqual([
    ['PerfRenderTime', 'initialRender'],
    ['PerfRenderCount', 'initialRender'],
  ]);
});
