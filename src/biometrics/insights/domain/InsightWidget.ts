import * as v from 'valibot';

import { ifReadable } from '#platform/utilities';

const optionalText = v.fallback(v.string(), '');
const asText = v.pipe(v.union([v.string(), v.number(), v.boolean()]), v.transform(String));

const PressActionSchema = v.object({
  displayText: optionalText,
  navigateToPage: optionalText,
  navigateOptions: ifReadable(v.record(v.string(), v.unknown())),
});

const metric = {
  header: optionalText,
  valueUnitPairs: v.array(v.object({ value: asText, unit: ifReadable(v.string()) })),
};

const MessageSchema = v.object({
  title: v.string(),
  message: optionalText,
  category: v.object({ name: v.string(), iconUri: optionalText }),
  iconUri: optionalText,
  onCardPressAction: ifReadable(PressActionSchema),
});

const TwoMetricsSchema = v.object({
  ...MessageSchema.entries,
  currentMetric: v.object(metric),
  compareMetric: v.object(metric),
});

const ThreeMetricsSchema = v.object({
  ...TwoMetricsSchema.entries,
  varianceMetric: v.object({ ...metric, iconUri: optionalText }),
});

const KnownTemplateSchema = v.variant('type', [
  v.object({ type: v.literal('MESSAGE_TITLE_TEMPLATE_V4'), messageTitleTemplateV4: MessageSchema }),
  v.object({
    type: v.literal('TWO_METRIC_COMPARISON_TEMPLATE_V4'),
    twoMetricComparisonTemplateV4: TwoMetricsSchema,
  }),
  v.object({
    type: v.literal('THREE_METRIC_COMPARISON_TEMPLATE_V4'),
    threeMetricComparisonTemplateV4: ThreeMetricsSchema,
  }),
  v.object({
    type: v.literal('TWO_METRIC_ICON_HIGHLIGHTED_PRIMARY_TEMPLATE'),
    twoMetricIconHighlightedPrimaryTemplate: TwoMetricsSchema,
  }),
]);

const KNOWN_TYPES: string[] = KnownTemplateSchema.options.map(
  ({ entries }) => entries.type.literal,
);

/** A template that is newer than this build. Its card draws nothing. */
const OtherTemplateSchema = v.pipe(
  v.object({ type: v.pipe(v.string(), v.notValues(KNOWN_TYPES)) }),
  v.transform(() => ({ type: 'UNKNOWN' as const })),
);

export const InsightWidgetSchema = v.object({
  template: v.union([KnownTemplateSchema, OtherTemplateSchema]),
  engagementAnalyticsMetadata: v.fallback(v.record(v.string(), ifReadable(asText)), {}),
});

export type InsightWidget = v.InferOutput<typeof InsightWidgetSchema>;
export type PressAction = v.InferOutput<typeof PressActionSchema>;
export type MessageTemplate = v.InferOutput<typeof MessageSchema>;
export type TwoMetricTemplate = v.InferOutput<typeof TwoMetricsSchema>;
export type ThreeMetricTemplate = v.InferOutput<typeof ThreeMetricsSchema>;
