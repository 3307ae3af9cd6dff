import { DateTime } from 'luxon';

export interface Reading {
  /** The point's time in epoch milliseconds. */
  at: number;
  value: number;
}

export interface DataPoint {
  timeString: string;
  sparseIndex: number;
  value: number;
}

type Valued = readonly { value: number }[];

const QUARTER_HOUR_MS = 15 * 60_000;

export const sumOf = (items: Valued) => items.reduce((sum, { value }) => sum + value, 0);
export const meanOf = (items: Valued) => sumOf(items) / items.length;
export const highestOf = (items: Valued) => Math.max(...items.map(({ value }) => value));

/**
 * One point for each hour on the wall clock. The hour that comes twice when clocks go back is one
 * point.
 */
export function hourlyPoints(day: DateTime<true>, readings: Reading[], join = sumOf): DataPoint[] {
  // Remembers the hour of each quarter: asking the zone is slow, and no zone's hour begins within a
  // quarter.
  const hourOfQuarter = new Map<number, number>();
  const hours = Array.from({ length: 24 }, (): Reading[] => []);
  for (const reading of readings) {
    const quarter = Math.floor(reading.at / QUARTER_HOUR_MS);
    const hour =
      hourOfQuarter.get(quarter) ?? DateTime.fromMillis(reading.at, { zone: day.zone }).hour;
    hourOfQuarter.set(quarter, hour);
    hours[hour]?.push(reading);
  }

  return hours.flatMap((ofHour, hour) => {
    if (ofHour.length === 0) return [];
    // The service marks local hours with a "Z", and the application reckons with that.
    const timeString = `${day.toISODate()}T${String(hour).padStart(2, '0')}:00:00.000Z`;
    return { timeString, sparseIndex: hour, value: join(ofHour) };
  });
}

/** A point for each day or week that has a value. */
export function pointsOf<Part extends { day: DateTime<true> }>(
  parts: Part[],
  valueOf: (part: Part) => number | null,
): DataPoint[] {
  return parts.flatMap((part, sparseIndex) => {
    const value = valueOf(part);
    return value === null ? [] : { timeString: part.day.toISODate(), sparseIndex, value };
  });
}

export function aggregateOf(points: DataPoint[]): { sum: number; average: number } | null {
  return points.length === 0 ? null : { sum: sumOf(points), average: meanOf(points) };
}

export function breakdownOf<Point extends { value: number }>(dataPoints: Point[]) {
  const highest = highestOf(dataPoints);
  return { dataPoints, maxDataPoint: dataPoints.find(({ value }) => value === highest) };
}
