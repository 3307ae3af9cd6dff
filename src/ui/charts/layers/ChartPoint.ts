import { isFigure } from '#ui/numbers';

export interface ChartPoint {
  x: number;
  /** Null where nothing was measured. */
  y: number | null;
}

/** One colour for all points, or one for each. */
export type PointColor<Point> = string | ((point: Point) => string);

export function hasValue<Point extends ChartPoint>(point: Point): point is Point & { y: number } {
  return isFigure(point.x) && isFigure(point.y);
}

export function colorOf<Point>(point: Point, color: PointColor<Point>): string {
  return typeof color === 'string' ? color : color(point);
}
