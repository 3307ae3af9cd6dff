// The weekly insights report, and its card in the feed.

import { members } from '../model/declareMembers';
import { record } from '../model/declareRecord';
import { familiesOf } from '../model/families';
import { anyRecord, anyValue, flag, listOf, mapOf, nested, number, text } from '../model/fields';
import { traits } from './coreFields';

/**
 * This string has to match the key under which schema.ts lists the namespace, since a payload
 * names its record by namespace, name and version, as in "Insights.InsightsTipWidget.3".
 */
const { enumeration, struct, widget } = familiesOf('Insights');

export const WidgetSlotGroup = enumeration('WidgetSlotGroup');
/**
 * The list gives only the string values, while a payload carries a string and an integer for each
 * member, and both must match. Don't reorder or rename entries here; a changed list belongs in a
 * new version.
 */
export const WidgetSlotGroupV1 = members(WidgetSlotGroup, 1, [
  'FeedCard',
  'ReportNarrativeHighlight',
  'ReportNarrativeGoodJob',
  'ReportNarrativeKeepAnEyeOut',
  'ReportNarrativeInsufficientData',
]);

export const ReportDomain = enumeration('ReportDomain');
export const ReportDomainV1 = members(ReportDomain, 1, ['Activity', 'Sleep']);
/**
 * Takes over the strings of version 1 in their order and adds one, which gives Activity, Sleep,
 * PersonalizedFitnessPlan. The members are still instances of their own, so the Sleep of version 3
 * isn't the Sleep of version 1.
 */
export const ReportDomainV3 = members(ReportDomain, 3, [
  ...ReportDomainV1.stringValues,
  'PersonalizedFitnessPlan',
]);

/** A figure with one or more parts, such as 7 h 20 min. */
const metric = anyRecord;
/** An icon or a larger picture. */
const icon = anyRecord;
/**
 * Takes a member of either version; the version in the payload decides which. Code that compares a
 * domain with a constant has to consider both versions, or compare the string values.
 */
const domain = nested(ReportDomainV1, ReportDomainV3);
/** The analytics id of a widget, and data of its domain. */
const engagementMetadata = mapOf(text);

export const SlotGroupHeader = struct('SlotGroupHeader');
export class SlotGroupHeaderV1 extends record(SlotGroupHeader, 1, {
  slotGroup: nested(WidgetSlotGroupV1),
  title: text,
  icon,
}) {}

/** A graph's vertical axis, with the step between its ticks. */
export const MetricValueRange = struct('MetricValueRange');
/**
 * The ends of the axis are open records, but the step is a bare number, so this record doesn't say
 * in which unit the step counts.
 */
export class MetricValueRangeV1 extends record(MetricValueRange, 1, {
  min: metric,
  max: metric,
  incrementSize: number,
}) {}

/**
 * Shared by the widgets below. It must stay after the class, because the class is read here while
 * the module loads.
 */
const slotGroupHeader = nested(SlotGroupHeaderV1);

/** The change from the earlier period to the current one. */
const variance = { varianceMetricIcon: icon, varianceMetric: metric };

/** The current period compared with the earlier one. */
const comparison = {
  currentMetric: metric,
  currentMetricHeader: text,
  compareMetricHeader: text,
  compareMetric: metric,
};

export const InsightsTemplateWidget = widget('InsightsTemplateWidget');
export class InsightsTemplateWidgetV1 extends record(InsightsTemplateWidget, 1, {
  title: text,
  description: text,
  ...traits,
}) {}

/**
 * Lists its two metrics itself instead of spreading `comparison`, which would also add the two
 * header texts. The order counts, as records are encoded in the order in which their fields are
 * declared.
 */
const highlight = {
  engagementMetadata,
  slotGroupHeader,
  message: text,
  highlightedMessage: text,
  domain,
  ...variance,
  currentMetric: metric,
  compareMetric: metric,
};

const axes = {
  verticalAxisMetricValueRange: nested(MetricValueRangeV1),
  compareMetricTimePeriod: text,
  currentMetricTimePeriod: text,
};

export const ReportHighlightWidget = widget('ReportHighlightWidget');
export class ReportHighlightWidgetV1 extends record(ReportHighlightWidget, 1, {
  ...highlight,
  visualizedThresholdMetric: metric,
  ...axes,
  ...traits,
}) {}
/**
 * Has the same fields as version 1, but the threshold comes after the axes instead of before them.
 * That changes the order of the encoded keys, so the two field lists can't be merged without
 * changing the text of one version.
 */
export class ReportHighlightWidgetV4 extends record(ReportHighlightWidget, 4, {
  ...highlight,
  ...axes,
  visualizedThresholdMetric: metric,
  ...traits,
}) {}

