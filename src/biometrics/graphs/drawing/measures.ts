// Measures that all graphs share, in points.

import { rivuzeColorsV2, rivuzeSpacing } from '#ui/tokens';

/** Room for a time axis with two lines of labels. */
export const BOTTOM_INSET = 50;

export const LEGEND_HEIGHT = 42;
export const PERIOD_GRAPH_HEIGHT = 220;

/** The space before the first x and after the last: half of the widest bar. */
export const X_INSET = rivuzeSpacing.medium;

export const USUAL_DATA_COLOR = rivuzeColorsV2.brand600;

export const graphContainerStyle = { backgroundColor: rivuzeColorsV2.primaryBackground };

interface AboveThePlot {
  hasLegend: boolean;
  title?: string;
  /** Room for labels that stand on the highest point. */
  leastRoom?: number;
}

export function getTopInset({ hasLegend, title, leastRoom = 0 }: AboveThePlot): number {
  if (hasLegend) return LEGEND_HEIGHT;
  return rivuzeSpacing.small + Math.max(title ? rivuzeSpacing.medium : 0, leastRoom);
}
