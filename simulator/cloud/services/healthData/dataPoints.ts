import { DateTime } from 'luxon';

interface Reading {
  /** In epoch milliseconds. */
  at: number;
  value: number;
}

interface DataPoint {
  timeString: string;
  sparseIndex: number;
  value: number;
}

/** Sums by the hour on the wall: the hour that comes twice when the clocks go back is one point. */
export function hourlyPoints(day: DateTime<true>, readings: Reading[]): DataPoint[] {
  const sums = new Map<number, number>();
  for (const { at, value } of readings) {
    const { hour } = DateTime.fromMillis(at, { zone: day.zone });
    sums.set(hour, (sums.get(hour) ?? 0) + value);
  }
  return [...sums].map(([hour, value]) => ({
    // The service marks local hours with a "Z", and the application reckons with that.
    timeString: `${day.toISODate()}T${String(hour).padStart(2, '0')}:00:00.000Z`,
    sparseIndex: hour,
    value,
  }));
}

/** Sums by the day. */
export function dailyPoints(
  days: DateTime<true>[],
  readingsOn: (day: DateTime) => Reading[],
): DataPoint[] {
  return days.flatMap((day, sparseIndex) => {
    const readings = readingsOn(day);
    if (readings.length === 0) return [];
    return { timeString: day.toISODate(), sparseIndex, value: sumOf(readings) };
  });
}

export function aggregateOf(points: DataPoint[]): { sum: number; average: number } | null {
  if (points.length === 0) return null;
  const sum = sumOf(points);
  return { sum, average: sum / points.length };
}

export function sumOf(items: { value: number }[]): number {
  return items.reduce((sum, { value }) => sum + value, 0);
}
