import type { GraphPoint } from '#biometrics/graph-data';
import { isFigure } from '#ui/numbers';

export function valuesOf(points: readonly GraphPoint[] | null | undefined): number[] {
  return (points ?? []).map(({ y }) => y).filter(isFigure);
}
