/*
 * Checks how a day's and a month's summary become the landing page's figures. The fixtures build
 * whole summaries, and each test overrides just the part it is about. For a day that is the skin
 * temperature, which the week and the day both carry; for a month it is the best score, which can
 * be there or switched off.
 */
import { expect, test } from 'vitest';

import { dayWith, monthWith, weekWith } from '../../data/summary/summary.fixtures';
import {
  translateSchemaDayToDataProps,
  translateSchemaNonDayToDataProps,
} from './translateSummary';

/**
 * The shape that a figure has after the translation: the bare value, no longer wrapped together
 * with its unit.
 */
const available = (value: unknown) => ({ featureStatus: 'Available', value });
/**
 * The day's own skin temperature is 0.5, unlike both points of the week below, so a result shows
 * which source it came from.
 */
const DAY = dayWith('2025-06-13', { SleepScore: 84, SkinTemperature: 0.5 });

// The week's point for 2025-06-13 is 1 and the day says 0.5: the week wins. The point of
// 2025-06-12 has the value 2, so taking a point without matching its date would show up as well.
test("a day's skin temperature is the one that its week has, as on the figure's own page", () => {
  const SkinTemperatureDataPoints = {
    featureStatus: 'Available' as const,
    value: [
      { startTime: '2025-06-12', value: 2 },
      { startTime: '2025-06-13', value: 1 },
    ],
  };
  // The override names `graphData` as a whole, so the fixture's other graphs are spread into it
  // and stay as they were.
  const { graphData } = weekWith('2025-06-13').data;
  const week = weekWith(
    '2025-06-13',
    {},
    { graphData: { ...graphData, SkinTemperatureDataPoints } },
  );

  // `toMatchObject` compares just the fields named here, so the score stands for the figures that
  // come straight from the day.
  expect(translateSchemaDayToDataProps(DAY, week)).toMatchObject({
    amountValues: { SleepScore: available(84), SkinTemperature: available(1) },
    dataAggregationType: 'Single',
  });
  // Without a week there is no point to find, and the day's own 0.5 is shown.
  expect(translateSchemaDayToDataProps(DAY, null).amountValues.SkinTemperature).toEqual(
    available(0.5),
  );
});

test('a month has its best night, unless scores are switched off', () => {
  // The score is wrapped twice here, as a value with its unit inside the night that it belongs to.
  const best = { value: { value: 91, unit: null }, sessionStartTimeIso: '2025-06-03' };
  const translate = (bestSleepScore: ReturnType<typeof monthWith>['data']['bestSleepScore']) =>
    translateSchemaNonDayToDataProps(monthWith('2025-06-13', {}, { bestSleepScore }));

  // The inner wrapping is gone: 91 stands directly beside the start of its night.
  expect(translate({ featureStatus: 'Available', value: best }).bestSleepScore).toEqual(
    available({ value: 91, sessionStartTimeIso: '2025-06-03' }),
  );
  // A status other than "Available" comes through unchanged, without an empty value beside it.
  expect(translate({ featureStatus: 'Unavailable' }).bestSleepScore).toEqual({
    featureStatus: 'Unavailable',
  });
});
