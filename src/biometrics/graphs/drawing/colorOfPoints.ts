import type { GraphPoint, TimeGraphProps } from '#biometrics/graph-data';

import { USUAL_DATA_COLOR } from './measures';

export type DataColors = Pick<TimeGraphProps, 'dataColor' | 'pointDataColor'>;

export function colorOfPoints({ dataColor = USUAL_DATA_COLOR, pointDataColor }: DataColors) {
  return (point: GraphPoint): string => pointDataColor?.(point) ?? dataColor;
}
