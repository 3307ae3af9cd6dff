// Turns the service's records into the props of the sections.

import type { Insights } from '#presentation/schema';

import {
  checkUnitLabel,
  getAnalyticsId,
  getAspectRatioFromV1,
  getDataPoints,
  getDomain,
  getDomainMetadata,
  getHeaderTitle,
  getIconFromHeader,
  getIconWidgetAsset,
  getMetricValue,
  getMetricValues,
  getSleepFilter,
  getTargetValue,
  getVerticalAxisData,
  textOf,
} from './readers';

export function readHeading(header?: Insights.SlotGroupHeaderV1) {
  return { header: getHeaderTitle(header), icon: getIconFromHeader(header) };
}

type FactorRecord = Insights.ExpandableTwoMetricStructV1 | Insights.ExpandableThreeMetricStructV1;
type WarningRecord =
  | Insights.KeepAnEyeOutTwoMetricWidgetV1
  | Insights.KeepAnEyeOutTwoMetricWidgetV5
  | Insights.KeepAnEyeOutThreeMetricWidgetV1
  | Insights.KeepAnEyeOutThreeMetricWidgetV5;

function readComparison(record: FactorRecord | WarningRecord) {
  return {
    message: textOf(record.message),
    currentMetric: getMetricValues(record.currentMetric),
    compareMetric: getMetricValues(record.compareMetric),
    currentMetricHeader: textOf(record.currentMetricHeader),
    compareMetricHeader: textOf(record.compareMetricHeader),
    variance: 'varianceMetric' in record && {
      iconUri: getIconWidgetAsset(record.varianceMetricIcon),
      varianceMetric: getMetricValues(record.varianceMetric),
    },
  };
}

export function readKeepAnEyeOut(record: WarningRecord) {
  return {
    analyticsId: getAnalyticsId(record.engagementMetadata),
    ...readHeading(record.slotGroupHeader),
    title: textOf(record.title),
    // The domain adds the link to videos, which came with version 5.
    domain: record.version >= 5 ? record.domain?.stringValue : undefined,
    sleepFilter:
      'sleepNavigationFilter' in record ? getSleepFilter(record.sleepNavigationFilter) : undefined,
    content: readComparison(record),
  };
}

export function readContributingFactor(record: FactorRecord) {
  return {
    analyticsId: getAnalyticsId(record.engagementMetadata),
    title: textOf(record.aboveFoldTitle),
    aboveTheFoldIcon: getIconWidgetAsset(record.aboveFoldIcon),
    aboveFoldMetric: getMetricValues(record.aboveFoldMetric),
    isExpanded: record.isExpandedOnRender === true,
    content: readComparison(record),
  };
}

export function readHighlight(
  record: Insights.ReportHighlightWidgetV1 | Insights.ReportHighlightWidgetV4,
) {
  const { compareMetric, currentMetric } = record;
  const variance = getMetricValue(record.varianceMetric);
  return {
    analyticsId: getAnalyticsId(record.engagementMetadata),
    domainMetadata: getDomainMetadata(record.engagementMetadata),
    text: textOf(record.highlightedMessage),
    narrativeText: textOf(record.message),
    iconUri: getIconWidgetAsset(record.varianceMetricIcon),
    varianceValue: variance.value,
    varianceUnit: variance.unit,
    target: getTargetValue(record.visualizedThresholdMetric),
    xAxisLabels: [record.compareMetricTimePeriod, record.currentMetricTimePeriod].map(textOf),
    domain: getDomain(record.domain),
    dataPoints: getDataPoints(compareMetric, currentMetric),
    yAxis: getVerticalAxisData(record.verticalAxisMetricValueRange, currentMetric),
    showUnitForAllTicks: record.version >= 4 && checkUnitLabel(currentMetric),
  };
}

export function readDataInsufficient(record: Insights.ReportInsufficientDataWidgetV1) {
  return {
    analyticsId: getAnalyticsId(record.engagementMetadata),
    domainMetadata: getDomainMetadata(record.engagementMetadata),
    insufficiencyTitle: textOf(record.title),
    insufficiencyMessage: textOf(record.message),
    iconUri: getIconWidgetAsset(record.image),
    aspectRatio: getAspectRatioFromV1(record.image),
  };
}

export type ComparisonContent = ReturnType<typeof readComparison>;
export type KeepAnEyeOutProps = ReturnType<typeof readKeepAnEyeOut>;
export type ContributingFactorProps = ReturnType<typeof readContributingFactor>;
export type HighlightProps = ReturnType<typeof readHighlight>;
export type DataInsufficientProps = ReturnType<typeof readDataInsufficient>;
