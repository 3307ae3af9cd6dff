// Tells the plan's other rooms and the body scan whether somebody has a plan. It asks neither of
// them.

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
