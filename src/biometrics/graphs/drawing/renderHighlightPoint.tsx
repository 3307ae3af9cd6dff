import type { ReactElement } from 'react';

import type { GraphPoint, GraphSetting, LineGraphData } from '#biometrics/graph-data';

import { HighlightPoint } from './HighlightPoint';

/** Draws the highlighted point. Its label needs 32 points above the plot. */
export function renderHighlightPoint(
  windowWidth: number,
  point: GraphPoint | null | undefined,
  settings: readonly GraphSetting[] = [],
  lineGraphData?: LineGraphData | null,
): ReactElement | null {
  if (!point) return null;

  const thresholdBasis = Math.max(0, (lineGraphData?.domain.xAxis.upper ?? 0) - 2);
  return <HighlightPoint {...{ point, settings, thresholdBasis, windowWidth }} />;
}
