export { isPfpUser, isWobEnabledInAppSettings, isWobEnabledInOobe } from './enrolment';
export { getAdherenceRecordsForCurrentWeek } from './getAdherenceRecordsForCurrentWeek';
export { pfpInjectedFromVbc, type WeightPickerModalProps } from './pfpInjectedFromVbc';
export { isPfpEnabled, isPfpVersionAtLeast } from './planPhase';
export type { PfpAdherenceRecord, PfpFitnessProgram, PfpLatestPlan } from './store';
