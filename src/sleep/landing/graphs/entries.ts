// The kinds of entries in the table of graphs.

import { subjectColors } from '#ui/tokens';

import type { SleepGraphDataKey, SleepStage } from '../../data/summary';
import { sleepLocalization, type SleepStringKey } from '../../strings';
import {
  createDayValueExtractor,
  sleepScoreGraphVerticalAxisInterval,
  type SleepValueSectionExtractor,
} from '../figures';
import type { WakeStagePage } from '../night';
import { customRecommendationText } from './sections/customRecommendationText';
import { graphDataPointsGetter } from './sections/graphDataPointsGetter';
import { hypnogramGraphSection } from './sections/hypnogramGraphSection';
import {
  AVERAGE_LINE,
  recommendedPercentRangeGraphSection,
} from './sections/recommendedPercentRangeGraphSection';
import { sessionGraphSection, type SessionGraph } from './sections/sessionGraphSection';
import { widenToWeek, type GraphSection, type SleepTimeGraph } from './sections/SleepGraph';

const { getString } = sleepLocalization;

/** A day that has `timeWindowGraphProps` is drawn from them, with the summary of its week. */
export interface SleepGraphEntry extends GraphSection {
  /** The text after the title and the figure, such as "avg". */
  aggregationLoc?: SleepStringKey;
  aggregationLocAccessibilityLabel?: SleepStringKey;
  /** Reads the figure, in place of the usual rule. */
  valueSectionExtractor?: SleepValueSectionExtractor;
}

export type Entries = Record<'D' | 'W' | 'M', SleepGraphEntry>;
type Figure = Omit<SleepGraphEntry, keyof GraphSection>;

/** If both parts have a field, the second one counts. */
export function composeBiometricSchemaEntry<First extends object, Second extends object>(
  first: First,
  second: Second,
): Omit<First, keyof Second> & Second {
  return { ...first, ...second };
}

const AVERAGE: Figure = {
  aggregationLoc: 'sleep_aggregation_type_avg',
  aggregationLocAccessibilityLabel: 'sleep_aggregation_type_avg_accessibility_label',
};
export const HIGHEST: Figure = {
  aggregationLoc: 'sleep_aggregation_type_highest',
  aggregationLocAccessibilityLabel: 'sleep_aggregation_type_highest',
};

/** Uses one graph for a week and a month, which look alike. */
export function entriesOf(
  day: SleepGraphEntry,
  severalNights: GraphSection,
  figure = AVERAGE,
): Entries {
  const entry = composeBiometricSchemaEntry(severalNights, figure);
  return { D: day, W: entry, M: entry };
}

export function bars(key: SleepGraphDataKey, look: Partial<SessionGraph> = {}): SessionGraph {
  return {
    graphType: 'bar',
    dataColor: subjectColors.sleep,
    monthBreakdown: 'D',
    biometricTargetLine: AVERAGE_LINE,
    overrideTimeWindow: widenToWeek,
    dataGetter: graphDataPointsGetter(key),
    ...look,
  };
}

/** Shows a single night's figure among those of its week. */
export const inItsWeek = (graph: SessionGraph, yValueGetter?: SleepTimeGraph['yValueGetter']) =>
  entriesOf(
    sessionGraphSection(graph, true, yValueGetter),
    sessionGraphSection(graph, false, yValueGetter),
  );

/** An axis from 0 to 100. */
export const HUNDRED: Partial<SessionGraph> = {
  verticalAxisInterval: sleepScoreGraphVerticalAxisInterval,
  defaultAxisRange: { emptyVerticalAxisRange: [0, 100] },
};

export function stages(
  highlighted: readonly SleepStage[],
  recommendation?: SleepStringKey,
  wakeStagePage?: WakeStagePage,
) {
  const recommendationText = recommendation && getString(recommendation);
  return hypnogramGraphSection({ recommendationText }, highlighted, wakeStagePage);
}

export function durations(key: SleepGraphDataKey, recommendation?: SleepStringKey) {
  const customLegend = recommendation && customRecommendationText(getString(recommendation));
  return sessionGraphSection(bars(key, { verticalAxisType: 'time_milliseconds', customLegend }));
}

export const shares = (...range: Parameters<typeof recommendedPercentRangeGraphSection>) =>
  sessionGraphSection(recommendedPercentRangeGraphSection(...range));

/** Marks a figure of the room: it's known even for a night without stages. */
export function ofTheRoom({ D, W, M }: Entries): Entries {
  const reading = { valueSectionExtractor: createDayValueExtractor() };
  return {
    D: composeBiometricSchemaEntry(D, reading),
    W: composeBiometricSchemaEntry(W, reading),
    M: composeBiometricSchemaEntry(M, reading),
  };
}
