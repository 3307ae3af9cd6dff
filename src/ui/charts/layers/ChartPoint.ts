import { isFigure } from '#ui/numbers';

export interface ChartPoint {
  x: number;
  /** The measured value, or null if there is none. */
  y: number | null;
}

/** One color for all points, or a function that gives each its own. */
export type PointColor<Point> = string | ((point: Point) => string);

export function hasValue<Point extends ChartPoint>(point: Point): point is Point & { y: number } {
  return isFigure(point.x) && isFigure(point.y);
}

export function colorOf<Point>(point: Point, color: PointColor<Point>): string {
  return typeof color === 'string' ? color : color(point);
}
