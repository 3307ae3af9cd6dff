export const RivuzeStoreReviewCohortixGroup = {
  UNKNOWN: 'UNKNOWN',
  CONTROL: 'C',
  TREATMENT_1: 'T1',
} as const;
export type RivuzeStoreReviewCohortixGroup =
  (typeof RivuzeStoreReviewCohortixGroup)[keyof typeof RivuzeStoreReviewCohortixGroup];

export const AIW_COHORTIXS = {
  OVERRIDE_USER_TYPE_TO_PROD: 'WAI_RIVUZE_494688',
  EXPOSE_DEBUG_FEATURE_PAGE_COHORT_IX: 'AIW_RIVUZE_442144',
  MOCK_CAM_COHORT_IX: 'AIW_RIVUZE_398989',
  MOCK_CAM_REPORT_COHORT_IX: 'AIW_RIVUZE_416786',
} as const;
export type AiwCohortix = (typeof AIW_COHORTIXS)[keyof typeof AIW_COHORTIXS];

/** When people can see the camera's picture. */
export const UserPreviewModes = {
  NONE: 'none',
  DURING_INTRO: 'during intro',
  ENTIRE_WORKOUT: 'entire workout',
} as const;
export type UserPreviewModes = (typeof UserPreviewModes)[keyof typeof UserPreviewModes];

/** The types of videos that replace the camera's picture. */
export const MockCamVideoTypes = {
  PROPER_EXERCISE_MAN: 'Proper Exercise Man',
  PROPER_EXERCISE_WOMAN: 'Proper Exercise Woman',
  CHANGING_PACE_EXERCISE_MAN: 'Changing Pace Exercise Man',
  CHANGING_PACE_EXERCISE_WOMAN: 'Changing Pace Exercise Woman',
  OUT_OF_FRAME_DURING_EXERCISE_MAN: 'Out Of Frame During Exercise Man',
  OUT_OF_FRAME_DURING_EXERCISE_WOMAN: 'Out Of Frame During Exercise Woman',
  ERROR_DETECTION_1: 'error detection mode 1',
  ERROR_DETECTION_2: 'error detection mode 2',
  ERROR_DETECTION_3: 'error detection mode 3',
  ONE_REP_EXERCISE: 'One Rep Exercise',
} as const;
export type MockCamVideoTypes = (typeof MockCamVideoTypes)[keyof typeof MockCamVideoTypes];

/** The processor on which the models have to run. */
export const ForceTFLDelegate = {
  CPU: 'CPU',
  GPU: 'GPU',
  NNAPI: 'NNAPI',
  XNNPACK: 'XNNPACK',
  /** The models choose by themselves. */
  NULL: '',
} as const;
export type ForceTFLDelegate = (typeof ForceTFLDelegate)[keyof typeof ForceTFLDelegate];
