// Readers for the values in the service's records. If a reader throws, only its section is lost.

import * as v from 'valibot';

import { createCustomError } from '#platform/utilities';
import type { Insights } from '#presentation/schema';

import { insightsReportMetricsRecorder as metrics } from '../../telemetry';

const UnknownModelVersion = createCustomError('UnknownModelVersion');
const EmptyMetricValue = createCustomError('EmptyMetricValue');
const ParsingError = createCustomError('ParsingError');

export const UNIT_LABELS = { PERCENTAGE: '%' };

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

/**
 * The decoder checks neither plain values nor the class of a nested record, so the type is checked
 * here.
 */
export const textOf = (value: unknown): string => (typeof value === 'string' ? value : '');

function numberOf(value: unknown): number {
  const number = typeof value === 'string' && value.trim() ? Number(value) : value;
  if (typeof number === 'number' && Number.isFinite(number)) return number;
  throw new ParsingError('A value is no number.');
}

// The service chooses the names of its pictures and metrics, so these readers go by the fields.

const Fields = v.record(v.string(), v.unknown());

const fieldsOf = (record: unknown) => (v.is(Fields, record) ? record : {});

/** Finds a picture's address, whichever field it's in. A section can do without a picture. */
export const getIconWidgetAsset = counted('GetIconWidgetAsset', (asset: unknown) =>
  textOf(
    [asset, ...Object.values(fieldsOf(asset))].find((value) => /^https?:/.test(textOf(value))),
  ),
);

const USUAL_RATIO = 4 / 3;

export const getAspectRatioFromV1 = counted('GetAspectRatio', (image: unknown) => {
  const { width, height, aspectRatio } = fieldsOf(image);
  const ratio = Number(aspectRatio ?? Number(width) / Number(height));
  return ratio > 0 && Number.isFinite(ratio) ? ratio : USUAL_RATIO;
});

const getValueUnitPair = counted('GetValueUnitPair', (pair: unknown) => {
  const { value, unit } = fieldsOf(pair);
  if (typeof value !== 'number' && !textOf(value)) throw new EmptyMetricValue();
  return { value: String(value), unit: textOf(unit) };
});

/** Reads a metric's parts. They may be in a list, or a single one in the metric itself. */
export const getMetricValues = counted('GetMetricValue', (metric: unknown) => {
  const fields = fieldsOf(metric);
  const pairs = 'value' in fields ? [fields] : fields.valueUnitPairs;
  if (!Array.isArray(pairs)) throw new UnknownModelVersion('A metric is of no known version.');
  const [first, ...more] = pairs.map((pair) => getValueUnitPair(pair));
  if (!first) throw new EmptyMetricValue();
  return [first, ...more] as const;
});

export const getMetricValue = (metric: unknown) => getMetricValues(metric)[0];

/**
 * Reads a bar's value as one figure: of "7 h 20 min", the first part alone would draw it too low.
 */
const getAxisValue = counted('GetAxisValuePair', (metric: unknown) => {
  const [{ value }, ...more] = getMetricValues(metric);
  if (more.length > 0) throw new ParsingError('A figure of the chart has several parts.');
  return numberOf(value);
});

export const getTargetValue = (threshold: unknown) =>
  threshold ? getAxisValue(threshold) : undefined;

export const getDataPoints = (compare: unknown, current: unknown) => [
  { x: 1, y: getAxisValue(compare) },
  { x: 2, y: getAxisValue(current) },
];

/** Whether the unit is short enough to stand at every tick. */
export const checkUnitLabel = (current: unknown) =>
  getMetricValue(current).unit === UNIT_LABELS.PERCENTAGE;

export const getDomain = counted('GetDomain', (domain?: { stringValue: string }) => {
  if (domain?.stringValue) return domain.stringValue;
  throw new ParsingError('The section names no domain.');
});

const getVerticalAxisValues = counted(
  'GetVerticalAxisValues',
  (range?: Insights.MetricValueRangeV1) => {
    const [lower, upper] = [getAxisValue(range?.min), getAxisValue(range?.max)];
    return { lower, upper, interval: range?.incrementSize ? numberOf(range.incrementSize) : null };
  },
);

export const getVerticalAxisData = counted(
  'GetVerticalAxisData',
  (range: Insights.MetricValueRangeV1 | undefined, current: unknown) => ({
    ...getVerticalAxisValues(range),
    unitLabel: getMetricValue(current).unit,
  }),
);

export const getHeaderTitle = counted('GetHeaderTitle', (header?: Insights.SlotGroupHeaderV1) =>
  textOf(header?.title),
);

export const getIconFromHeader = counted(
  'GetIconFromHeader',
  (header?: Insights.SlotGroupHeaderV1) => getIconWidgetAsset(header?.icon),
);

type EngagementMetadata = ReadonlyMap<string, unknown>;

export const getAnalyticsId = (metadata: EngagementMetadata) =>
  textOf(metadata.get('analyticsId')) || undefined;

export const getDomainMetadata = (metadata: EngagementMetadata) =>
  textOf(metadata.get('domain')) || undefined;

const SleepFilterSchema = v.object({ type: v.string(), value: v.string() });

/** A filter for the catalog's videos on sleep. */
export type SleepFilter = v.InferOutput<typeof SleepFilterSchema>;

/** Reads a section's sleep filter. Undefined if it can't be read: a section can do without it. */
export const getSleepFilter = (filter: unknown) =>
  v.parse(v.fallback(v.optional(SleepFilterSchema), undefined), filter);
