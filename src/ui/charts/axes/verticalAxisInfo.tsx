import type { ReactElement } from 'react';

import { ONE_HOUR_MS, ONE_MINUTE_MS } from '#platform/utilities';
import { formatUnitOfTimeValueShort } from '#ui/numbers';
import { rivuzeSpacing } from '#ui/tokens';

import {
  formatPlainTick,
  type TickFormat,
  VerticalAxis,
  type VerticalAxisProps,
} from '../layers/VerticalAxis';
import { getString } from '../strings';
import { formatGraphShortDuration } from './formatGraphShortDuration';
import { APPROXIMATE_WIDTH_PER_CHARACTER_AXIS_LABEL, countCharacters } from './labelWidths';

export interface VerticalAxisInfo {
  axisComponent: ReactElement;
  /** The number of characters in the widest label. */
  maxCharactersCount: number;
  /** The left padding that the frame should have. */
  recommendedLeftWidth: number;
  recommendedRightWidth: number;
}

/** Options of the vertical axis. A `tickFormat` replaces that of the type. */
interface VerticalAxisOptions extends Omit<VerticalAxisProps, 'tickValues' | 'side'> {
  /** The space to leave free at both edges of the frame. */
  baseHorizontalMargin?: number;
}

const FORMATS = {
  raw: formatPlainTick,
  percentage: (value) => getString('percentage', { value: formatPlainTick(value) }),
  time_milliseconds: (value) => formatGraphShortDuration(value) || '0',
  time_milliseconds_minutes_only: (value) =>
    formatUnitOfTimeValueShort(Math.round(value / ONE_MINUTE_MS), 'minutes'),
} satisfies Record<string, TickFormat>;

export type VerticalAxisType = keyof typeof FORMATS;

/** Whether to use only minutes: "45m, 90m" is easier to read than "45m, 1h30m". */
function isBetterInMinutes(tickValues: readonly number[]) {
  return tickValues.every((tick) => tick < 2 * ONE_HOUR_MS && tick % ONE_MINUTE_MS === 0);
}

export function createVerticalAxisWithInfo(
  tickValues: readonly number[],
  type: VerticalAxisType = 'raw',
  options: VerticalAxisOptions = {},
): VerticalAxisInfo {
  const inMinutes = type === 'time_milliseconds' && isBetterInMinutes(tickValues);
  const {
    baseHorizontalMargin = rivuzeSpacing.base,
    labelToAxisWidth = APPROXIMATE_WIDTH_PER_CHARACTER_AXIS_LABEL,
    tickFormat = FORMATS[inMinutes ? 'time_milliseconds_minutes_only' : type],
    ...look
  } = options;

  const characters = Math.max(0, ...tickValues.map((tick) => countCharacters(tickFormat(tick))));
  const labelWidth = characters * APPROXIMATE_WIDTH_PER_CHARACTER_AXIS_LABEL;

  return {
    axisComponent: <VerticalAxis {...{ ...look, tickValues, tickFormat, labelToAxisWidth }} />,
    maxCharactersCount: characters,
    recommendedLeftWidth: baseHorizontalMargin + labelWidth + labelToAxisWidth,
    recommendedRightWidth: baseHorizontalMargin,
  };
}
