/*
 * Tests the developer pages through the simulator's navigation, along with two helpers of the
 * tokens page. `renderPages` opens one page of `PAGES` by its key, and the tests then press
 * buttons by their accessible names and read what appears. Labels, headings and test IDs on those
 * pages are therefore part of what is tested.
 */
import { act, fireEvent, screen, within } from '@testing-library/react';
import { expect, test, vi } from 'vitest';

import { renderPages } from '#simulator/testing';

import { CalendarDebugPage, MireoComponentsDebugPage, MireoLiteDebugPage } from '.';
import { isDarkColor } from './tokens/isDarkColor';
import { objectToString } from './tokens/objectToString';

const PAGES = {
  Calendar: { screen: CalendarDebugPage },
  Components: { screen: MireoComponentsDebugPage },
  Tokens: { screen: MireoLiteDebugPage },
};

/**
 * `getByRole` throws unless exactly one button has the name, so a press also asserts that the
 * button is there.
 */
const press = (name: string) => fireEvent.click(screen.getByRole('button', { name }));

// Black written as `rgb(0, 0, 0)` doesn't count as dark, unlike a dark hex color.
test.each([
  ['#232f3e', true],
  ['#FFFFFF', false],
  ['transparent', false],
  ['rgb(0, 0, 0)', false],
])('%s is dark: %s', (color, isDark) => expect(isDarkColor(color)).toBe(isDark));

test('keys lose their quotes, and texts keep theirs', () => {
  expect(objectToString({ a: 'x', b: { c: 1 } }, false)).toBe('{a:"x", b:{c:1}}');
  expect(objectToString({ a: 'x', b: 1 }, true)).toBe('{\n  a: "x",\n  b: 1\n}');
});

test('a section of tokens is folded until it is pressed', async () => {
  await renderPages(PAGES, 'Tokens');
  expect(screen.queryByText('brand600')).toBeNull();

  press('Color');
  await screen.findByText('brand600');
  // Each section shows its state as [+] or [-]. Only the second of the four, the pressed one, is
  // open.
  expect(
    screen
      .getAllByText(/^\[.\]$/)
      .map(({ textContent }) => textContent)
      .join(''),
  ).toBe('[+][-][+][+]');
});

test('each of the twelve component pages opens', async () => {
  await renderPages(PAGES, 'Components');
  // Buttons without an `aria-label` yield an empty list, which `flatMap` drops.
  const names = screen
    .getAllByRole('button')
    .flatMap((button) => button.getAttribute('aria-label') ?? [])
    .filter((name) => name !== 'Back');
  expect(names).toHaveLength(12);

  for (const name of names) {
    press(name);
    screen.getByRole('heading', { name });
    // The next name is a button on the list, so each round has to end there.
    press('All pages');
  }
  press('ColorsToken');
  screen.getByText('dark.text.error');
});

test('the checklist completes a line each second, and begins anew', async () => {
  await renderPages(PAGES, 'Components');
  // The timers are replaced before the checklist is opened, so that its delays follow the test's
  // clock.
  vi.useFakeTimers();
  const opacities = () =>
    screen.getAllByTestId('text').map((text) => text.parentElement?.parentElement?.style.opacity);
  press('MireoInterstitialPage');
  press('processing-content');
  // Each second has its own `act`, so React applies one step before the next second passes. Two
  // seconds complete two of the four lines.
  for (const _ of [1, 2]) await act(() => vi.advanceTimersByTimeAsync(1000));
  expect(opacities()).toEqual(['1', '1', '0.5', '0.5']);

  // Leaving for another state and coming back must reset the lines that were already complete.
  press('success');
  press('processing-content');
  expect(opacities()).toEqual(['0.5', '0.5', '0.5', '0.5']);
});

test('a day of the custom calendar is chosen for its own half alone', async () => {
  await renderPages(PAGES, 'Calendar');
  const half = (name: string) => within(screen.getByRole('group', { name }));
  const [dots, custom] = [half('Dot marking'), half('Custom days')];

  // While its picker is closed, the half has a single button, the one that opens it.
  fireEvent.click(custom.getByRole('button'));
  fireEvent.click(await screen.findByLabelText('Jun 3, 2025'));
  await custom.findByText('Jun 3, 2025');
  // The other half still shows the day with which it began.
  dots.getByText('Jun 13, 2025');
});