export const ReportInsufficientDataWidget = widget('ReportInsufficientDataWidget');
export class ReportInsufficientDataWidgetV1 extends record(ReportInsufficientDataWidget, 1, {
  engagementMetadata,
  slotGroupHeader,
  title: text,
  message: text,
  image: icon,
  ...traits,
}) {}

/** A row that can be expanded. The part "above the fold" always shows. */
const expandableRow = {
  engagementMetadata,
  domain,
  message: text,
  aboveFoldTitle: text,
  aboveFoldIcon: icon,
  aboveFoldMetric: metric,
};

export const ExpandableTwoMetricStruct = struct('ExpandableTwoMetricStruct');
/**
 * The two metrics are the current and the compared one, both from `comparison`. The metric above
 * the fold is a separate field.
 */
export class ExpandableTwoMetricStructV1 extends record(ExpandableTwoMetricStruct, 1, {
  ...expandableRow,
  ...comparison,
  isExpandedOnRender: flag,
}) {}

export const ExpandableThreeMetricStruct = struct('ExpandableThreeMetricStruct');
/**
 * The third metric is the variance, which comes with its icon and is encoded before the
 * comparison.
 */
export class ExpandableThreeMetricStructV1 extends record(ExpandableThreeMetricStruct, 1, {
  ...expandableRow,
  ...variance,
  ...comparison,
  isExpandedOnRender: flag,
}) {}

export const ExpandableMetricWidget = widget('ExpandableMetricWidget');
/**
 * One key holds either struct. The name in the payload picks the class, so a reader must check
 * which one it got before it uses the variance.
 */
export class ExpandableMetricWidgetV1 extends record(ExpandableMetricWidget, 1, {
  expandableMetricWidgetStruct: nested(ExpandableTwoMetricStructV1, ExpandableThreeMetricStructV1),
  ...traits,
}) {}

export const ExpandableMetricWidgetGroup = widget('ExpandableMetricWidgetGroup');
/**
 * An entry may be a struct inside its widget or the bare struct, so whoever draws the group has to
 * handle both forms. An entry of an unknown record is left out of the list and doesn't fail the
 * group.
 */
export class ExpandableMetricWidgetGroupV1 extends record(ExpandableMetricWidgetGroup, 1, {
  slotGroupHeader,
  expandableMetricWidgets: listOf(
    nested(ExpandableMetricWidgetV1, ExpandableTwoMetricStructV1, ExpandableThreeMetricStructV1),
  ),
  ...traits,
}) {}

const keepAnEyeOut = { slotGroupHeader, engagementMetadata, domain, title: text, message: text };

export const KeepAnEyeOutTwoMetricWidget = widget('KeepAnEyeOutTwoMetricWidget');
export class KeepAnEyeOutTwoMetricWidgetV1 extends record(KeepAnEyeOutTwoMetricWidget, 1, {
  ...keepAnEyeOut,
  ...comparison,
  ...traits,
}) {}
/**
 * Adds the filter to the fields of version 1. It's declared as any value, so its content is passed
 * on without being interpreted, and a reader has to check its shape.
 */
export class KeepAnEyeOutTwoMetricWidgetV5 extends record(KeepAnEyeOutTwoMetricWidget, 5, {
  ...keepAnEyeOut,
  ...comparison,
  sleepNavigationFilter: anyValue,
  ...traits,
}) {}

export const KeepAnEyeOutThreeMetricWidget = widget('KeepAnEyeOutThreeMetricWidget');
export class KeepAnEyeOutThreeMetricWidgetV1 extends record(KeepAnEyeOutThreeMetricWidget, 1, {
  ...keepAnEyeOut,
  ...variance,
  ...comparison,
  ...traits,
}) {}
/**
 * Differs from version 1 by the filter alone, like the widget with two metrics. Its version may
 * not exceed the revision of Insights in `WidgetNamespaceVersion`, which is 5.
 */
export class KeepAnEyeOutThreeMetricWidgetV5 extends record(KeepAnEyeOutThreeMetricWidget, 5, {
  ...keepAnEyeOut,
  ...variance,
  ...comparison,
  sleepNavigationFilter: anyValue,
  ...traits,
}) {}

export const InsightsMessageWidget = widget('InsightsMessageWidget');
/**
 * The numbering starts at 2 here. Version 1 isn't declared, so a payload that is itself a version
 * 1 message fails as an unknown record.
 */
export class InsightsMessageWidgetV2 extends record(InsightsMessageWidget, 2, {
  message: text,
  icon,
  ...traits,
}) {}

export const InsightsTipWidget = widget('InsightsTipWidget');
/**
 * The metadata is a map, and a map can't be left out: a tip without it makes the whole payload
 * fail to decode, while a missing `tipText` just has no value.
 */
export class InsightsTipWidgetV3 extends record(InsightsTipWidget, 3, {
  engagementMetadata,
  tipText: text,
  ...traits,
}) {}
