import type { ReactElement } from 'react';
import { G, Line, Rect } from 'react-native-svg';

import { filterMap } from '#platform/utilities';

import { type Bounds, clamp } from '../frame/bounds';
import { useChart } from '../frame/chartContext';
import { ChartLegend } from '../layers/ChartLegend';

export interface HighlightRange {
  /** The lower limit of the range. Without a limit, the range extends to the end of the axis. */
  min?: number;
  max?: number;
  color: string;
  /** The opacity, from 0 to 1. */
  opacity?: number | string;
  /** How to draw the range. "dashed" draws its limits as dashed lines. */
  highlightZone?: 'solid' | 'dashed';
  /** The name for the legend. */
  name?: string;
}

type Ranges = readonly HighlightRange[] | null | undefined;

interface BandProps {
  range: HighlightRange;
  across: Bounds;
  within: Bounds;
  inset: number;
}

const opacityOf = ({ opacity = 1 }: HighlightRange) => Number(opacity);

function Band({ range, across, within, inset }: BandProps) {
  const { x, y } = useChart();
  const { min = -Infinity, max = Infinity, color } = range;
  const left = x(across[0]) - inset;
  const right = x(across[1]) + inset;
  const top = y(clamp(max, within));
  const bottom = y(clamp(min, within));
  if (!(bottom > top)) return null;

  // If the axis ends within the range, there is no limit to draw on that side.
  const bounds = [min, max].filter((bound) => clamp(bound, within) === bound);

  return (
    <G>
      <Rect
        testID="chart-band"
        x={left}
        y={top}
        width={right - left}
        height={bottom - top}
        fill={color}
        opacity={opacityOf(range)}
      />
      {range.highlightZone === 'dashed' &&
        bounds.map((bound) => (
          <Line
            key={bound}
            x1={left}
            x2={right}
            y1={y(bound)}
            y2={y(bound)}
            stroke={color}
            strokeDasharray="4, 3"
          />
        ))}
    </G>
  );
}

/**
 * Draws ranges as colored areas behind the data. `xInset` is the frame's `domainPadding`, which
 * they cover too.
 */
export function renderHighlightRanges(
  minX: number,
  maxX: number,
  minY: number,
  maxY: number,
  xInset: number,
  ranges: Ranges,
): ReactElement | null {
  if (!ranges?.length) return null;

  return (
    <G>
      {ranges.map((range, index) => (
        <Band
          key={index}
          range={range}
          across={[minX, maxX]}
          within={[minY, maxY]}
          inset={xInset}
        />
      ))}
    </G>
  );
}

/** The legend for those ranges that have a name. It can be inside the frame or outside. */
export function renderLegendForHighlightRanges(ranges: Ranges): ReactElement | null {
  const entries = filterMap(ranges ?? [], (range) =>
    range.name ? { name: range.name, color: range.color, opacity: opacityOf(range) } : undefined,
  );
  return entries.length > 0 ? <ChartLegend entries={entries} /> : null;
}
