import { useEffect } from 'react';

import { useIsOutOfSight } from '#home/cards';

import type { InsightWidget } from '../../domain/InsightWidget';
import { logInsightsAnalyticsEvent } from '../../telemetry';
import {
  MessageTitleWidgetV4Feed,
  ThreeMetricComparisonWidgetV4Feed,
  TwoMetricComparisonWidgetV4Feed,
  TwoMetricIconHighlightedWidgetFeed,
} from './feedWidgets';

/** Kept outside the card, because the feed drops rows that scroll away and mounts them again. */
const reported = new WeakSet<InsightWidget['template']>();

export function InsightsFeedCard({ template, ...card }: InsightWidget & { cardKey?: string }) {
  const { engagementAnalyticsMetadata } = card;

  const isOutOfSight = useIsOutOfSight();

  useEffect(() => {
    if (isOutOfSight || reported.has(template)) return;
    reported.add(template);
    logInsightsAnalyticsEvent('insight_rendered', engagementAnalyticsMetadata);
  }, [template, engagementAnalyticsMetadata, isOutOfSight]);

  switch (template.type) {
    case 'MESSAGE_TITLE_TEMPLATE_V4':
      return <MessageTitleWidgetV4Feed {...card} template={template.messageTitleTemplateV4} />;
    case 'TWO_METRIC_COMPARISON_TEMPLATE_V4':
      return (
        <TwoMetricComparisonWidgetV4Feed
          {...card}
          template={template.twoMetricComparisonTemplateV4}
        />
      );
    case 'THREE_METRIC_COMPARISON_TEMPLATE_V4':
      return (
        <ThreeMetricComparisonWidgetV4Feed
          {...card}
          template={template.threeMetricComparisonTemplateV4}
        />
      );
    case 'TWO_METRIC_ICON_HIGHLIGHTED_PRIMARY_TEMPLATE':
      return (
        <TwoMetricIconHighlightedWidgetFeed
          {...card}
          template={template.twoMetricIconHighlightedPrimaryTemplate}
        />
      );
    case 'UNKNOWN':
      return null;
  }
}
