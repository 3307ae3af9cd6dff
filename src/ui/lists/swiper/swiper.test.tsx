import { act, fireEvent, render, screen } from '@testing-library/react';
import { useState } from 'react';
import { beforeEach, expect, test, vi } from 'vitest';

import { RivuzeHorizontalSwiperSection, type RivuzeHorizontalSwiperSectionProps } from '#ui/lists';
import { RivuzeText } from '#ui/text';

import { measureCards } from './cardSizes';

beforeEach(() => void vi.useFakeTimers());

/** A component that shows the item for which it was first drawn. */
function Remembering({ id }: { id: string }) {
  return <RivuzeText testID="card">{useState(id)[0]}</RivuzeText>;
}

const itemsOf = (ids: string) => ids.split('').map((id) => ({ id }));

const swiper = (props: Partial<RivuzeHorizontalSwiperSectionProps<{ id: string }>>) => (
  <RivuzeHorizontalSwiperSection
    testID="swiper"
    data={itemsOf('abcd')}
    renderItemContent={({ id }) => <Remembering id={id} />}
    enablePaginationDots
    {...props}
  />
);

const dots = () => screen.queryByRole('img')?.getAttribute('aria-label');

async function scrollTo(scrollLeft: number, { restFor = 500, scrollWidth = 2000 } = {}) {
  const row = screen.getByTestId('swiper-cards');
  Object.defineProperty(row, 'scrollWidth', { configurable: true, value: scrollWidth });
  fireEvent.scroll(row, { target: { scrollLeft } });
  await act(() => vi.advanceTimersByTimeAsync(restFor));
}

test.each([
  { size: 'small', width: 134 },
  { size: 'medium', width: 280 },
  { size: 'large', width: 342 },
  { size: 'reminder', width: 342 },
] as const)('a $size card is $width of 390 points wide', ({ size, width }) => {
  expect(measureCards(size, 390).width).toBe(width);
});

test('the dots follow a swipe, and only the card that it rests on is reported', async () => {
  const onSnapToItem = vi.fn();
  render(swiper({ onSnapToItem }));

  await scrollTo(340, { restFor: 50 });
  expect(dots()).toBe('Card 2 of 4');
  await scrollTo(700);
  await scrollTo(710);

  expect(dots()).toBe('Card 3 of 4');
  expect(onSnapToItem.mock.calls).toEqual([[2]]);
});

test('the end of the row is the last item, and a first card is none', async () => {
  const onSnapToItem = vi.fn();
  render(swiper({ onSnapToItem, size: 'small', firstItemContent: <RivuzeText>Add</RivuzeText> }));

  await scrollTo(392, { scrollWidth: 782 });
  await scrollTo(0, { scrollWidth: 782 });

  expect(onSnapToItem.mock.calls).toEqual([[3]]);
});

test('when items go, the others keep their state and the dots stay in range', async () => {
  const { rerender } = render(swiper({}));
  await scrollTo(1050);

  rerender(swiper({ data: itemsOf('bd') }));
  expect(screen.getAllByTestId('card').map((card) => card.textContent)).toEqual(['b', 'd']);
  expect(dots()).toBe('Card 2 of 2');

  rerender(swiper({ data: itemsOf('b') }));
  expect(dots()).toBeUndefined();

  rerender(swiper({ data: [] }));
  rerender(swiper({}));
  expect(dots()).toBe('Card 1 of 4');
});

test.each([
  { firstCardIndex: 2, position: 3 },
  { firstCardIndex: 9, position: 4 },
  { firstCardIndex: -1, position: 1 },
])('told to open at $firstCardIndex, it shows card $position', ({ firstCardIndex, position }) => {
  render(swiper({ firstCardIndex }));
  expect(dots()).toBe(`Card ${position} of 4`);
});

test('a row that fits into the window shows all its cards, wherever it opens', () => {
  render(swiper({ data: itemsOf('ab'), size: 'small', firstCardIndex: 1 }));
  expect(screen.getAllByTestId('card').map((card) => card.textContent)).toEqual(['a', 'b']);
});
