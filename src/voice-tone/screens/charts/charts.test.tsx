import { render, screen } from '@testing-library/react';
import { userEvent } from '@testing-library/user-event';
import { DateTime } from 'luxon';
import { expect, test } from 'vitest';

import { createTimeWindow } from '#platform/relative-time';
import { ONE_HOUR_MS } from '#platform/utilities';

import type { Phrase } from '../../data/records';
import { segmentWith, sessionWith } from '../../data/records/records.fixtures';
import { DailySummaryPhrasesWidget } from './DailySummaryPhrasesWidget';
import { DayHeroChartContainer } from './day-hero/DayHeroChartContainer';
import { getDayHeroChartSegmentBars, getDayHeroChartTimeConfig } from './day-hero/segmentBars';
import { getSegmentPhrasesForDay, getSessionPhrasesForDay } from './phrases/phrases';
import { calculateTooltipAnimationEvent, shouldPerformAnimation } from './tooltip/tooltipAnimation';
import {
  calculateCenterPointFromTouchLocation,
  calculateDefaultScrollOffsetX,
  createTimeScale,
  generateScrollEventValues,
  SCROLL_VIEW_PADDING_PX,
} from './zoom/scrolling';
import { getPhrasesInView, getZoomedInChartWindow } from './zoom/zoomedInWindow';

const phraseAt = (startTimeMillis: number, durationMillis = 1000): Phrase => ({
  id: String(startTimeMillis),
  audioId: 'talk',
  audioOffsetMillis: 0,
  startTimeMillis,
  durationMillis,
  positivity: 50,
  energy: 50,
  color: 'red',
  descriptors: [],
  peBin: 0,
});

const day = createTimeWindow('D', DateTime.fromISO('2025-06-12T12:00'));
const at = (time: string) => DateTime.fromISO(`2025-06-${time}`);

test.each([
  ['near the first phrase', 10.2, { start: 10, initialPosition: 'left' }],
  ['between them', 12, { start: 11.5, initialPosition: 'center' }],
  ['near the end of the last', 14.8, { start: 14, initialPosition: 'right' }],
])('zoomed in %s, the chart shows an hour', (_, pressed, { start, initialPosition }) => {
  const phrases = [phraseAt(10 * ONE_HOUR_MS), phraseAt(14 * ONE_HOUR_MS, ONE_HOUR_MS)];
  expect(getZoomedInChartWindow(phrases, pressed * ONE_HOUR_MS)).toEqual({
    startTimeMillis: start * ONE_HOUR_MS,
    durationMillis: ONE_HOUR_MS,
    initialPosition,
  });
});

test('what reaches beyond the view is not in view', () => {
  const phrases = [phraseAt(0), phraseAt(1000), phraseAt(2000, 5000)];
  const [start, end] = [500, 4000].map((time) => DateTime.fromMillis(time));
  expect(getPhrasesInView(phrases, start, end)).toEqual([phrases[1]]);
  expect(getPhrasesInView(phrases, start, undefined)).toEqual([]);
});

test('the chart begins with the asked phrase in the middle', () => {
  const x = createTimeScale(0, 0.01);
  const phrases = [phraseAt(0), phraseAt(60_000, 2000)];
  const offset = calculateDefaultScrollOffsetX('right', 59_000, x, 5000, phrases, 390);
  expect(x.invert(calculateCenterPointFromTouchLocation(offset, 390))).toBeCloseTo(61_000);

  const view = generateScrollEventValues(x, SCROLL_VIEW_PADDING_PX, 390);
  expect([view.scrollViewStartTime, view.scrollViewEndTime].map(Number)).toEqual([0, 39_000]);
});

test('a phrase moves the tooltip only when it lasts', () => {
  const [brief, long] = [phraseAt(0, 500), phraseAt(1000, 5000)];
  const animates = (previous?: Phrase, next?: Phrase) =>
    shouldPerformAnimation(calculateTooltipAnimationEvent(previous, next), previous, next);
  expect(animates(undefined, long)).toBe(true);
  expect(animates(undefined, brief)).toBe(false);
  expect(animates(long, undefined)).toBe(true);
  expect(animates(brief, long)).toBe(false);
  expect(animates(long, phraseAt(9000))).toBe(true);
  // These phrases overlap, so their starts count.
  expect(animates(long, phraseAt(4000))).toBe(true);
  expect(animates(long, { ...long })).toBe(false);
});

