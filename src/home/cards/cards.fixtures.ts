import { act } from '@testing-library/react';
import { vi } from 'vitest';

import type { CardComponent, LoadedCard, SlotLayoutMetadata } from '#home/contract';
import type { CardMetadata } from '#home/feed';
import { simulatedPhone } from '#simulator/phone';

/** Lets measurements and events arrive. The test's clock must be a fake one. */
export const settle = () => act(() => vi.advanceTimersByTimeAsync(200));

export const attributesOf = (name: string) =>
  simulatedPhone.analytics.events(name).map(({ attributes }) => attributes);

/** Elements have no size in a test. Gives all of them one, at this distance from the window's top. */
export function placeEverythingAt(top: number): void {
  vi.spyOn(HTMLElement.prototype, 'getBoundingClientRect').mockImplementation(function (
    this: HTMLElement,
  ) {
    const isPage = this.dataset.testid === 'page-scroll-view';
    return new DOMRect(0, isPage ? 0 : top, 200, 200);
  });
}

interface CardOptions extends Partial<Omit<CardMetadata, 'loadedCard'>> {
  component?: CardComponent;
  data?: LoadedCard['data'];
  layout?: SlotLayoutMetadata;
}

export function card(key: string, options: CardOptions = {}): [string, CardMetadata] {
  const { component = () => null, data = {}, layout, slotType = 'feed', ...rest } = options;
  const registeredCard = { key: `pct://sleep/${key}`, slotType, component };
  const loadedCard = { key, data, slotLayoutMetadata: layout };
  return [key, { domain: 'Sleep', slotType, registeredCard, loadedCard, ...rest }];
}
