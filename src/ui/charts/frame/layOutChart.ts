import { createLinearScale } from '#platform/utilities';

import { type Bounds, boundsOf } from './bounds';

export interface Extent {
  x?: Bounds | undefined;
  y?: Bounds | undefined;
}

export type Insets = Record<'top' | 'right' | 'bottom' | 'left', number>;

export interface ChartLayout {
  /** Converts a value to its position in the frame, in points. */
  x: (value: number) => number;
  y: (value: number) => number;
  domain: { x: Bounds; y: Bounds };
  /** The positions of the plot's four edges, inside the padding. */
  plot: Insets;
}

interface ChartMeasures {
  width: number;
  height: number;
  padding: Insets;
  /** The space before the first x and after the last. */
  domainPadding: readonly [number, number];
  domain: Extent;
  /** The ranges of the layers, which count if there is no fixed domain. */
  extents: readonly Extent[];
}

function domainOf(side: keyof Extent, { domain, extents }: ChartMeasures): Bounds {
  const given = domain[side];
  if (given?.every(Number.isFinite)) return boundsOf(given) ?? given;
  return boundsOf(extents.flatMap((extent) => extent[side] ?? [])) ?? [0, 1];
}

export function layOutChart(measures: ChartMeasures): ChartLayout {
  const { width, height, padding, domainPadding } = measures;
  const plot = {
    top: padding.top,
    right: Math.max(padding.left, width - padding.right),
    bottom: Math.max(padding.top, height - padding.bottom),
    left: padding.left,
  };

  // A single x is in the center. A single y is at the bottom, so that zeros are on the axis.
  const x = domainOf('x', measures);
  const [lowest, highest] = domainOf('y', measures);
  const y: Bounds = [lowest, highest > lowest ? highest : lowest + 1];

  return {
    x: createLinearScale(x, [plot.left + domainPadding[0], plot.right - domainPadding[1]]),
    y: createLinearScale(y, [plot.bottom, plot.top]),
    domain: { x, y },
    plot,
  };
}