test('a day has what lies on it, cut at midnight, without what cannot be drawn', () => {
  const late = sessionWith({
    id: 'late',
    startTime: at('12T23:59'),
    durationMillis: 120_000,
    segments: [
      segmentWith({ id: 'next day', startTime: at('13T00:00:30') }),
      segmentWith({ id: 'over midnight', startTime: at('12T23:59:58'), durationMillis: 5000 }),
      segmentWith({ id: 'broken', startTime: at('12T23:59:10'), positivity: NaN }),
      segmentWith({ id: 'first', startTime: at('12T23:59:05') }),
    ],
  });
  const early = sessionWith({ id: 'early', startTime: at('12T08:00'), isEmpty: false });
  const pending = sessionWith({ id: 'pending', startTime: at('12T09:00'), status: 'Pending' });
  const facts = (phrases: Phrase[]) =>
    phrases.map(({ id, durationMillis }) => [id, durationMillis]);

  const sessions = [late, pending, early];
  expect(facts(getSessionPhrasesForDay(sessions, day))).toEqual([
    ['early', 60_000],
    ['late', 60_000],
  ]);
  expect(facts(getSegmentPhrasesForDay(sessions, day))).toEqual([
    ['first', 4000],
    ['over midnight', 2000],
  ]);
});

test('the day chart leaves the night out unless somebody talked in it', () => {
  const speech = (time: string, peBin: number, durationMillis: number) => ({
    startTime: at(`12T${time}`),
    peBin,
    durationMillis,
  });
  expect(getDayHeroChartTimeConfig([]).hourStart).toBe(6);
  expect(getDayHeroChartTimeConfig([speech('05:59', 0, 1)]).hourStart).toBe(3);

  const items = [speech('15:00', 0, 6000), speech('07:30', 2, 1000), speech('05:00', 1, 1000)];
  const config = getDayHeroChartTimeConfig([]);
  const bars = getDayHeroChartSegmentBars(items, config, 180);
  expect([...bars]).toEqual([[0, [expect.objectContaining({ xPos: 90, width: 3 })]]]);
});

test('the day chart draws one shape for each emotion, however long somebody talked', () => {
  const segments = Array.from({ length: 1000 }, (_, nth) =>
    segmentWith({ id: String(nth), startTime: at('12T10:00').plus({ seconds: nth }), peBin: 1 }),
  );
  const { container } = render(<DayHeroChartContainer sessions={[sessionWith({ segments })]} />);
  expect(container.querySelectorAll('rect').length).toBeLessThan(10);
  const shapes = [...container.querySelectorAll('path')].map(
    (path) => path.getAttribute('d') ?? '',
  );
  expect(Math.max(...shapes.map((shape) => shape.split('z').length - 1))).toBe(1000);
});

test('zooms into the last phrases of today, and out again on another day', async () => {
  const sessions = [8, 14].map((hour) =>
    sessionWith({
      id: String(hour),
      startTime: at(`12T${String(hour).padStart(2, '0')}:00`),
      segments: [
        segmentWith({
          id: `of ${hour}`,
          startTime: at(`12T${String(hour).padStart(2, '0')}:01`),
          descriptors: [`sounds like ${hour}`],
        }),
      ],
    }),
  );
  const { rerender } = render(
    <DailySummaryPhrasesWidget sessions={sessions} isToday dayTimeWindow={day} />,
  );
  expect(screen.getAllByTestId('day-phrase-bar')).toHaveLength(2);

  await userEvent.click(screen.getByRole('button', { name: 'Zoom In' }));
  expect(screen.getAllByTestId('phrase-bar')).toHaveLength(1);
  expect(screen.getByText('sounds like 14')).toBeTruthy();

  const dayBefore = createTimeWindow('D', at('11T12:00'));
  rerender(<DailySummaryPhrasesWidget sessions={[]} isToday={false} dayTimeWindow={dayBefore} />);
  expect(screen.queryByTestId('phrase-bar')).toBeNull();
  expect(screen.getByRole('button', { name: 'Zoom In' }).getAttribute('aria-disabled')).toBe(
    'true',
  );
});
