// Turns the service's fields into the summary's values. Missing fields become empty figures.

import type { FeatureStatusValue } from '#biometrics/data';
import { translateUnit } from '#biometrics/requests';
import { guardNotNull } from '#platform/utilities';

import { available, floorRoundedNegativeAndPostiveValues as truncate } from '../features';
import type {
  Amount,
  DayDuration,
  DayOfWeekPoint,
  PointsFeature,
  QuantityFeature,
} from './ActivitySummarySchema';
import type {
  ServiceBreakdown,
  ServiceDailyScores,
  ServiceDuration,
  ServiceQuantity,
} from './queries';

type Maybe<Field> = Field | null | undefined;

function amountOf(field: Maybe<ServiceQuantity>): Amount | null {
  if (!field || field.amount === null) return null;
  return { unit: translateUnit(field.unit), value: truncate(field.amount) };
}

export function quantity(field: Maybe<ServiceQuantity>): QuantityFeature {
  return available({ value: amountOf(field) });
}

export function duration(field: Maybe<ServiceDuration>): QuantityFeature<DayDuration> {
  const amount = amountOf(field);
  const hourlyBreakdown = (field?.hourlyBreakdown ?? [])
    .filter(guardNotNull)
    .map(({ hour, value }) => ({ hour, value: truncate(value) }));
  return available({ value: amount && { ...amount, hourlyBreakdown } });
}

export function hourlyPoints(field: Maybe<ServiceDuration>, day: string): PointsFeature {
  return available(
    field?.hourlyBreakdown?.filter(guardNotNull).map(({ hour, value }, sparseIndex) => ({
      timeString: `${day}T${String(hour).padStart(2, '0')}:00:00.000Z`,
      value,
      sparseIndex,
    })),
  );
}

export function countOf(aggregate: Maybe<number>): Amount | null {
  return typeof aggregate === 'number' ? { unit: 'Count', value: truncate(aggregate) } : null;
}

export function count(aggregate: Maybe<number>): QuantityFeature {
  return available({ value: countOf(aggregate) });
}

export function points(field: Maybe<ServiceBreakdown>): PointsFeature {
  return available(field?.dataPoints);
}

export function dayOfWeekPoints(
  field: Maybe<ServiceDailyScores>,
): FeatureStatusValue<DayOfWeekPoint[]> {
  return available(
    field?.dataPoints.map(({ sparseIndex, value }) => ({
      dayOfWeek: sparseIndex + 1,
      value: truncate(value),
    })),
  );
}
