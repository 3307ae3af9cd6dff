import { commonActions } from '#fitness-plan/actions';

/**
 * Ends the running plan, so that one with another goal can take its place. The questionnaire's
 * answers stay. False means that the plan still runs: then don't create another one.
 */
export async function cancelPlanDuringEditGoal(): Promise<boolean> {
  const isCanceled = await commonActions.cancelPlan(false);
  // The sync takes long, and the new plan doesn't need it.
  void commonActions.requestDeviceSync();
  return isCanceled === true;
}
