export { isPfpUser, isWobEnabledInAppSettings, isWobEnabledInOobe } from './enrolment';
export { pfpInjectedFromVbc, type WeightPickerModalProps } from './pfpInjectedFromVbc';
export type { PfpFitnessProgram, PfpLatestPlan } from './store';
