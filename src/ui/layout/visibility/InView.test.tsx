import { FlashList, type FlashListProps, type FlashListRef } from '@shopify/flash-list';
import { act, fireEvent, render, screen } from '@testing-library/react';
import { createRef } from 'react';
import { ScrollView, type ScrollViewInstance } from 'react-native';
import { beforeEach, expect, test, vi } from 'vitest';

import { PageFocusContext } from '#platform/analytics';
import { simulatedPhone } from '#simulator/phone';
import { InView, withIntersectionObserver } from '#ui/layout';

const Scrolling = withIntersectionObserver(ScrollView);
const List = withIntersectionObserver<FlashListProps<string>, FlashListRef<string>>(FlashList);

/** The positions of elements in the window, by test id. Each is 200 points square. */
let places: Record<string, { left?: number; top: number }> = {};

beforeEach(() => {
  vi.useFakeTimers();
  vi.spyOn(HTMLElement.prototype, 'getBoundingClientRect').mockImplementation(function (
    this: HTMLElement,
  ) {
    const { left = 0, top = 0 } = places[this.dataset.testid ?? ''] ?? {};
    return new DOMRect(left, top, 200, 200);
  });
});

const settle = () => act(() => vi.advanceTimersByTimeAsync(200));

async function scroll(container: string, moved: typeof places) {
  Object.assign(places, moved);
  fireEvent.scroll(screen.getByTestId(container));
  await settle();
}

test('tells of coming into the container and of leaving it, and of nothing else', async () => {
  places = { page: { top: 100 }, card: { top: 300 } };
  const [onChange, onScroll] = [vi.fn(), vi.fn()];
  const ref = createRef<ScrollViewInstance>();
  render(
    <Scrolling testID="page" ref={ref} onScroll={onScroll}>
      <InView testID="card" onChange={onChange} />
    </Scrolling>,
  );
  await settle();
  expect(onChange).not.toHaveBeenCalled();

  for (const top of [290, 100, -100]) await scroll('page', { card: { top } });
  expect(onChange.mock.calls).toEqual([[true], [false]]);

  expect(ref.current).not.toBeNull();
  expect(
    simulatedPhone.metrics.values('useIntersectionObserver:handleScroll', 'ExecutionTime'),
  ).toHaveLength(onScroll.mock.calls.length);
});

test('the cards of a carousel are seen only while the carousel is', async () => {
  places = { page: { top: 0 }, row: { top: 400 }, a: { top: 400 }, b: { top: 400, left: 200 } };
  const heard: string[] = [];
  render(
    <Scrolling testID="page">
      <Scrolling testID="row" horizontal>
        {['a', 'b'].map((id) => (
          <InView key={id} testID={id} onChange={(isInView) => heard.push(`${id} ${isInView}`)} />
        ))}
      </Scrolling>
    </Scrolling>,
  );
  await settle();
  expect(heard).toEqual([]);

  await scroll('page', { row: { top: 0 }, a: { top: 0 }, b: { top: 0, left: 200 } });
  await scroll('row', { a: { top: 0, left: -200 }, b: { top: 0 } });
  await scroll('page', { row: { top: 400 }, b: { top: 400 } });
  expect(heard).toEqual(['a true', 'a false', 'b true', 'b false']);
});

test('nothing is seen on a page that another one covers', async () => {
  places = { page: { top: 0 }, row: { top: 0 }, card: { top: 0 } };
  const onChange = vi.fn();
  const draw = (isInFront: boolean) => (
    <PageFocusContext value={isInFront}>
      <Scrolling testID="page">
        <Scrolling testID="row" horizontal>
          <InView testID="card" onChange={onChange} />
        </Scrolling>
      </Scrolling>
    </PageFocusContext>
  );
  const { rerender } = render(draw(false));
  await settle();
  expect(onChange).not.toHaveBeenCalled();

  for (const isInFront of [true, false]) {
    rerender(draw(isInFront));
    await settle();
  }
  expect(onChange.mock.calls).toEqual([[true], [false]]);
});

test('works in a list that recycles its rows', async () => {
  places = { list: { top: 0 }, a: { top: 0 }, b: { top: 200 } };
  const heard: string[] = [];
  render(
    <List
      testID="list"
      data={['a', 'b']}
      renderItem={({ item }) => (
        <InView key={item} testID={item} onChange={() => heard.push(item)} />
      )}
    />,
  );
  await settle();
  expect(heard).toEqual(['a']);

  await scroll('list', { b: { top: 150 } });
  expect(heard).toEqual(['a', 'b']);
});

test('what is gone before it was measured hears nothing', async () => {
  places = {};
  const [onGone, onStaying] = [vi.fn(), vi.fn()];
  render(<InView onChange={onGone} />).unmount();
  render(<InView onChange={onStaying} />);

  await settle();
  expect(onGone).not.toHaveBeenCalled();
  expect(onStaying.mock.calls).toEqual([[true]]);
});
