import { DateTime } from 'luxon';
import { expect, test } from 'vitest';

import { available, type ActivitySummarySchemaWeek } from '#activity/data';
import { interimExtractFeatureAttributeValueOrNull } from '#biometrics/data';

import { createActivityIntensityWeekTimelineGraphProps } from './weekTimelineProps';

type Scores = ActivitySummarySchemaWeek['dailyIntensityScores'];

const days = (...values: number[]) =>
  available(values.map((value, index) => ({ dayOfWeek: index + 1, value })));

function timelineOf(scores: Partial<Scores>, suppresses = false) {
  const dailyIntensityScores = {
    High: days(0),
    Medium: days(0),
    Low: days(0),
    None: days(0),
    ...scores,
  };
  return interimExtractFeatureAttributeValueOrNull(
    createActivityIntensityWeekTimelineGraphProps(
      { dailyIntensityScores },
      suppresses,
      DateTime.now(),
    ),
  );
}

test('a stack is rounded at its two ends only, and what sitting has cost hangs below it', () => {
  const week = timelineOf({ High: days(30), Low: days(50), None: days(-20) });

  expect(week).toMatchObject({ axisMaxValue: 80, nullDataCase: false });
  expect([week?.low[0], week?.medium[0], week?.high[0], week?.none[0]]).toMatchObject([
    { y: 50, bottomRounded: true, topRounded: false },
    { y: 0, bottomRounded: false, topRounded: false },
    { y: 30, bottomRounded: false, topRounded: true },
    { y: -20, bottomRounded: true, topRounded: true },
  ]);
});

test('a tiny bar is raised until it can be seen, and the axis makes room', () => {
  const week = timelineOf({ High: days(1), Low: days(0, 200) });

  expect(week?.high[0]).toMatchObject({ y: 10, points: 1 });
  expect(week?.axisMaxValue).toBe(210);
});

test.each([
  { None: { featureStatus: 'Omit' }, suppresses: false, isEmpty: true },
  { None: days(), suppresses: false, isEmpty: true },
  { None: { featureStatus: 'Omit' }, suppresses: true, isEmpty: false },
  { None: { featureStatus: 'Unavailable' }, suppresses: true, isEmpty: undefined },
] as const)('a missing level: %j', ({ None, suppresses, isEmpty }) => {
  expect(timelineOf({ High: days(5), None }, suppresses)?.nullDataCase).toBe(isEmpty);
});
