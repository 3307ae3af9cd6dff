import { act, fireEvent, render, screen } from '@testing-library/react';
import { expect, test, vi } from 'vitest';

import { InView } from '#ui/layout';
import { RivuzeHorizontalSwiperSection } from '#ui/lists';
import { RivuzeScrollingPage } from '#ui/pages';

test('a card is seen once the page has scrolled to its swiper, and the swiper to the card', async () => {
  vi.useFakeTimers();
  const places: Record<string, [left: number, top: number]> = {
    'swiper-cards': [0, 400],
    card: [400, 400],
  };
  vi.spyOn(HTMLElement.prototype, 'getBoundingClientRect').mockImplementation(function (
    this: HTMLElement,
  ) {
    const [left, top] = places[this.dataset.testid ?? ''] ?? [0, 0];
    return new DOMRect(left, top, 200, 200);
  });

  async function scroll(container: string, moved: typeof places) {
    Object.assign(places, moved);
    fireEvent.scroll(screen.getByTestId(container));
    await act(() => vi.advanceTimersByTimeAsync(200));
  }

  const onChange = vi.fn();
  render(
    <RivuzeScrollingPage renderHeader={() => null} shouldRenderSyncSpinner={false}>
      <RivuzeHorizontalSwiperSection
        testID="swiper"
        data={['card']}
        renderItemContent={(id) => <InView testID={id} onChange={onChange} />}
      />
    </RivuzeScrollingPage>,
  );

  await scroll('page-scroll-view', { 'swiper-cards': [0, 0], card: [400, 0] });
  expect(onChange).not.toHaveBeenCalled();
  await scroll('swiper-cards', { card: [0, 0] });
  await scroll('page-scroll-view', { 'swiper-cards': [0, -400], card: [0, -400] });
  expect(onChange.mock.calls).toEqual([[true], [false]]);
});
