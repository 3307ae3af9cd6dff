// Whether somebody has a plan, for the plan's other rooms and for the body scan: it asks neither.

export { askForPlan, doesUserHaveActivePlan, isPfpUser, readAnswer } from './askForPlan';
export {
  ask,
  createLoader,
  dropLoadsUnderWay,
  forgetMissing,
  isSomethingMissing,
  watchMissing,
} from './createLoader';
export { recallPlan } from './lastPlan';
export {
  fetchAndStoreFitnessProgram,
  fetchAndStoreLatestPlan,
  fetchAndStorePlan,
  storeFitnessProgram,
  storeLatestPlan,
} from './plans';
