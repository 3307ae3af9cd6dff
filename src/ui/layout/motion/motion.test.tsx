import { act, render, screen } from '@testing-library/react';
import { LayoutAnimation, Text } from 'react-native';
import { beforeEach, expect, test, vi } from 'vitest';

import { letAnimationsTakeTime } from '#simulator/testing';
import {
  RivuzeAnimatedHeight,
  RivuzeAnimatedOpacity,
  RivuzeCollapseContainer,
  RivuzeContentProcessingFadeAnimation,
} from '#ui/layout';

beforeEach(() => {
  vi.useFakeTimers();
  letAnimationsTakeTime();
});

const pass = (milliseconds: number) => act(() => vi.advanceTimersByTimeAsync(milliseconds));
const opacityAround = (text: string) => Number(screen.getByText(text).parentElement?.style.opacity);

const folding = (isCollapsed: boolean, isExpandable = true) => (
  <RivuzeCollapseContainer isCollapsed={isCollapsed} isExpandable={isExpandable} disableSpring>
    <Text>Content</Text>
  </RivuzeCollapseContainer>
);

test('content fades before it is folded away, and only then the layout moves', async () => {
  const animateLayout = vi.spyOn(LayoutAnimation, 'configureNext');
  const { rerender } = render(folding(false));
  await pass(1000);

  rerender(folding(true));
  await pass(100);
  expect(screen.queryByText('Content')).not.toBeNull();
  expect(animateLayout).not.toHaveBeenCalled();

  await pass(100);
  expect(screen.queryByText('Content')).toBeNull();
  expect(animateLayout.mock.calls).toMatchObject([[{ duration: 350, update: { type: 'linear' } }]]);
});

test.each([true, false])('it comes back only if it is expandable: %s', async (isExpandable) => {
  const { rerender } = render(folding(true, isExpandable));
  expect(screen.queryByText('Content')).toBeNull();

  rerender(folding(false, isExpandable));
  await pass(1000);
  expect(screen.queryByText('Content') !== null).toBe(isExpandable);
});

test.each([true, false])('an interrupted fade changes nothing, collapsed: %s', async (atFirst) => {
  const { rerender } = render(folding(atFirst));
  await pass(1000);
  rerender(folding(!atFirst));
  await pass(80);
  rerender(folding(atFirst));

  for (let step = 0; step < 10; step += 1) {
    expect(screen.queryByText('Content') === null).toBe(atFirst);
    await pass(30);
  }
});

test('a height grows from nothing to what is measured', async () => {
  render(<RivuzeAnimatedHeight />);
  const height = () => Number.parseFloat(screen.getByTestId('animated-height').style.height);
  expect(height()).toBe(0);

  await pass(1);
  await pass(500);
  expect(height()).toBeGreaterThan(0);
  expect(height()).toBeLessThan(844);
  await pass(600);
  expect(height()).toBe(844);
});

test('only another child fades in again', async () => {
  const child = <Text>Hello</Text>;
  const { rerender } = render(<RivuzeAnimatedOpacity>{child}</RivuzeAnimatedOpacity>);
  await pass(1100);
  rerender(<RivuzeAnimatedOpacity>{child}</RivuzeAnimatedOpacity>);
  expect(opacityAround('Hello')).toBe(1);

  rerender(
    <RivuzeAnimatedOpacity>
      <Text>Goodbye</Text>
    </RivuzeAnimatedOpacity>,
  );
  expect(opacityAround('Goodbye')).toBe(0);
});

test('both views are drawn only while one fades into the other', async () => {
  const score = (destinationView: 'default' | 'processing') => (
    <RivuzeContentProcessingFadeAnimation
      destinationView={destinationView}
      fadeTime={300}
      renderDefaultView={() => <Text>84</Text>}
      renderProcessingView={() => <Text>Working</Text>}
    />
  );
  const { rerender } = render(score('processing'));
  expect(screen.queryByText('84')).toBeNull();

  rerender(score('default'));
  await pass(150);
  expect(opacityAround('84')).toBeGreaterThan(0);
  expect(opacityAround('Working')).toBeGreaterThan(0);

  await pass(200);
  expect(opacityAround('84')).toBe(1);
  expect(screen.queryByText('Working')).toBeNull();
});
