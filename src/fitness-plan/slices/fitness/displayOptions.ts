/** What the fitness hub shows in the plan's phase. */
export const defaultDisplayOptions = {
  fitnessActivityGraph: {
    showSectionHeader: false,
    enablePlanWeekPicker: false,
    /** Whether only the points of workouts that counted for the plan show. */
    showPfpAdheredActivityPointsOnly: false,
    renderGraphSection: true,
  },
  fitnessHeroMetricCards: {
    enableMuscleMassHeroMetric: false,
    enableMovementHeroMetric: false,
    /** Whether people without a weight can enter one in the weight's row. */
    enableManualWeightEntry: false,
    sortHeroMetricsByGoal: false,
    enableProgressWidget: false,
    /** Whether figures are sorted by `GoalToHeroMetricRankMapBeta2`. */
    sortHeroMetricsByBeta2Map: false,
  },
  fitnessPersonalizedCard: {
    enableInsightsTrainerTip: false,
    /** Whether the trainer shows a tip when nothing of the plan is due. */
    enablePFPInterventions: false,
  },
  fitnessNutritionContent: { enableNutritionContent: false },
  fitnessPlan: {
    enableEditPlanButton: false,
    /** Whether the section is titled "This week" instead of "Up next". */
    thisWeekSectionHeader: false,
    enableBottomSheet: false,
    /** Whether the header shows the plan's length and weekly goal instead of this week's dates. */
    enableBeta2Header: false,
  },
};

export type FitnessDisplayOptions = {
  readonly [Group in keyof typeof defaultDisplayOptions]: {
    readonly [Flag in keyof (typeof defaultDisplayOptions)[Group]]: boolean;
  };
};

/** A change of the options. Missing ones stay as they are. */
export type FitnessDisplayOptionsChange = {
  readonly [Group in keyof FitnessDisplayOptions]?: Partial<FitnessDisplayOptions[Group]>;
};
