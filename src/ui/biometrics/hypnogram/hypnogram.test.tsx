import { act, fireEvent, render, screen } from '@testing-library/react';
import { userEvent } from '@testing-library/user-event';
import { expect, test, vi } from 'vitest';

import {
  createRivuzeHypnogramTicks,
  hourMinuteMeridiem,
  type HypnogramStage,
  RivuzeHypnogram,
  RivuzeHypnogramClass,
} from '#ui/biometrics';

const at = (time: string) => `2025-06-${time < '12' ? 13 : 12}T${time}:00+02:00`;
const interval = (stage: string, start: string, end: string) => ({
  stage,
  startTime: at(start),
  endTime: at(end),
});

const night = {
  intervals: [
    interval('Wake', '23:00', '23:30'),
    interval('Asleep', '23:30', '02:00'),
    interval('Wake', '02:00', '02:30'),
    interval('Unknown', '02:30', '03:00'),
    interval('Asleep', '03:00', '06:30'),
    interval('Wake', '06:30', '07:00'),
  ],
  blips: [interval('Wake', '05:00', '05:01')],
};

const stagesWith = (wake?: Partial<HypnogramStage>): HypnogramStage[] => [
  {
    stage: 'Wake',
    title: 'Awake',
    popoverTitle: 'Disturbance',
    popoverTitleAlts: ['Time to sleep', 'Awake in bed'],
    intervalColor: 'red',
    blipColor: 'pink',
    muteColor: 'grey',
    ...wake,
  },
  { stage: 'Asleep', title: 'Asleep', intervalColor: 'blue' },
];

const readLabels = () => Array.from(document.querySelectorAll('text'), (t) => t.textContent);
const readPopover = () => screen.queryByTestId('hypnogram-popover')?.textContent;
const readSpoken = () => screen.getByRole('slider').getAttribute('aria-valuetext');

test.each([
  [at('23:08'), false, '11:08p'],
  [at('00:00'), false, '12:00a'],
  ['2025-06-13T10:00:00Z', true, '12p'],
  [at('03:20'), true, '3:20a'],
  ['tonight', false, '--'],
])('%s (short: %s) reads "%s"', (iso, short, text) => {
  expect(hourMinuteMeridiem(iso, short)).toBe(text);
});

test('ticks stand at both ends and at each whole hour between', () => {
  const ticks = createRivuzeHypnogramTicks([interval('Asleep', '23:30', '02:00')], 250);

  expect(ticks.map(({ x }) => x)).toEqual([0, 50, 150, 250]);
});

test.each([
  ['a night', night.intervals, ['11:00p', '3a', '7:00a']],
  [
    'two hours equally near the middle',
    [interval('Asleep', '01:00', '04:00')],
    ['1:00a', '2a', '4:00a'],
  ],
  ['no whole hour', [interval('Asleep', '01:10', '01:50')], ['1:10a', '1:50a']],
  ['a whole hour beside the start', [interval('Asleep', '01:58', '02:50')], ['1:58a', '2:50a']],
  ['unreadable times', [{ stage: 'Asleep', startTime: 'late', endTime: at('07:00') }], []],
  ['no intervals', null, []],
])('the labels of %s', (_, intervals, times) => {
  render(<RivuzeHypnogram data={{ intervals }} stages={stagesWith()} />);

  expect(readLabels()).toEqual(['Awake', 'Asleep', ...times]);
});

test.each([
  [undefined, 'grey blue red blue pink grey'],
  ['TimeToSleep', 'red blue grey blue pink grey'],
])('on the page %s the segments are %s', (wakeStagePage, colors) => {
  const stages = stagesWith({ wakeStagePage });
  render(
    <RivuzeHypnogramClass hypnogramWidth={240} swimLaneWidth={240} data={night} stages={stages} />,
  );

  const segments = screen.getAllByTestId('hypnogram-segment');
  expect(segments.map((segment) => segment.getAttribute('fill')).join(' ')).toBe(colors);
  expect(readLabels()).not.toContain('Awake');
});

test.each([
  [undefined, 'Time to sleep', 'Awake in bed'],
  [{ popoverTitleAlts: ['Time to sleep'] }, 'Time to sleep', 'Disturbance'],
  [{ popoverTitleAlts: [], popoverTitle: undefined }, 'Awake', 'Awake'],
])('the arrow keys go through the night (%j)', async (wake, first, last) => {
  render(<RivuzeHypnogram data={night} stages={stagesWith(wake)} />);
  expect(readSpoken()).toBe('11:00 PM to 7:00 AM');

  await userEvent.tab();
  await userEvent.keyboard('{ArrowRight}');
  expect(readSpoken()).toBe(`${first}, 11:00 PM to 11:30 PM`);
  await userEvent.keyboard('{ArrowRight>9/}');
  expect(readPopover()).toBe(`6:30a - 7:00a${last}30 m`);

  await userEvent.keyboard('{Escape}');
  expect(readPopover()).toBeUndefined();
});

test('a finger picks what it passes, a blip from beside it too, and the page can close that', async () => {
  const onDraggingChange = vi.fn();
  const setRequestDismiss = vi.fn<(dismiss: () => void) => void>();
  render(
    <RivuzeHypnogram
      data={night}
      stages={stagesWith()}
      {...{ onDraggingChange, setRequestDismiss }}
    />,
  );
  const chart = screen.getByRole('slider');
  await vi.waitFor(() => expect(chart.querySelector('svg')?.getAttribute('width')).toBe('390'));
  const margin = 24;
  vi.spyOn(chart, 'getBoundingClientRect').mockReturnValue(new DOMRect(margin));
  const after = (hours: number) => ({ clientX: margin + 52 + (338 * hours) / 8, buttons: 1 });

  fireEvent.mouseDown(chart, after(1));
  expect(readPopover()).toBe('11:30p - 2:00aAsleep2 h 30 m');
  fireEvent.mouseMove(chart, after(3.75));
  expect(readPopover()).toBeUndefined();
  fireEvent.mouseMove(chart, after(5.9));
  fireEvent.mouseUp(chart, after(5.9));
  expect(readPopover()).toBe('5:00a - 5:01aDisturbance1 m');
  expect(onDraggingChange.mock.calls).toEqual([[true], [false]]);

  act(() => setRequestDismiss.mock.lastCall?.[0]());
  expect(readPopover()).toBeUndefined();
});

test('a finger on a restless night draws only the picked segment anew', () => {
  const start = Date.parse(at('23:00'));
  const minute = (index: number) => new Date(start + index * 60_000).toISOString();
  const intervals = Array.from({ length: 400 }, (_, index) => ({
    stage: index % 2 ? 'Wake' : 'Asleep',
    startTime: minute(index),
    endTime: minute(index + 1),
  }));
  render(<RivuzeHypnogram data={{ intervals }} stages={stagesWith()} />);
  const chart = screen.getByRole('slider');

  const observer = new MutationObserver(() => {});
  observer.observe(chart, { attributes: true, childList: true, subtree: true });
  fireEvent.mouseDown(chart, { clientX: 100, buttons: 1 });
  fireEvent.mouseMove(chart, { clientX: 200, buttons: 1 });
  expect(readPopover()).toContain('1 m');
  expect(observer.takeRecords().length).toBeLessThan(40);
});
