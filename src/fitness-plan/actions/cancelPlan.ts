import { getPfpDomain, pfpActionCreators } from '#fitness-plan';
import { dispatchPFPAction, isCachedPfpVersionAtMost, PfpLog } from '#fitness-plan/base';
import { unsetBodyScanDismiss } from '#fitness-plan/data';
import {
  doesUserHaveActivePlan,
  dropLoadsUnderWay,
  fetchAndStorePlan,
} from '#fitness-plan/enrolment';
import { cancelAllNotifications } from '#fitness-plan/reminders';
import { healthRecClientInvoker, PlanStatusEnum } from '#fitness-plan/service';
import { requestFeedReload } from '#home/feed';
import { rememberPerson } from '#platform/authentication';
import { describeError } from '#platform/utilities';

import { clearAnswersFromPfpQuestionnaire } from './goal';
import { updateIsIntakeInProgress, updateLatestIntakeStep } from './intake';

/** The service may be out of reach by now, so the phone notes by itself that the plan has ended. */
function storeAsEnded(): void {
  const { latestPlan, fitnessProgram } = getPfpDomain();
  const endState = PlanStatusEnum.CANCELED;
  if (latestPlan) {
    dispatchPFPAction(pfpActionCreators.saveLatestPlan({ ...latestPlan, status: endState }));
  }
  if (fitnessProgram) {
    const status = { isActive: false, endState };
    dispatchPFPAction(pfpActionCreators.saveFitnessProgram({ ...fitnessProgram, status }));
  }
  dispatchPFPAction(pfpActionCreators.saveFitnessRecommendations());
  dispatchPFPAction(pfpActionCreators.saveGoalsAndPreferences());
  dispatchPFPAction(pfpActionCreators.resetWeeklyPlans());
  dispatchPFPAction(pfpActionCreators.saveAdherence());
}

/** Removes what is left of the plan on the phone. If one step fails, the others still run. */
async function cleanUp(): Promise<void> {
  // All steps begin at once, while the person is still the same.
  const outcomes = await Promise.allSettled([
    cancelAllNotifications(),
    unsetBodyScanDismiss(),
    updateLatestIntakeStep(null),
    // The application may have been closed before it stored that the intake was over.
    updateIsIntakeInProgress(false),
  ]);
  for (const outcome of outcomes) {
    if (outcome.status === 'fulfilled') continue;
    PfpLog.error(`Something of the ended plan is left: ${describeError(outcome.reason)}`);
  }
}

/**
 * Ends the plan at the service. If that seems to fail, the answer alone may have been lost, or the
 * plan has ended on another phone.
 */
async function endWithService(isFirstGeneration: boolean): Promise<boolean> {
  const isSamePerson = rememberPerson();
  try {
    await (isFirstGeneration
      ? healthRecClientInvoker.cancelPlan()
      : healthRecClientInvoker.cancelPlanV2());
    return true;
  } catch (error) {
    PfpLog.error(`Error in cancelPlan - ${describeError(error)}`);
  }
  if (!isSamePerson()) return false;
  dropLoadsUnderWay();
  const latest = await fetchAndStorePlan();
  return latest !== undefined && !doesUserHaveActivePlan();
}

/** Ends the plan. Up to "BETA 1" the questionnaire's answers are cleared in any case. */
export async function cancelPlan(shouldClearAnswers: boolean): Promise<true | undefined> {
  PfpLog.info('PFP cancelPlan initiated');
  // The phase is known since the plan shows.
  const isFirstGeneration = isCachedPfpVersionAtMost('BETA 1');
  if (!(await endWithService(isFirstGeneration))) return undefined;

  dropLoadsUnderWay();
  storeAsEnded();
  if (isFirstGeneration || shouldClearAnswers) clearAnswersFromPfpQuestionnaire();
  await Promise.all([cleanUp(), fetchAndStorePlan()]);
  requestFeedReload({ domain: 'PFP' });
  PfpLog.info('cancelPlan flow completed.');
  return true;
}
