import { useStoreSelector } from '#core/store';
import { defaultDisplayOptions, type FitnessDisplayOptions, type PfpPhase } from '#fitness-plan';
import { isDebugBuild } from '#platform/utilities';

const beta1: FitnessDisplayOptions = {
  fitnessActivityGraph: {
    showSectionHeader: true,
    enablePlanWeekPicker: true,
    showPfpAdheredActivityPointsOnly: true,
    renderGraphSection: true,
  },
  fitnessHeroMetricCards: {
    enableMuscleMassHeroMetric: true,
    enableMovementHeroMetric: true,
    enableManualWeightEntry: true,
    sortHeroMetricsByGoal: true,
    enableProgressWidget: false,
    sortHeroMetricsByBeta2Map: false,
  },
  fitnessPersonalizedCard: { enableInsightsTrainerTip: false, enablePFPInterventions: true },
  fitnessNutritionContent: { enableNutritionContent: false },
  fitnessPlan: {
    enableEditPlanButton: true,
    thisWeekSectionHeader: true,
    enableBottomSheet: true,
    enableBeta2Header: false,
  },
};

const beta2: FitnessDisplayOptions = {
  ...beta1,
  fitnessHeroMetricCards: {
    ...beta1.fitnessHeroMetricCards,
    enableProgressWidget: true,
    sortHeroMetricsByBeta2Map: true,
  },
  fitnessPlan: { ...beta1.fitnessPlan, enableBeta2Header: true },
};

/** The last phase turns the hub back into its plainest form. */
export const pfpPhaseToDisplayOptionsMap: Readonly<Record<PfpPhase, FitnessDisplayOptions>> = {
  DISABLED: defaultDisplayOptions,
  ALPHA: defaultDisplayOptions,
  'BETA 1': beta1,
  'BETA 2': beta2,
  'BETA 3': {
    ...beta2,
    fitnessActivityGraph: { ...beta2.fitnessActivityGraph, renderGraphSection: false },
  },
  'BETA 4': defaultDisplayOptions,
};

/** What a part of the hub shows. In developers' builds, their own choice wins. */
export const useDisplayOptions = <Group extends keyof FitnessDisplayOptions>(
  group: Group,
): FitnessDisplayOptions[Group] =>
  useStoreSelector(({ fitnessDomain }) => {
    const chosen = isDebugBuild() ? fitnessDomain?.debugDisplayOptions : undefined;
    return (chosen ?? fitnessDomain?.displayOptions ?? defaultDisplayOptions)[group];
  });
