// What other domains need of the plan, and what its own rooms keep in the store. It loads neither a
// client nor a screen.

export { pfpInjectedFromVbc, type WeightPickerModalProps } from './pfpInjectedFromVbc';
export { PFP_PHASES, type PfpPhase } from './phases';
export { isPfpEnabled, isPfpVersionAtLeast } from './planPhase';
export { getAdherenceRecordsForCurrentWeek, getWeekOfPlan } from './planWeeks';

export { fitnessActionCreators } from './slices/fitness/actions';
export { defaultDisplayOptions, type FitnessDisplayOptions } from './slices/fitness/displayOptions';
export { pfpActionCreators } from './slices/pfp/actions';
export type {
  PfpAdherenceRecord,
  PfpBenchmarksRecommendations,
  PfpContent,
  PfpFitnessProgram,
  PfpLatestPlan,
  PfpPlanRecommendation,
  PfpWeeklyPlan,
  ProgramProjection,
} from '#fitness-plan/records';
export type { PFPDomainState } from './slices/pfp/PFPDomainState';
export type { PfpAction } from './slices/pfp/store';
export { getPfpDomain, getWobQuestDomain, usePfpDomain } from './slices/usePfpDomain';
export { isWobEnabledInAppSettings, isWobEnabledInOobe } from './wobQuestGates';
export { wobQuestActionCreators } from './slices/wob-quest/actions';
export {
  QuestionCategory,
  QuestionDomainType,
  QuestionFormat,
  RAnswerOption,
  RQuestion,
  RQuestionnaire,
  RUserQuestionAnswer,
  RUserQuestionnaireAnswers,
} from './slices/wob-quest/records';
