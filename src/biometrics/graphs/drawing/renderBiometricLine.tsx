import type { ReactElement } from 'react';

import type { GraphPoint, GraphSetting } from '#biometrics/graph-data';
import { ChartLine } from '#ui/charts';
import { isFigure } from '#ui/numbers';

interface ColoredSegment {
  dataPoints: readonly GraphPoint[];
  color: string;
}

const LINE_WIDTH = 1.5;

/**
 * Draws a segment as a single element, however long it is. It has a key, so a list can be mapped.
 */
export function renderBiometricLine(
  { dataPoints, color }: ColoredSegment,
  settings: readonly GraphSetting[] = [],
): ReactElement | null {
  if (!dataPoints.some(({ y }) => isFigure(y))) return null;

  return (
    <ChartLine
      key={dataPoints[0]?.x}
      data={dataPoints.length === 1 ? [...dataPoints, ...dataPoints] : dataPoints}
      color={color}
      width={LINE_WIDTH}
      smooth={settings.includes('SmoothLine')}
    />
  );
}
