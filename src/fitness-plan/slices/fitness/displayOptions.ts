/** What the fitness hub shows in the plan's phase. */
export const defaultDisplayOptions = {
  fitnessActivityGraph: {
    showSectionHeader: false,
    enablePlanWeekPicker: false,
    /** Only the points of workouts that counted for the plan. */
    showPfpAdheredActivityPointsOnly: false,
    renderGraphSection: true,
  },
  fitnessHeroMetricCards: {
    enableMuscleMassHeroMetric: false,
    enableMovementHeroMetric: false,
    /** Who has no weight yet enters one at the weight's row. */
    enableManualWeightEntry: false,
    sortHeroMetricsByGoal: false,
    enableProgressWidget: false,
    /** By the second of the two rankings of goals. */
    sortHeroMetricsByBeta2Map: false,
  },
  fitnessPersonalizedCard: {
    enableInsightsTrainerTip: false,
    /** What the trainer says when nothing of the plan is due. */
    enablePFPInterventions: false,
  },
  fitnessNutritionContent: { enableNutritionContent: false },
  fitnessPlan: {
    enableEditPlanButton: false,
    /** "This week" in place of "Up next". */
    thisWeekSectionHeader: false,
    enableBottomSheet: false,
    /** The plan's length and weekly goal in place of this week's dates. */
    enableBeta2Header: false,
  },
};

export type FitnessDisplayOptions = {
  readonly [Group in keyof typeof defaultDisplayOptions]: {
    readonly [Flag in keyof (typeof defaultDisplayOptions)[Group]]: boolean;
  };
};

/** What isn't given stays as it is. */
export type FitnessDisplayOptionsChange = {
  readonly [Group in keyof FitnessDisplayOptions]?: Partial<FitnessDisplayOptions[Group]>;
};
