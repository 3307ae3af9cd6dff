/*
 * Checks the month layout as plain numbers, then works the picker as its user would. Steps find
 * their targets by accessibility label, and the presence of "Close calendar" tells open from
 * closed. The tests take the present to be June 13, 2025, so June 14 is tomorrow. Loaders and
 * handlers are mocks whose recorded calls are compared with exact lists, so a call too many fails
 * as well as a missing one.
 */
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react';
import { DateTime } from 'luxon';
import { Pressable } from 'react-native';
import { expect, test, vi } from 'vitest';

import { PageFocusContext } from '#platform/analytics';
import { simulatedPhone } from '#simulator/phone';

import {
  type DayComponentProps,
  type DayPress,
  RivuzeCalendarPickerButtonWrapper,
  useCustomDayComponent,
} from '../index';
import { layOutMonths } from './layOutMonths';

const { metrics, systemBack } = simulatedPhone;

const june = (day: number) => ({ granularity: 'D', year: 2025, month: 6, day }) as const;
const press = (label: string | RegExp) => fireEvent.click(screen.getByLabelText(label));

/**
 * This waits instead of looking once, because the state may change some renders after the press.
 */
const see = (state: 'open' | 'closed') =>
  waitFor(() => expect(screen.queryByLabelText('Close calendar') ? 'open' : 'closed').toBe(state));

// Both ends lie inside their months, yet whole months come out. January 1, 2021 is a Friday, so 4
// blanks + 31 days = 35 cells, or 5 weeks. A title of 60 and 5 weeks of 48 make 300, which is
// where February starts.
test('months begin on their weekday, and follow each other without a gap', () => {
  const months = layOutMonths(DateTime.fromISO('2021-01-31'), DateTime.fromISO('2021-03-01'));
  expect(months).toMatchObject([
    { month: { month: 1 }, blanks: 4, days: 31, weeks: 5, offset: 0, height: 300 },
    { month: { month: 2 }, blanks: 0, days: 28, weeks: 4, offset: 300, height: 252 },
    { month: { month: 3 }, blanks: 0, days: 31, weeks: 5, offset: 552 },
  ]);
});

test.each([
  ['the cross', () => press('Close calendar')],
  ['the back button', () => act(() => systemBack.press())],
  ['any day, where the page has no handler', () => press(/June 2, 2025/)],
])('opens from its icon, and closes by %s', async (_, close) => {
  render(<RivuzeCalendarPickerButtonWrapper />);
  await see('closed');

  press('Open calendar');
  await see('open');
  expect(metrics.values('RivuzeShellCalendars.InitialRenderLatency', 'Latency')).toHaveLength(1);

  close();
  await see('closed');
});

test('lies over no page but its own', async () => {
  const page = (isInFront: boolean) => (
    <PageFocusContext value={isInFront}>
      <RivuzeCalendarPickerButtonWrapper />
    </PageFocusContext>
  );
  // The calendar comes back without a second press: losing the front hides it, but doesn't forget
  // that it was open.
  const { rerender } = render(page(true));
  press('Open calendar');
  rerender(page(false));
  await see('closed');
  rerender(page(true));
  await see('open');
});

test("the page's answer decides whether a day closes it; tomorrow can't be picked", async () => {
  const onPress = vi.fn(({ day }: DayPress) => ({ closeCalendarPicker: day.day === 13 }));
  render(<RivuzeCalendarPickerButtonWrapper onDayComponentPress={onPress} />);
  press('Open calendar');

  // Tomorrow is pressed first, and is missing from the calls compared at the end, so a disabled
  // day doesn't reach the page's handler.
  press('Saturday, June 14, 2025');
  press('Thursday, June 12, 2025');
  await see('open');
  press('Friday, June 13, 2025');
  await see('closed');
  expect(onPress.mock.calls).toEqual([[{ day: june(12) }], [{ day: june(13) }]]);
});

test('marks the days that a month brings, and counts those that it cannot have', async () => {
  // June has 30 days, so of these three entries day 3 is marked, while 31 and 0 are counted as
  // illegal. That gives the two counts expected below.
  const load = vi.fn(async () => [{ day: 3 }, { day: 31 }, { day: 0 }]);
  // Starting at June 1 leaves one month to show, which is why exactly one call is expected.
  render(<RivuzeCalendarPickerButtonWrapper minDay={june(1)} loadDomainData={load} />);
  expect(load).not.toHaveBeenCalled();
  press('Open calendar');

  await screen.findByLabelText('Tuesday, June 3, 2025, has data');
  expect(load.mock.calls).toEqual([[{ granularity: 'M', year: 2025, month: 6 }]]);
  expect(metrics.list('helpers.useMonthlyBatchUpdate')).toHaveLength(2);
});

test('a month that failed to load says so, and can be tried again', async () => {
  // The first call rejects, and the next one falls back to the function given to `vi.fn`, so the
  // second attempt succeeds.
  const load = vi.fn(async () => [{ day: 3 }]).mockRejectedValueOnce(new Error('Offline'));
  render(<RivuzeCalendarPickerButtonWrapper minDay={june(1)} loadDomainData={load} />);
  press('Open calendar');

  fireEvent.click(await screen.findByLabelText("Couldn't load June 2025. Try again"));
  await screen.findByLabelText(/June 3, 2025, has data/);
  expect(metrics.list('helpers.useVerySimpleProgressiveLoading')).toHaveLength(1);
});

test("a page's own day gets its marking, and reaches the calendar only to close it", async () => {
  function ScoreDay({ day, marking = 'empty', onPress }: DayComponentProps<string>) {
    return <Pressable aria-label={`${day.day}: ${marking}`} onPress={() => onPress({ day })} />;
  }
  // This would close the calendar for any day. That it stays open after day 4 shows that the
  // page's own handler is asked first.
  const onCalendarPress = vi.fn(() => ({ closeCalendarPicker: true }));
  function Page() {
    const [calendarProps, getMarking] = useCustomDayComponent(
      ScoreDay,
      ({ day }) => ({ closeCalendarPicker: day.day === 3 }),
      ({ score }: { day: number; score: number }) => `score ${score}`,
    );
    return (
      <RivuzeCalendarPickerButtonWrapper
        {...calendarProps}
        minDay={june(1)}
        getMarking={getMarking}
        loadDomainData={async () => [{ day: 3, score: 82 }]}
        onDayComponentPress={onCalendarPress}
      />
    );
  }
  render(<Page />);
  press('Open calendar');

  press('4: empty');
  await see('open');
  // `getByLabelText` throws until the score has loaded, so the press is repeated until it finds
  // its day, and clicks once.
  await waitFor(() => press('3: score 82'));
  await see('closed');
  expect(onCalendarPress.mock.calls).toEqual([[{ day: june(3) }]]);
});
