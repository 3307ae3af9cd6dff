/*
 * Describes the hypnogram of a single night: the data getter hands over the night's architecture,
 * and the lanes come from createHypnogramStageConfigs, in a full and a simplified set.
 */
import type { HypnogramDescription } from '#biometrics/graph-data';

import type { SleepStage } from '../../../data/summary';
import { createHypnogramStageConfigs, type WakeStagePage } from '../../night';
import type { GraphSection, Summary } from './SleepGraph';

export interface Recommendation {
  recommendationText?: string;
  recommendationTextAccessibilityLabel?: string;
}

const nightOf = (summary: Summary) =>
  summary?.type === 'D' ? summary.data.sleepArchitecture : null;

/** A graph of a night's stages. Highlighted stages keep their color. */
export function hypnogramGraphSection(
  recommendation: Recommendation,
  highlightedStages: readonly SleepStage[],
  wakeStagePage?: WakeStagePage,
): GraphSection<HypnogramDescription<Summary>> {
  // Built once per section, so getStagesOverride hands out the same array on each call.
  const withoutStages = createHypnogramStageConfigs(highlightedStages, wakeStagePage, true);

  return {
    graphProps: {
      ...recommendation,
      graphType: 'hypnogram',
      dataGetter: nightOf,
      stages: createHypnogramStageConfigs(highlightedStages, wakeStagePage),
      // Null for a night with real stages, which keeps the four lanes of `stages`.
      getStagesOverride: (summary) =>
        nightOf(summary)?.isSimplifiedSession ? withoutStages : null,
    },
  };
}
