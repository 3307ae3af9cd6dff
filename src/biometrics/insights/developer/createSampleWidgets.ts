import type {
  InsightWidget,
  MessageTemplate,
  ThreeMetricTemplate,
  TwoMetricTemplate,
} from '../domain/InsightWidget';
import { pictureAddressOf } from './pictureAddressOf';

type Template = InsightWidget['template'];

function words(name: 'Sleep' | 'Activity', title: string, message = ''): MessageTemplate {
  const subject = name.toLowerCase();
  return {
    title,
    message,
    category: { name, iconUri: pictureAddressOf(subject) },
    iconUri: pictureAddressOf(`${subject}_hero`),
  };
}

/** `figure` alternates between values and units: "7 h 20 min". */
function metric(header: string, figure: string) {
  const parts = [...figure.matchAll(/(\S+)(?: (\S+))?/g)];
  return { header, valueUnitPairs: parts.map(([, value = '', unit]) => ({ value, unit })) };
}

const weeks = (current: string, earlier: string) => ({
  currentMetric: metric('Last week', current),
  compareMetric: metric('Week before', earlier),
});

const run = (current: string, best: string) => ({
  currentMetric: metric('Streak', current),
  compareMetric: metric('Your best', best),
});

const change = (direction: 'up' | 'down', figure: string) => ({
  varianceMetric: { ...metric('Change', figure), iconUri: pictureAddressOf(direction) },
});

const messageTitle = (messageTitleTemplateV4: MessageTemplate): Template => ({
  type: 'MESSAGE_TITLE_TEMPLATE_V4',
  messageTitleTemplateV4,
});

const twoMetrics = (twoMetricComparisonTemplateV4: TwoMetricTemplate): Template => ({
  type: 'TWO_METRIC_COMPARISON_TEMPLATE_V4',
  twoMetricComparisonTemplateV4,
});

const threeMetrics = (threeMetricComparisonTemplateV4: ThreeMetricTemplate): Template => ({
  type: 'THREE_METRIC_COMPARISON_TEMPLATE_V4',
  threeMetricComparisonTemplateV4,
});

const streak = (twoMetricIconHighlightedPrimaryTemplate: TwoMetricTemplate): Template => ({
  type: 'TWO_METRIC_ICON_HIGHLIGHTED_PRIMARY_TEMPLATE',
  twoMetricIconHighlightedPrimaryTemplate,
});

/**
 * Samples of every template, with content that is hard to lay out: long words, no message, figures
 * in two parts.
 */
export function createSampleWidgets(): Record<string, Template> {
  return {
    messageTitleV4Widget1: messageTitle({
      ...words('Sleep', 'A steady bedtime', 'You went to bed at about the same time all week.'),
      onCardPressAction: {
        displayText: 'See your week',
        navigateToPage: 'InsightsWeeklyReportPage',
      },
    }),
    messageTitleV4Widget2: messageTitle(words('Activity', 'You moved every hour')),
    messageTitleV4Widget3: messageTitle(
      words(
        'Sleep',
        'On the days after a workout, you fell asleep sooner and woke less often',
        'This held in each of the last four weeks, on workdays as well as at weekends.',
      ),
    ),
    twoMetricComparisonV4Widget1: twoMetrics({
      ...words('Sleep', 'Longer nights', 'You slept in on Saturday and Sunday.'),
      ...weeks('7 h 42 min', '6 h 58 min'),
    }),
    twoMetricComparisonV4Widget2: twoMetrics({
      ...words('Activity', 'More steps', 'Your daily average has gone up.'),
      ...weeks('9,120', '7,480'),
    }),
    threeMetricComparisonV4Widget1: threeMetrics({
      ...words('Sleep', 'A higher score', 'Most of it came from deep sleep.'),
      ...weeks('84', '76'),
      ...change('up', '8'),
    }),
    threeMetricComparisonV4Widget2: threeMetrics({
      ...words('Sleep', 'Less time in bed', 'Your nights began later.'),
      ...weeks('7 h 10 min', '8 h 25 min'),
      ...change('down', '1 h 15 min'),
    }),
    threeMetricComparisonV4Widget3: threeMetrics({
      ...words('Activity', 'More points', 'Two runs made the difference.'),
      ...weeks('212 pts', '164 pts'),
      ...change('up', '48 pts'),
    }),
    threeMetricComparisonV4Widget4: threeMetrics({
      ...words('Activity', 'Less sitting', 'You got up more often in the afternoon.'),
      currentMetric: metric('Wednesday afternoon', '48 %'),
      compareMetric: metric('Comparable afternoons', '55 %'),
      ...change('down', '7 %'),
    }),
    streakWidgetSleep: streak({
      ...words('Sleep', 'Five good nights', 'Each with a score above 80.'),
      ...run('5 nights', '9 nights'),
    }),
    streakWidgetActivity: streak({
      ...words('Activity', 'Three weeks on goal', 'One more, and you match your best.'),
      ...run('3 weeks', '4 weeks'),
    }),
  };
}
