// What a period without a night holds.

import { DEFAULT_HAS_OMIT_FEATURE_STATUS } from '#biometrics/data';

import { AVAILABLE_NULL_BIOMETRIC_CONTAINER, EMPTY_SLEEP_GRAPH_DATA } from './emptySummary';
import type { SleepBiometrics, SleepDaySummaryData } from './SleepSummarySchema';

/**
 * There are two kinds of "nothing" here. The figures of the night are available but empty, whereas
 * the skin temperature and the room readings are omitted altogether. Many entries are the same
 * object, so a test that needs another figure should spread this record and replace the entry:
 * writing into one container would change the others too.
 */
export const EMPTY_SLEEP_BIOMETRICS: SleepBiometrics = {
  SleepScore: AVAILABLE_NULL_BIOMETRIC_CONTAINER,
  DeepSleepDuration: AVAILABLE_NULL_BIOMETRIC_CONTAINER,
  LightSleepDuration: AVAILABLE_NULL_BIOMETRIC_CONTAINER,
  REMSleepDuration: AVAILABLE_NULL_BIOMETRIC_CONTAINER,
  UnknownSleepDuration: AVAILABLE_NULL_BIOMETRIC_CONTAINER,
  SleepOnsetLatency: AVAILABLE_NULL_BIOMETRIC_CONTAINER,
  LightSleepPercentage: AVAILABLE_NULL_BIOMETRIC_CONTAINER,
  REMSleepPercentage: AVAILABLE_NULL_BIOMETRIC_CONTAINER,
  DeepSleepPercentage: AVAILABLE_NULL_BIOMETRIC_CONTAINER,
  InBedDuration: AVAILABLE_NULL_BIOMETRIC_CONTAINER,
  SleepAwakenings: AVAILABLE_NULL_BIOMETRIC_CONTAINER,
  SleepDuration: AVAILABLE_NULL_BIOMETRIC_CONTAINER,
  SleepEfficiency: AVAILABLE_NULL_BIOMETRIC_CONTAINER,
  WakeAfterSleepOnsetDuration: AVAILABLE_NULL_BIOMETRIC_CONTAINER,
  SkinTemperature: DEFAULT_HAS_OMIT_FEATURE_STATUS,
  AmbientLightLevel: DEFAULT_HAS_OMIT_FEATURE_STATUS,
  LightDisturbances: DEFAULT_HAS_OMIT_FEATURE_STATUS,
  RoomHumidity: DEFAULT_HAS_OMIT_FEATURE_STATUS,
  RoomTemperature: DEFAULT_HAS_OMIT_FEATURE_STATUS,
};

/**
 * The null architecture and the false `hasSummaryResponseData` go together, as both say that there
 * is no night, and with no night there is nothing to edit. Its biometrics are the same object that
 * EMPTY_NIGHTS uses, so changes belong in a copy.
 */
export const EMPTY_DAY: SleepDaySummaryData = {
  type: 'D',
  hasSummaryResponseData: false,
  biometrics: EMPTY_SLEEP_BIOMETRICS,
  isSimplifiedSleep: false,
  sleepArchitecture: null,
  sleepEnvironmentalArchitecture: null,
  sourceAttributes: { type: 'Unknown' },
  editInfo: { editSummaryType: 'NotEdited', canEdit: false, canShowEditUserFeedback: false },
  temperatureNeedsBaseline: false,
};

/** Empty values of a week and a month. */
export const EMPTY_NIGHTS = {
  hasSummaryResponseData: false,
  biometrics: EMPTY_SLEEP_BIOMETRICS,
  heroGraphData: { featureStatus: 'Available', value: null } as const,
  graphData: EMPTY_SLEEP_GRAPH_DATA,
  highestSleepTemperature: DEFAULT_HAS_OMIT_FEATURE_STATUS,
};
