import { commonActions, updateLatestIntakeStep } from '#fitness-plan/actions';
import { isCachedPfpVersionBefore } from '#fitness-plan/base';
import { debugLogStatumDataSummary } from '#fitness-plan/data';
import { syncAndScheduleStateBasedNotifications } from '#fitness-plan/reminders';
import { requestFeedReload } from '#home/feed';

import { createRequestBasedOnSelection } from '../goals/planSelection';
import {
  PfpIntakeLog as log,
  type DadeFrequencySelection,
  type IntakeFlow,
  type QuestionnaireInfo,
} from '../IntakeFlowContext';

/**
 * Finishes the loads after a change of the plan. Nobody waits for it: the hub shows what has
 * arrived, and loads the rest.
 */
async function followChange(loads: readonly Promise<unknown>[]): Promise<void> {
  await Promise.all(loads);
  log.debug('Syncing notifications...');
  await syncAndScheduleStateBasedNotifications();
  log.debug('Reloading feed cards...');
  requestFeedReload({ domain: 'PFP' });
  void commonActions.requestDeviceSync();
  debugLogStatumDataSummary();
}

/** Notes that the plan is made. The next start shows it, even if something else fails. */
const noteNewPlan = () => updateLatestIntakeStep('PLAN_INFO');

async function setupNewPfpFromBeta2(
  { questionnaireID, questionnaireVersion }: QuestionnaireInfo,
  dadeSelection: DadeFrequencySelection,
): Promise<boolean> {
  const request = createRequestBasedOnSelection(
    dadeSelection,
    questionnaireID,
    questionnaireVersion,
  );
  log.debug(`Using creationRequest: ${JSON.stringify(request)}`);
  if (!(await commonActions.createAndStoreFitnessProgram(request))) return false;

  await noteNewPlan();
  void followChange([
    commonActions.fetchAndStoreBenchmarksRecommendations(),
    commonActions.fetchAndStoreWeeklyPlan(1),
    commonActions.fetchAndStoreAdherence(),
  ]);
  return true;
}

/**
 * The service already has the changed plan. The dates may have changed since, as another
 * measurement may have been taken.
 */
function updateExistingPfpFromBeta2(): true {
  void followChange([commonActions.fetchAndStoreBenchmarksRecommendations()]);
  return true;
}

/** Sets up a plan of the first generation. The service derives it from the answers. */
async function setUpBeforeBeta2(isEditingExistingPlan: boolean): Promise<boolean> {
  if (!isEditingExistingPlan) {
    if (!(await commonActions.createAndStorePlan())) return false;
    await noteNewPlan();
  }
  // The next page shows the goals.
  const goals = commonActions.fetchAndStoreGoalsAndPreferences();
  void followChange([
    goals,
    commonActions.fetchAndStoreBenchmarksRecommendations(),
    commonActions.fetchAndStoreFitnessRecommendations(),
    ...(isEditingExistingPlan ? [] : [commonActions.fetchAndStoreAdherence()]),
  ]);
  await goals;
  return true;
}

type Choices = Pick<IntakeFlow, 'questionnaireInfoRef' | 'dadeSelectionRef'>;

/**
 * Creates the plan that was chosen in the intake, or loads the changes of the running one, which
 * keeps its goal. Answers whether there is a plan to show.
 */
export async function setUpPlan(
  { questionnaireInfoRef, dadeSelectionRef }: Choices,
  isEditingExistingPlan: boolean,
): Promise<boolean> {
  // Before "BETA 2" there's no choice of workouts a week.
  if (isCachedPfpVersionBefore('BETA 2')) return setUpBeforeBeta2(isEditingExistingPlan);

  const { current: info } = questionnaireInfoRef;
  const { current: selection } = dadeSelectionRef;
  if (!info || !selection) {
    log.error(
      `Unexpected - undefined params when loading plan info - questionnaireInfo undefined: ${!info}, dadeSelection undefined: ${!selection}`,
    );
    return false;
  }
  return isEditingExistingPlan
    ? updateExistingPfpFromBeta2()
    : setupNewPfpFromBeta2(info, selection);
}
