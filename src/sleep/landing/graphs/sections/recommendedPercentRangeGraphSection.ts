/*
 * Describes a bar graph of percentages with a dashed band from min to max and a line at the
 * average. The value and start time getters are left out of the result; sessionGraphSection adds
 * them.
 */
import { rivuzeColorsV2 as colors } from '#ui/tokens';

import type { SleepGraphDataKey } from '../../../data/summary';
import { sleepLocalization } from '../../../strings';
import { graphDataPointsGetter } from './graphDataPointsGetter';
import type { SessionGraph } from './sessionGraphSection';

const { getString } = sleepLocalization;

/** A line at the average of the nights. */
export const AVERAGE_LINE = {
  axisColor: colors.core800,
  // A function, so the label is looked up when it is called and not when the module loads.
  axisFormat: () => getString('sleep_aggregation_type_avg'),
  gridStyle: 'dashed-line',
} as const;

/** A graph of a stage's share of each night, with the usual range. */
export function recommendedPercentRangeGraphSection(
  key: SleepGraphDataKey,
  min: number,
  max: number,
  emptyVerticalAxisRange: readonly [low: number, high: number],
): SessionGraph {
  // The band and its name share min and max: 20 and 25 shade that stretch and also appear in the
  // label, where a long fraction would show in full.
  return {
    graphType: 'bar',
    verticalAxisType: 'percentage',
    verticalAxisInterval: 5,
    dataColor: colors.space500,
    dataGetter: graphDataPointsGetter(key),
    monthBreakdown: 'D',
    highlightRanges: [
      {
        min,
        max,
        color: colors.brand400,
        opacity: '0.3',
        highlightZone: 'dashed',
        name: getString('biometric_sleep_graph_label_recommended_percent_range', {
          min: String(min),
          max: String(max),
        }),
      },
    ],
    defaultAxisRange: { emptyVerticalAxisRange },
    biometricTargetLine: AVERAGE_LINE,
  };
}
