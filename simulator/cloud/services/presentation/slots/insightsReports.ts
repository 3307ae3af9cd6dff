import { hasHistory } from '#simulator/people';

import { simulatedInsights } from '../../insights/insights';
import { insightPicture } from '../../insights/pictures';
import { member, record, traits } from '../records';
import type { SimulatedSlot } from '../SimulatedSlot';

const SLOTS = ['Primary', 'Secondary_1', 'Secondary_2', 'Footer'].map(
  (name) => `InsightsReport${name}`,
);
const TEST_SLOTS = ['primary-slot', 'secondary-slot-1', 'secondary-slot-2'].map(
  (name) => `test-insights-${name}`,
);

const SLEEP = {
  icon: 'sleep',
  unit: '%',
  top: 100,
  step: 25,
  target: 85,
  weeks: [78, 88],
  text: 'You slept through more of your time in bed.',
  change: 'more efficient',
  worry: 'Falling asleep took longer',
  factors: ['Deep sleep', 'REM sleep'],
};
const ACTIVITY = {
  icon: 'activity',
  unit: 'pts',
  top: 300,
  step: 100,
  target: 150,
  weeks: [174, 212],
  text: 'You were more active than the week before.',
  change: 'more',
  worry: 'Longer stretches of sitting',
  factors: ['Moderate activity', 'Intense activity'],
};
const PLAN = {
  ...ACTIVITY,
  unit: 'min',
  top: 150,
  step: 50,
  target: 120,
  weeks: [80, 125],
  text: 'You trained for longer than the week before.',
  worry: 'Longer breaks between sets',
  factors: ['Strength', 'Cardio'],
};
const STORIES = { Activity: ACTIVITY, Sleep: SLEEP, PersonalizedFitnessPlan: PLAN };

type Domain = keyof typeof STORIES;

const own = (name: string, version: number, fields: object) =>
  record('Insights', name, version, fields);
const icon = (name: string) => own('IconAsset', 1, { uri: insightPicture(name) });
const metric = (value: number | null, unit: string) =>
  own('MetricValue', 1, { valueUnitPairs: [own('ValueUnitPair', 1, { value, unit })] });

const compare = (earlier: number, current: number, unit = 'min') => ({
  currentMetric: metric(current, unit),
  currentMetricHeader: 'Last week',
  compareMetric: metric(earlier, unit),
  compareMetricHeader: 'Week before',
  varianceMetric: metric(current - earlier, unit),
  varianceMetricIcon: icon('up'),
});

/** One for each slot, in their order. */
function sectionsOf(personId: string, domain: Domain, topic?: string) {
  const {
    unit,
    weeks: [earlier = 0, current = 0],
    ...story
  } = STORIES[domain];
  const header = (title: string) => own('SlotGroupHeader', 1, { title, icon: icon(story.icon) });
  const section = (name: string, version: number, fields: object) =>
    own(name, version, {
      engagementMetadata: { analyticsId: `${domain}${name}`, domain },
      domain: member(['Insights', 'ReportDomain', 3], domain, Object.keys(STORIES).indexOf(domain)),
      ...traits(`${domain}-${name}`, { ttlMinutes: 0 }),
      ...fields,
    });

  if (simulatedInsights.week() === 'without data' || !hasHistory(personId)) {
    return [
      section('ReportInsufficientDataWidget', 1, {
        title: 'Not enough data yet',
        message: 'Wear your band on four days and nights of a week to get your report.',
        image: own('ImageAsset', 1, {
          uri: insightPicture(`${story.icon}_landscape`),
          width: 360,
          height: 270,
        }),
      }),
    ];
  }
  return [
    section('ReportHighlightWidget', 4, {
      ...compare(earlier, current, unit),
      message: story.text,
      highlightedMessage: story.change,
      visualizedThresholdMetric: metric(story.target, unit),
      verticalAxisMetricValueRange: own('MetricValueRange', 1, {
        min: metric(0, unit),
        max: metric(story.top, unit),
        incrementSize: story.step,
      }),
      compareMetricTimePeriod: 'Week before',
      currentMetricTimePeriod: 'Last week',
    }),
    section('KeepAnEyeOutThreeMetricWidget', 5, {
      ...compare(14, 23),
      ...(simulatedInsights.week() === 'one section broken' && { currentMetric: metric(null, '') }),
      slotGroupHeader: header('Keep an eye out'),
      title: story.worry,
      sleepNavigationFilter: topic && { type: 'Topic', value: topic },
      message: 'One week says little. See whether it goes on.',
    }),
    section('ExpandableMetricWidgetGroup', 1, {
      slotGroupHeader: header('Good job'),
      expandableMetricWidgets: story.factors.map((aboveFoldTitle, index) =>
        section('ExpandableMetricWidget', 1, {
          expandableMetricWidgetStruct: section('ExpandableTwoMetricStruct', 1, {
            ...compare(70, 82 + index),
            aboveFoldTitle,
            aboveFoldIcon: icon('up'),
            aboveFoldMetric: metric(12 + index, 'min'),
            message: `${aboveFoldTitle} went up on most days.`,
            isExpandedOnRender: index === 0,
          }),
        }),
      ),
    }),
    section('InsightsMessageWidget', 2, {
      message: 'A new report every Monday',
      icon: icon(story.icon),
    }),
  ];
}

function page(
  pageId: string,
  domain: Domain,
  slotNames: string[],
  topic?: string,
): SimulatedSlot[] {
  return slotNames.map((slotName, index) => ({
    pageId,
    slotName,
    widgets: ({ person }) => sectionsOf(person.id, domain, topic).slice(index, index + 1),
  }));
}

/** The weekly reports. `simulatedInsights.setWeek` says what kind of week it was. */
export const insightsReports = [
  ...page('InsightsReportSleep', 'Sleep', SLOTS),
  ...page('InsightsReportActivity', 'Activity', SLOTS),
  ...page('PfpAssessmentSummary', 'PersonalizedFitnessPlan', SLOTS.slice(0, 3)),
  ...page('test-insights-sleep', 'Sleep', TEST_SLOTS, 'FALLING_ASLEEP_FASTER'),
  ...page('test-insights-activity', 'Activity', TEST_SLOTS),
];
