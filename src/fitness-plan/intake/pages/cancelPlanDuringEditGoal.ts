import { commonActions } from '#fitness-plan/actions';

/**
 * Ends the running plan, so that one with another goal can take its place. The answers to the
 * questionnaire stay. False says that the plan still runs: then nothing may be created.
 */
export async function cancelPlanDuringEditGoal(): Promise<boolean> {
  const isCanceled = await commonActions.cancelPlan(false);
  // It takes its time, and the new plan doesn't need it.
  void commonActions.requestDeviceSync();
  return isCanceled === true;
}
