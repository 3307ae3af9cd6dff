/*
 * Checks the titles, the steps and the picker itself, with June 13, 2025, a Friday, as the
 * present. Titles and steps are tested as plain functions, the picker inside a small page that
 * holds the window, because it shows no change until its parent passes one back. The last test
 * covers the date strip's texts and arrows.
 */
import { render, screen, waitFor } from '@testing-library/react';
import { userEvent } from '@testing-library/user-event';
import { DateTime } from 'luxon';
import { type ComponentProps, useState } from 'react';
import { expect, test, vi } from 'vitest';

import { createTimeWindow } from '#platform/relative-time';
import { simulatedPhone } from '#simulator/phone';

import {
  filterButtonID,
  getTimeGranularityLabel,
  getTimeWindowTitle,
  nextButtonID,
  RivuzeDateStripController,
  RivuzeTimeWindowPicker,
} from '../index';
import { shiftTimeWindow } from './shiftTimeWindow';

const title = () => screen.getByTestId(filterButtonID).textContent;
const press = (name: string, role = 'button') => userEvent.click(screen.getByRole(role, { name }));
/**
 * A disabled arrow stays on screen, so its attribute is read and not its presence.
 */
const canGoOn = () => screen.getByTestId(nextButtonID).getAttribute('aria-disabled') !== 'true';

/**
 * The state comes after the spread and therefore wins; a `timeWindow` in the props is just the
 * starting point.
 */
function Page(props: Partial<ComponentProps<typeof RivuzeTimeWindowPicker>>) {
  const [timeWindow, setTimeWindow] = useState(props.timeWindow ?? createTimeWindow('D'));
  return (
    <RivuzeTimeWindowPicker
      {...props}
      timeWindow={timeWindow}
      onTimeWindowChanged={setTimeWindow}
    />
  );
}

// Weeks run from Monday to Sunday: June 9 opens the present week, and June 8 closes the one
// before. January 1, 2021 lies in a week that starts in the old year, and its title names the year
// once, at the end.
test.each([
  ['D', '2025-06-13', 'TODAY'],
  ['D', '2025-06-12', 'YESTERDAY'],
  ['D', '2025-06-14', 'TOMORROW'],
  ['D', '2025-06-05', 'JUN 5, 2025'],
  ['W', '2025-06-09', 'THIS WEEK'],
  ['W', '2025-06-08', 'LAST WEEK'],
  ['W', '2021-01-01', 'DEC 28 - JAN 3, 2021'],
  ['M', '2025-07-31', 'NEXT MONTH'],
  ['M', '2021-01-05', 'JAN 2021'],
  ['Y', '2024-01-01', 'LAST YEAR'],
  ['Y', '2021-01-05', '2021'],
] as const)('the %s window around %s is %s', (granularity, date, expected) => {
  expect(getTimeWindowTitle(createTimeWindow(granularity, DateTime.fromISO(date)))).toBe(expected);
});

test('a granularity has a short and a verbose label', () => {
  expect([getTimeGranularityLabel('W'), getTimeGranularityLabel('W', true)]).toEqual([
    'Week',
    'BY WEEK',
  ]);
});

// Three of these zones change their clocks between March 1 and May 1, at different dates and not
// all in the same direction. The fixed offset is there for comparison.
test.each(['Europe/Berlin', 'America/Los_Angeles', 'Pacific/Auckland', 'UTC+5:30'])(
  'steps stay in %s, and skip no day when the clocks change',
  (timeZone) => {
    const referenceTime = DateTime.fromISO('2025-03-01', { zone: timeZone });
    let timeWindow = createTimeWindow({ granularity: 'D', referenceTime, timeZone });
    // March has 31 days and April 30, so 61 steps from March 1 must end on May 1. Steps of 24
    // hours would drift an hour away from midnight at the change.
    for (let day = 0; day < 61; day += 1) timeWindow = shiftTimeWindow(timeWindow, 1);

    expect(timeWindow.startTime.toFormat('yyyy-MM-dd HH:mm')).toBe('2025-05-01 00:00');
    expect(timeWindow.startTime.zone.equals(referenceTime.zone)).toBe(true);
  },
);

test('goes back from today, on to today and no further; another granularity jumps to now', async () => {
  render(<Page />);
  expect([title(), canGoOn()]).toEqual(['TODAY', false]);

  await press('Previous day');
  await press('Next day');
  expect([title(), canGoOn()]).toEqual(['TODAY', false]);

  // Six steps back from June 13 give June 7, far enough away to be titled by its date.
  for (let day = 0; day < 6; day += 1) await press('Previous day');
  expect([title(), canGoOn()]).toEqual(['JUN 7, 2025', true]);

  await userEvent.click(screen.getByTestId(filterButtonID));
  // The focus moves to the options, and returns to the title after the choice, so a screen reader
  // doesn't lose its place.
  expect(document.activeElement).toBe(screen.getByRole('tab', { name: 'Day', selected: true }));
  await press('Week', 'tab');
  expect(title()).toBe('THIS WEEK');
  expect(document.activeElement).toBe(screen.getByTestId(filterButtonID));

  const { events } = simulatedPhone.analytics;
  // Sending isn't awaited by the picker, so the events may arrive after the title has changed.
  await waitFor(() => expect(events('time_window_granularity')).toHaveLength(1));
  expect(events('time_window_granularity')[0]?.attributes.datePeriodType).toBe('W');
  // One step back at the start and six in the loop make seven.
  expect(events('time_window_previous')).toHaveLength(7);
  expect(events('time_window_next')[0]?.attributes.datePeriodType).toBe('D');
});

test('a window that lies ahead leads no further', () => {
  // Two months on from June is August, which hasn't ended, so the forward arrow is disabled.
  render(<Page timeWindow={shiftTimeWindow(createTimeWindow('M'), 2)} />);
  expect(canGoOn()).toBe(false);
});

test("with one option the title does nothing, and the page's own name wins", async () => {
  const today = createTimeWindow('D');
  render(
    <Page
      options={new Set(['Day'] as const)}
      dateTextOverride={(timeWindow) => (timeWindow.equals(today) ? 'LAST NIGHT' : undefined)}
    />,
  );

  // Had this opened the options, the title's test ID would be gone and the next line would throw.
  await userEvent.click(screen.getByTestId(filterButtonID));
  expect(title()).toBe('LAST NIGHT');
  await press('Previous day');
  expect(title()).toBe('YESTERDAY');
});

test('the date strip names the year unless told otherwise, and a disabled arrow is deaf', async () => {
  const props = { date: '2025-06-12T10:00', onPressArrow: vi.fn(), rightArrowDisabled: true };
  const { rerender } = render(<RivuzeDateStripController {...props} />);
  // `getByText` throws if it finds nothing, so the bare call is the check.
  screen.getByText('2025');

  rerender(<RivuzeDateStripController {...props} timeGranularity="D" />);
  screen.getByText('Yesterday');
  await press('Previous day');
  // A direct `click()` skips the pointer checks of `userEvent`, so it's the component itself that
  // must ignore the press.
  screen.getByRole('button', { name: 'Next day' }).click();
  expect(props.onPressArrow.mock.calls).toEqual([['left']]);
});
