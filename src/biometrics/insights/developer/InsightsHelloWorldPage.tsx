import { useState } from 'react';

import { buildSettings } from '#platform/utilities';
import { RivuzeNavigationScrollingChildPage } from '#ui/pages';
import { RivuzeText } from '#ui/text';

import { InsightsFeedCard } from '../cards/InsightsFeedCard';
import type { InsightWidget } from '../domain/InsightWidget';
import { sectionStyles } from '../report/sections/sectionStyles';

const picture = (name: string) => buildSettings.get('insightsPictureFolder') + name;

function sample(
  name: 'Sleep' | 'Activity',
  title: string,
  [current, earlier] = [0, 0],
  unit = '',
  headers = ['Last week', 'Week before'],
) {
  const metric = (value: number, header = '') => ({
    header,
    valueUnitPairs: [{ value: String(value), unit }],
  });
  return {
    title,
    message: 'A sample, to show how this template looks.',
    category: { name, iconUri: picture(name.toLowerCase()) },
    iconUri: picture(`${name.toLowerCase()}_hero`),
    currentMetric: metric(current, headers[0]),
    compareMetric: metric(earlier, headers[1]),
    varianceMetric: {
      ...metric(Math.abs(current - earlier)),
      iconUri: picture(current > earlier ? 'up' : 'down'),
    },
  };
}

function createTemplates(): InsightWidget['template'][] {
  const streak = ['Streak', 'Your best'];
  const messages = [
    sample('Sleep', 'A steady bedtime'),
    sample('Activity', 'You moved every hour'),
    sample('Sleep', 'A title that is long enough to need a second and maybe even a third line'),
  ];
  const pairs = [
    sample('Sleep', 'Deeper sleep', [95, 78], 'min'),
    sample('Activity', 'More steps', [9120, 7480]),
  ];
  const changes = [
    sample('Sleep', 'A higher score', [84, 76]),
    sample('Sleep', 'Asleep sooner', [12, 21], 'min'),
    sample('Activity', 'More points', [212, 164], 'pts'),
    sample('Activity', 'Less sitting', [48, 55], '%'),
  ];
  const streaks = [
    sample('Sleep', 'Five good nights', [5, 9], 'nights', streak),
    sample('Activity', 'Three weeks on goal', [3, 4], 'weeks', streak),
  ];

  return [
    ...messages.map((one) => ({
      type: 'MESSAGE_TITLE_TEMPLATE_V4' as const,
      messageTitleTemplateV4: one,
    })),
    ...pairs.map((one) => ({
      type: 'TWO_METRIC_COMPARISON_TEMPLATE_V4' as const,
      twoMetricComparisonTemplateV4: one,
    })),
    ...changes.map((one) => ({
      type: 'THREE_METRIC_COMPARISON_TEMPLATE_V4' as const,
      threeMetricComparisonTemplateV4: one,
    })),
    ...streaks.map((one) => ({
      type: 'TWO_METRIC_ICON_HIGHLIGHTED_PRIMARY_TEMPLATE' as const,
      twoMetricIconHighlightedPrimaryTemplate: one,
    })),
  ];
}

export default function InsightsHelloWorldPage() {
  const [templates] = useState(createTemplates);

  return (
    <RivuzeNavigationScrollingChildPage title="Insight cards">
      <RivuzeText style={[sectionStyles.section, sectionStyles.title]}>
        Mock insight widgets for our templates
      </RivuzeText>
      {templates.map((template, index) => (
        <InsightsFeedCard key={index} template={template} engagementAnalyticsMetadata={{}} />
      ))}
    </RivuzeNavigationScrollingChildPage>
  );
}
