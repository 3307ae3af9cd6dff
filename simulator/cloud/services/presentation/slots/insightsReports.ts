import { simulatedInsights } from '../../insights/insights';
import { insightPicture } from '../../insights/pictures';
import { activityOfWeek, sleepOfWeek, trainingOfWeek } from '../../insights/weekFigures';
import { member, record, traits } from '../records';
import type { SimulatedSlot, SimulatedWidget } from '../SimulatedSlot';

const SLOTS = ['Primary', 'Secondary_1', 'Secondary_2', 'Footer'].map(
  (name) => `InsightsReport${name}`,
);
const TEST_SLOTS = ['primary-slot', 'secondary-slot-1', 'secondary-slot-2'].map(
  (name) => `test-insights-${name}`,
);

/** Texts for weeks with less, the same or more than the week before. */
type Texts = readonly [less: string, same: string, more: string];

interface Story {
  icon: string;
  unit: string;
  step: number;
  target: number;
  texts: Texts;
  change: Texts;
  /** The person's figures for a week. Their names are those of the titles and of the highlight. */
  figuresOf: (personId: string, weeksAgo: number) => Readonly<Record<string, number>> | undefined;
  highlight: string;
  /** The figure that is watched first. The factors follow it. */
  worry: string;
  factors: readonly string[];
}

const LESS_OR_MORE: Texts = ['less', 'the same', 'more'];

const STORIES = {
  Activity: {
    icon: 'activity',
    unit: 'pts',
    step: 200,
    target: 150,
    texts: [
      'You were less active than the week before.',
      'You were as active as the week before.',
      'You were more active than the week before.',
    ],
    change: LESS_OR_MORE,
    figuresOf: activityOfWeek,
    highlight: 'Points',
    worry: 'Sitting each day',
    factors: ['Moderate activity', 'Intense activity'],
  },
  Sleep: {
    icon: 'sleep',
    unit: '%',
    step: 25,
    target: 85,
    texts: [
      'You slept through less of your time in bed.',
      'You slept through as much of your time in bed as the week before.',
      'You slept through more of your time in bed.',
    ],
    change: ['less efficient', 'the same', 'more efficient'],
    figuresOf: sleepOfWeek,
    highlight: 'Efficiency',
    worry: 'Falling asleep',
    factors: ['Deep sleep', 'REM sleep'],
  },
  PersonalizedFitnessPlan: {
    icon: 'activity',
    unit: 'min',
    step: 100,
    target: 120,
    texts: [
      'You trained for less time than the week before.',
      'You trained for as long as the week before.',
      'You trained for longer than the week before.',
    ],
    change: LESS_OR_MORE,
    figuresOf: trainingOfWeek,
    highlight: 'Training',
    worry: 'Longest workout',
    factors: ['Strength', 'Cardio'],
  },
} satisfies Record<string, Story>;

/** Figures that get worse as they grow. For all others, less is worse. */
const WORSE_WITH_MORE: readonly string[] = ['Sitting each day', 'Falling asleep'];

type Domain = keyof typeof STORIES;

const own = (name: string, version: number, fields: object) =>
  record('Insights', name, version, fields);
const icon = (name: string) => own('IconAsset', 1, { uri: insightPicture(name) });
const pair = (value: number | null, unit: string) => own('ValueUnitPair', 1, { value, unit });
const metric = (value: number | null, unit: string) =>
  own('MetricValue', 1, { valueUnitPairs: [pair(value, unit)] });

/** A duration as on the application's pages: "45 min", "1 h 30 min". */
function duration(minutes: number) {
  const hours = Math.floor(minutes / 60);
  const rest = pair(minutes % 60, 'min');
  return own('MetricValue', 1, { valueUnitPairs: hours > 0 ? [pair(hours, 'h'), rest] : [rest] });
}

const compare = (earlier: number, current: number, toMetric = duration) => ({
  currentMetric: toMetric(current),
  currentMetricHeader: 'Last week',
  compareMetric: toMetric(earlier),
  compareMetricHeader: 'Week before',
  varianceMetric: toMetric(Math.abs(current - earlier)),
  varianceMetricIcon: icon(current < earlier ? 'down' : 'up'),
});

