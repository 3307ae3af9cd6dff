/** The steps of the intake, in their order. The phone stores these names. */
export const INTAKE_FLOW_STEPS = [
  'INTRO',
  'QUESTIONNAIRE',
  'QUESTIONNAIRE_END_PAGE',
  'LOADING_BENCHMARKS',
  'RESTING_HEART_RATE_EDUCATION',
  'PRE_MOVEMENT_ASSESSMENT',
  'PRE_BODY_SCAN',
  'BENCHMARK_RESULTS_PAGE',
  'WORKOUT_FREQUENCY_PICKER',
  'LOADING_PLAN_INFO',
  'PLAN_INFO',
] as const;

export type IntakeFlowStep = (typeof INTAKE_FLOW_STEPS)[number];
