/*
 * Renders the hero card for each granularity and checks it mostly through what a screen reader
 * would get: button names and announcements. renderCard supplies a full set of props with good
 * data, and each test changes just what it is about. All press handlers report to one mock under a
 * different word, which shows which figure was pressed. The last tests cover a night in process
 * and the score from which fireworks show.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';
import { DateTime } from 'luxon';
import { expect, test, vi } from 'vitest';

import { createTimeWindow } from '#platform/relative-time';
import { simulatedPhone } from '#simulator/phone';

import { SleepLandingHeroCard } from '.';

/**
 * Durations are passed in milliseconds.
 */
const MINUTE = 60_000;
/**
 * The comma after Value keeps the type parameter from being parsed as a JSX tag in a .tsx file.
 */
const available = <Value,>(value: Value) => ({ featureStatus: 'Available', value }) as const;
const unavailable = { featureStatus: 'Unavailable' } as const;
const best = available({ value: 96, sessionStartTimeIso: '2025-06-08' });

type Props = Parameters<typeof SleepLandingHeroCard>[0];

function renderCard(granularity: 'D' | 'W' | 'M' | 'Y', changes: Partial<Props> = {}) {
  const onPress = vi.fn<(figure: string) => void>();
  // Later spreads win: news overrides changes, and changes override the defaults above them.
  const draw = (news?: Partial<Props>) => (
    <SleepLandingHeroCard
      timeWindow={createTimeWindow(granularity, DateTime.fromISO('2025-06-13'))}
      sleepScoreFeature={available(84)}
      timeAsleepFeature={available(425 * MINUTE)}
      timeToFallAsleepFeature={available(59 * MINUTE)}
      timeAwakeFeature={available(0)}
      bestSleepScoreFeature={best}
      isSimplifiedSleep={false}
      isSleepLandingHeroCardSleepProcessing={false}
      isHeroCircleProcessingCompleted
      onPressScore={() => onPress('score')}
      onPressTimeAsleep={() => onPress('asleep')}
      onPressTimeToSleep={() => onPress('to sleep')}
      onPressTimeAwake={() => onPress('awake')}
      onPressBestNight={() => onPress('best night')}
      {...changes}
      {...news}
    />
  );
  const { rerender } = render(draw());
  // Each change starts again from the first changes, so news from an earlier call is dropped
  // unless it is passed again.
  return { onPress, change: (news: Partial<Props>) => rerender(draw(news)) };
}

/**
 * The default of 425 minutes: 7 × 60 + 5.
 */
const ASLEEP = '7 hours and 5 minutes';

test.each([
  [
    'a night',
    'D',
    {},
    {
      score: '84 Good, Sleep score',
      asleep: `Asleep, ${ASLEEP}`,
      'to sleep': 'To fall asleep, 59 minutes',
    },
  ],
  [
    'a night without stages',
    'D',
    { isSimplifiedSleep: true },
    {
      score: 'No data Sleep score',
      'to sleep': 'To fall asleep, No data',
      awake: 'Awake, 0 minutes',
    },
  ],
  [
    'a week',
    'W',
    { sleepScoreFeature: unavailable },
    { score: 'No data Average score', awake: 'Avg awake, 0 minutes' },
  ],
  [
    'a month',
    'M',
    {},
    { asleep: `Avg asleep, ${ASLEEP}`, 'best night': 'Best night, 96. Opens that night' },
  ],
] as const)(
  '%s tells its figures, and each opens its own page',
  async (_, granularity, changes, names) => {
    const { onPress } = renderCard(granularity, changes);
    await screen.findByTestId('sleep-hero-score');

    // The keys of names are the words that the handlers report, so one entry gives both the button
    // to look for and the call to expect.
    for (const [figure, name] of Object.entries(names)) {
      fireEvent.click(screen.getByRole('button', { name }));
      expect(onPress).toHaveBeenLastCalledWith(figure);
    }
  },
);

test('without a best night there is none to open, and a year has no card', () => {
  renderCard('M', { bestSleepScoreFeature: unavailable });
  screen.getByText('Best night');
  expect(screen.queryByRole('button', { name: /Best night/ })).toBeNull();

  // The month card stays on screen while the year is rendered next to it, so an unchanged number
  // of buttons means that the year added none.
  const { length } = screen.getAllByRole('button');
  renderCard('Y');
  expect(screen.getAllByRole('button')).toHaveLength(length);
});

// The score feature still holds 84 here, so this shows that processing hides even a known score,
// while time asleep can still be pressed.
test('while a night is worked out, a picture takes the place of its score', () => {
  renderCard('D', {
    isHeroCircleProcessingCompleted: false,
    isSleepLandingHeroCardSleepProcessing: true,
  });

  screen.getByText('Updating your night…');
  expect(screen.queryByText('84')).toBeNull();
  screen.getByRole('button', { name: `Asleep, ${ASLEEP}` });
});

test('who listens hears that a night is being worked out, and what has come of it', async () => {
  vi.useFakeTimers();
  const { announcements } = simulatedPhone.screenReader;
  // Moves the fake clock on by a second inside act, so that timers and the renders they cause are
  // done before the next step.
  const pass = () => act(() => vi.advanceTimersByTimeAsync(1000));
  const { change } = renderCard('D', { timeAsleepFeature: available(null) });
  await pass();
  // The edited flag stays false, hence "Working out your night…" and not the "Updating your
  // night…" of the test above.
  change({ isHeroCircleProcessingCompleted: false });
  await pass();
  expect(announcements()).toEqual(['Working out your night…']);

  // Processing counts as completed again, as the news of the previous call is gone. The night now
  // has a time asleep, and that gets announced.
  change({ timeAsleepFeature: available(425 * MINUTE) });
  await pass();
  // Moving to another night changes the time asleep to 6 hours, but this is not the outcome of any
  // processing, so the list below gains no third entry.
  change({
    timeAsleepFeature: available(360 * MINUTE),
    timeWindow: createTimeWindow('D', DateTime.fromISO('2025-06-12')),
  });
  await pass();
  expect(announcements()).toEqual(['Working out your night…', `Asleep, ${ASLEEP}`]);
});

// 84 and 85 lie on either side of the threshold, and the week shows that an average of 85 is not
// celebrated.
test.each([
  ['D', 84, 0],
  ['D', 85, 1],
  ['W', 85, 0],
] as const)('in "%s" a score of %d has %d fireworks', async (granularity, score, count) => {
  renderCard(granularity, { sleepScoreFeature: available(score) });
  await screen.findByText(String(score));
  expect(screen.queryAllByTestId('fireworks')).toHaveLength(count);
});
