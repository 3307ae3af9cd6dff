// From the service's records to the sections' props. A reader that throws costs its section only.

import { createCustomError } from '#platform/utilities';
import { Insights } from '#presentation/schema';

import { insightsReportMetricsRecorder as metrics } from '../../telemetry';

const UnknownModelVersion = createCustomError('UnknownModelVersion');
const EmptyMetricValue = createCustomError('EmptyMetricValue');
const ParsingError = createCustomError('ParsingError');

function counted<Given extends unknown[], Value>(name: string, read: (...given: Given) => Value) {
  return (...given: Given): Value => {
    let successes = 0;
    try {
      const value = read(...given);
      successes = 1;
      return value;
    } finally {
      metrics.recordCounter(`${name}SuccessRate`, 'Count', successes);
    }
  };
}

/** Decoding checks neither plain values nor the class of a nested record. */
export const textOf = (value: unknown): string => (typeof value === 'string' ? value : '');

function numberOf(value: unknown): number {
  const number = typeof value === 'string' && value.trim() ? Number(value) : value;
  if (typeof number === 'number' && Number.isFinite(number)) return number;
  throw new ParsingError('A value is no number.');
}

export const getIconWidgetAsset = counted('GetIconWidgetAsset', (asset: unknown) => {
  if (asset instanceof Insights.IconAssetV1 || asset instanceof Insights.ImageAssetV1)
    return textOf(asset.uri);
  throw new UnknownModelVersion('A picture is of no known version.');
});

const getAspectRatioFromV1 = counted('GetAspectRatio', (image?: Insights.ImageAssetV1) => {
  const ratio = numberOf(numberOf(image?.width) / numberOf(image?.height));
  if (ratio > 0) return ratio;
  throw new ParsingError('A picture has no size.');
});

const getMetricValues = counted('GetMetricValue', (metric: unknown) => {
  if (!(metric instanceof Insights.MetricValueV1))
    throw new UnknownModelVersion('A metric is of no known version.');
  const [first, ...more] = (metric.valueUnitPairs ?? []).map(({ value, unit }) => {
    if (value === null || value === undefined || value === '') throw new EmptyMetricValue();
    return { value: String(value), unit: textOf(unit) };
  });
  if (!first) throw new EmptyMetricValue();
  return [first, ...more] as const;
});

const getMetricValue = (metric: unknown) => getMetricValues(metric)[0];

/** A bar has one figure: the first part of "7 hr 20 min" alone would draw it too low. */
function getFigure(metric: unknown): number {
  const [{ value }, ...more] = getMetricValues(metric);
  if (more.length > 0) throw new ParsingError('A figure of the chart has several parts.');
  return numberOf(value);
}

const getDomain = counted('GetDomain', (domain?: { stringValue: string }) => {
  if (domain?.stringValue) return domain.stringValue;
  throw new ParsingError('The section names no domain.');
});

const getVerticalAxisData = counted(
  'GetVerticalAxisData',
  (range: Insights.MetricValueRangeV1 | undefined, current: unknown) => ({
    lower: getFigure(range?.min),
    upper: getFigure(range?.max),
    interval: range?.incrementSize ? numberOf(range.incrementSize) : null,
    unitLabel: getMetricValue(current).unit,
  }),
);

const getHeaderTitle = counted('GetHeaderTitle', (header: unknown) => {
  if (header instanceof Insights.SlotGroupHeaderV1) return textOf(header.title);
  throw new UnknownModelVersion('A header is of no known version.');
});

const getIconFromHeader = counted('GetIconFromHeader', (header?: Insights.SlotGroupHeaderV1) =>
  getIconWidgetAsset(header?.icon),
);

export function readHeading(header?: Insights.SlotGroupHeaderV1) {
  return { header: getHeaderTitle(header), icon: getIconFromHeader(header) };
}

function readEngagement({
  engagementMetadata,
}: {
  engagementMetadata: ReadonlyMap<string, unknown>;
}) {
  return {
    analyticsId: textOf(engagementMetadata.get('analyticsId')) || undefined,
    domainMetadata: textOf(engagementMetadata.get('domain')) || undefined,
  };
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
    ...readEngagement(record),
    ...readHeading(record.slotGroupHeader),
    title: textOf(record.title),
    // It brings the link to videos, which came with version 5.
    domain: record.version >= 5 ? record.domain?.stringValue : undefined,
    content: readComparison(record),
  };
}

export function readContributingFactor(record: FactorRecord) {
  return {
    ...readEngagement(record),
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
  const { compareMetric, currentMetric, visualizedThresholdMetric: threshold } = record;
  return {
    ...readEngagement(record),
    text: textOf(record.highlightedMessage),
    narrativeText: textOf(record.message),
    iconUri: getIconWidgetAsset(record.varianceMetricIcon),
    variance: getMetricValue(record.varianceMetric),
    target: threshold ? getFigure(threshold) : undefined,
    xAxisLabels: [record.compareMetricTimePeriod, record.currentMetricTimePeriod].map(textOf),
    domain: getDomain(record.domain),
    dataPoints: [compareMetric, currentMetric].map((metric, index) => ({
      x: index + 1,
      y: getFigure(metric),
    })),
    yAxis: getVerticalAxisData(record.verticalAxisMetricValueRange, currentMetric),
    showUnitForAllTicks: record.version >= 4 && getMetricValue(currentMetric).unit === '%',
  };
}

export function readDataInsufficient(record: Insights.ReportInsufficientDataWidgetV1) {
  return {
    ...readEngagement(record),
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