/** The sections of each slot, in their order. */
function sectionsOf(personId: string, domain: Domain, topic?: string): SimulatedWidget[][] {
  const { unit, ...story }: Story = STORIES[domain];
  const header = (title: string) => own('SlotGroupHeader', 1, { title, icon: icon(story.icon) });
  const section = (name: string, version: number, fields: object) =>
    own(name, version, {
      engagementMetadata: { analyticsId: `${domain}${name}`, domain },
      domain: member(['Insights', 'ReportDomain', 3], domain, Object.keys(STORIES).indexOf(domain)),
      ...traits(`${domain}-${name}`, { ttlMinutes: 0 }),
      ...fields,
    });

  const [before, last] = [story.figuresOf(personId, 2), story.figuresOf(personId, 1)];
  if (simulatedInsights.week() === 'without data' || !before || !last) {
    const note = section('ReportInsufficientDataWidget', 1, {
      title: 'Not enough data yet',
      message: `Your report compares two weeks. ${domain === 'PersonalizedFitnessPlan' ? 'Train' : 'Wear your band'} in both to get it.`,
      image: own('ImageAsset', 1, {
        uri: insightPicture(`${story.icon}_landscape`),
        width: 360,
        height: 270,
      }),
    });
    return [[note]];
  }
  const weeksOf = (name: string) => [before[name] ?? 0, last[name] ?? 0] as const;
  const [earlier, current] = weeksOf(story.highlight);
  const inWords = (texts: Texts) => texts[1 + Math.sign(current - earlier)];
  const top = Math.ceil(Math.max(earlier, current, story.target) / story.step) * story.step;
  const factorOf = (name: string) => {
    const { varianceMetric, varianceMetricIcon, ...weeks } = compare(...weeksOf(name));
    return section('ExpandableMetricWidget', 1, {
      expandableMetricWidgetStruct: section('ExpandableTwoMetricStruct', 1, {
        ...weeks,
        aboveFoldTitle: name,
        aboveFoldIcon: varianceMetricIcon,
        aboveFoldMetric: varianceMetric,
        message: `${name} belongs to a good week.`,
        isExpandedOnRender: name === story.factors[0],
      }),
    });
  };
  /** A group of factors. There is none without a factor. */
  const group = (title: string, factors: readonly string[]) =>
    factors.length === 0
      ? []
      : section('ExpandableMetricWidgetGroup', 1, {
          ...traits(`${domain}-${title}`, { ttlMinutes: 0 }),
          slotGroupHeader: header(title),
          expandableMetricWidgets: factors.map(factorOf),
        });
  const isBetter = (name: string) => {
    const [then, now] = weeksOf(name);
    return now > then;
  };
  const isWorse = (name: string) => {
    const [then, now] = weeksOf(name);
    return WORSE_WITH_MORE.includes(name) ? now > then : now < then;
  };
  const worry = [story.worry, ...story.factors].find(isWorse);
  const factors = story.factors.filter((name) => name !== worry);

  const highlight = section('ReportHighlightWidget', 4, {
    // The chart needs one figure for each bar.
    ...compare(earlier, current, (value) => metric(value, unit)),
    message: inWords(story.texts),
    highlightedMessage: inWords(story.change),
    visualizedThresholdMetric: metric(story.target, unit),
    verticalAxisMetricValueRange: own('MetricValueRange', 1, {
      min: metric(0, unit),
      max: metric(top, unit),
      incrementSize: story.step,
    }),
    compareMetricTimePeriod: 'Week before',
    currentMetricTimePeriod: 'Last week',
  });
  const warn = (name: string) =>
    section('KeepAnEyeOutThreeMetricWidget', 5, {
      ...compare(...weeksOf(name)),
      ...(simulatedInsights.week() === 'one section broken' && { currentMetric: metric(null, '') }),
      slotGroupHeader: header('Keep an eye out'),
      title: name,
      sleepNavigationFilter: topic && { type: 'Topic', value: topic },
      message: 'One week says little. See whether it goes on.',
    });
  const footer = section('InsightsMessageWidget', 2, {
    message: 'A new report every Monday',
    icon: icon(story.icon),
  });
  return [
    [highlight],
    worry ? [warn(worry)] : [],
    [
      group('Good job', factors.filter(isBetter)),
      group(
        'Also last week',
        factors.filter((name) => !isBetter(name)),
      ),
    ].flat(),
    [footer],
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
    widgets: ({ person }) => sectionsOf(person.id, domain, topic)[index] ?? [],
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
