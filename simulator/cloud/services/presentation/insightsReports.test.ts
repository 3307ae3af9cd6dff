import { expect, test } from 'vitest';

import { simulatedPhone } from '#simulator/phone';

import { currentSlots } from './simulatedPresentation';

const person = { id: 'person-maya', name: 'Maya' };

/** By the title of their group. */
function factorsOf(pageId: string) {
  const slot = currentSlots().find(
    (one) => one.pageId === pageId && one.slotName === 'InsightsReportSecondary_2',
  );
  const widgets = slot?.widgets({ person, customMetadata: {} }) ?? [];
  return Object.fromEntries(
    widgets.map(({ slotGroupHeader, expandableMetricWidgets }) => [
      Object(slotGroupHeader).title,
      Object(expandableMetricWidgets).map(
        (widget: object) => Object(widget).expandableMetricWidgetStruct.aboveFoldTitle,
      ),
    ]),
  );
}

test('a report praises only what is better than the week before', () => {
  expect(factorsOf('PfpAssessmentSummary')).toEqual({
    'Good job': ['Cardio'],
    'Also last week': ['Strength'],
  });
  // The same is no better.
  expect(factorsOf('InsightsReportSleep')).toEqual({
    'Also last week': ['Deep sleep', 'REM sleep'],
  });

  simulatedPhone.clock.set('2025-06-16T08:00');
  expect(factorsOf('InsightsReportSleep')).toEqual({
    'Good job': ['REM sleep'],
    'Also last week': ['Deep sleep'],
  });
});
