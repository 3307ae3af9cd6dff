// Types and functions for creating workflows.
export {
  createWorkflowNavigator,
  withMediator,
  type OobeStepEvent,
  type OobeStepProps,
  type OobeWorkflowMediator,
} from './workflows/createWorkflowNavigator';
export { hasSetupWorkflow } from './workflows/hasSetupWorkflow';
export type {
  OobeWorkflow,
  OobeWorkflowFactory,
  OobeWorkflowOptions,
} from './workflows/OobeWorkflow';
export {
  restoreAlone,
  restoreAloneIfLastVisited,
  type PageRestoreAction,
  type PageRestoreSetting,
} from './workflows/PageRestoreSetting';
export { createObtainer, createTransition, type OobeTransitions } from './workflows/transitions';
export { WorkflowName } from './workflows/WorkflowName';

// The person for whom onboarding runs.
export {
  choosePerson,
  getChosenPerson,
  getOnboardingPersonId,
  makeCurrentPerson,
  proveByPin,
  useChosenPersonId,
} from './person/chosenPerson';

// Progress that is kept after a restart.
export {
  getChosenDeviceName,
  setChosenDeviceName,
  setSelectedDeviceName,
  useSelectedDeviceName,
} from './stored/chosenDevice';
export { forgetOobeRun, returnToCurrentPerson } from './stored/forgetOobeRun';
export {
  getLastVisitedOOBEWorkflowName,
  setLastVisitedOOBEWorkflowName,
} from './stored/lastVisitedWorkflow';
export {
  createOOBEContextDataChange,
  OOBEContextProvider,
  updateOOBEData,
  useOOBEContext,
} from './stored/OOBEContext';
export {
  clearOobeSavedProfile,
  findEnteredProfile,
  getOobeSavedProfile,
  saveOobeProfile,
  saveOobeProfileField,
  saveOobeProfileFields,
  settleOobeProfile,
} from './stored/savedProfile';
export { loadOobeData } from './stored/sharedOobeData';

// Functions for moving between pages.
export { mayMove, moveWhenOnline } from './moves/mayMove';
export { oobeNavigate, oobeNavigateWhenOnline } from './moves/oobeNavigate';

export { refreshOOBEFeature } from './refreshOOBEFeature';
export { onboardingLocalization } from './strings';
export {
  logFailure,
  onboardingMetricsRecorder,
  OnboardingPlatformLog,
  oobeWorkflowMetrics,
} from './telemetry';
