import type { ReactElement } from 'react';

import { isFigure } from '#ui/numbers';
import { fontsV2, rivuzeColorsV2 } from '#ui/tokens';

import { ChartLegend } from '../layers/ChartLegend';
import { type TickFormat, VerticalAxis } from '../layers/VerticalAxis';

export interface TargetLine {
  /** The target's value. An average of no values is undefined or null, and shows no line. */
  value?: number | null;
  format?: TickFormat;
  color?: string;
  gridStyle?: 'dashed-line' | 'solid-line';
  legendName?: string;
}

const USUAL_COLOR = rivuzeColorsV2.core800;
const DASHED = { strokeDasharray: '1.5, 4', strokeLinecap: 'round' } as const;

/** A line across the plot, with its label on the right. */
export function renderTargetLine(targetLine?: TargetLine | null): ReactElement | null {
  const { value, format, color = USUAL_COLOR, gridStyle } = targetLine ?? {};
  if (!isFigure(value)) return null;

  return (
    <VerticalAxis
      side="right"
      tickValues={[value]}
      tickFormat={format}
      labelStyle={{ color, fontFamily: fontsV2.orlen.regular }}
      grid={{ stroke: color, strokeWidth: 2, ...(gridStyle === 'dashed-line' && DASHED) }}
      noGridAt="none"
    />
  );
}

export function renderLegendForTargetLine(targetLine?: TargetLine | null): ReactElement | null {
  const { legendName: name, color = USUAL_COLOR } = targetLine ?? {};
  return name ? <ChartLegend entries={[{ name, color }]} /> : null;
}
