/*
 * Checks how the reports sort their figures into praise, figures that were also good last week,
 * and worries. The helpers read the slots' records directly, without the application's decoding.
 * Moving the simulated phone's clock to a later week changes what is compared, so the expectations
 * after each `set` hold only for that date.
 */
import { expect, test } from 'vitest';

import { simulatedPhone } from '#simulator/phone';

import { currentSlots } from './simulatedPresentation';

const person = { id: 'person-maya', name: 'Maya' };

/**
 * A slot that isn't found gives an empty list, just like a slot without widgets.
 */
function widgetsOf(pageId: string, slotName: string) {
  const slot = currentSlots().find((one) => one.pageId === pageId && one.slotName === slotName);
  return slot?.widgets({ person, customMetadata: {} }) ?? [];
}

/**
 * The first secondary slot holds the worries, the second the groups of factors.
 */
const worriesOf = (pageId: string) =>
  widgetsOf(pageId, 'InsightsReportSecondary_1').map(({ title }) => title);

/** The factors of a report, by the title of their group. */
function factorsOf(pageId: string) {
  // The fields of a record are `unknown`. `Object()` hands back the same object typed as `any`, so
  // the nested fields can be read without casts.
  return Object.fromEntries(
    widgetsOf(pageId, 'InsightsReportSecondary_2').map(
      ({ slotGroupHeader, expandableMetricWidgets }) => [
        Object(slotGroupHeader).title,
        Object(expandableMetricWidgets).map(
          (widget: object) => Object(widget).expandableMetricWidgetStruct.aboveFoldTitle,
        ),
      ],
    ),
  );
}

test('a report praises only what is better than the week before', () => {
  expect(factorsOf('PfpAssessmentSummary')).toEqual({
    'Good job': ['Cardio'],
    'Also last week': ['Strength'],
  });
  // An unchanged figure doesn't count as better.
  expect(factorsOf('InsightsReportSleep')).toEqual({
    'Also last week': ['Deep sleep'],
  });

  // A week later, REM sleep is praised, though the test below finds it among the worries at the
  // starting date.
  simulatedPhone.clock.set('2025-06-16T08:00');
  expect(factorsOf('InsightsReportSleep')).toEqual({
    'Good job': ['REM sleep'],
    'Also last week': ['Deep sleep'],
  });
});

test('a report warns only of what is worse than the week before', () => {
  expect(worriesOf('PfpAssessmentSummary')).toEqual(['Longest workout']);
  expect(worriesOf('InsightsReportActivity')).toEqual(['Sitting each day']);
  expect(worriesOf('InsightsReportSleep')).toEqual(['REM sleep']);

  // The worry about REM sleep is gone on the same date on which the test above finds it praised.
  simulatedPhone.clock.set('2025-06-16T08:00');
  expect(worriesOf('InsightsReportSleep')).toEqual([]);
  simulatedPhone.clock.set('2025-06-24T08:00');
  expect(worriesOf('InsightsReportActivity')).toEqual([]);
});
