/*
 * Completes a SessionGraph with its two getters; the default one floors, so 7.9 is drawn as 7, and
 * a caller that needs fractions passes its own.
 */
import { rivuzeColorsV2 as colors } from '#ui/tokens';

import { pickOut, startTimeGetter, type GraphSection, type SleepTimeGraph } from './SleepGraph';

export type SessionGraph = Omit<SleepTimeGraph, 'yValueGetter' | 'startTimeGetter'>;

/** A graph of a figure that each night has once. */
export function sessionGraphSection(
  graph: SessionGraph,
  canPickOutDay = false,
  yValueGetter: SleepTimeGraph['yValueGetter'] = ({ value }) => Math.floor(value),
): GraphSection<SleepTimeGraph> {
  const graphProps = { ...graph, yValueGetter, startTimeGetter };
  if (!canPickOutDay) return { graphProps };

  return {
    graphProps,
    // The overrides must follow the spread: the muted dataColor replaces the graph's own, so the
    // picked day stands out.
    timeWindowGraphProps: (day) => ({
      ...graphProps,
      dataColor: colors.core500,
      pointDataColor: pickOut(day),
    }),
  };
}
