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

/** What follows every change of the plan. Only the reminders are waited for. */
async function syncNotificationsAndReloadFeed(): Promise<void> {
  log.debug('Syncing notifications...');
  await syncAndScheduleStateBasedNotifications();
  log.debug('Reloading feed cards...');
  requestFeedReload({ domain: 'PFP' });
  void commonActions.requestDeviceSync();
}

/** The next start shows the plan once it's made, whatever becomes of the rest. */
async function note(plan: object | undefined, onError: () => void): Promise<void> {
  if (plan) await updateLatestIntakeStep('PLAN_INFO');
  else onError();
}

async function finish(whose: 'a new user' | 'the existing user'): Promise<void> {
  await syncNotificationsAndReloadFeed();
  log.debug(`Done with all the setup for ${whose}!`);
  debugLogStatumDataSummary();
}

async function setupNewPfpFromBeta2(
  { questionnaireID, questionnaireVersion }: QuestionnaireInfo,
  dadeSelection: DadeFrequencySelection,
  onError: () => void,
): Promise<void> {
  const request = createRequestBasedOnSelection(
    dadeSelection,
    questionnaireID,
    questionnaireVersion,
  );
  log.debug(`Using creationRequest: ${JSON.stringify(request)}`);
  log.debug('Creating fitnessProgram...');
  await note(await commonActions.createAndStoreFitnessProgram(request), onError);

  log.debug('Fetching new fitness recommendations, adherence...');
  await Promise.all([
    commonActions.fetchAndStoreBenchmarksRecommendations(),
    commonActions.fetchAndStoreWeeklyPlan(1),
    commonActions.fetchAndStoreAdherence(),
  ]);
  await finish('a new user');
}

async function setupNewPfpBeforeBeta2(onError: () => void): Promise<void> {
  log.debug('Creating plan...');
  await note(await commonActions.createAndStorePlan(), onError);

  log.debug('Fetching new benchmarks recommendations, fitness recommendations, and adherence...');
  await Promise.all([
    commonActions.fetchAndStoreGoalsAndPreferences(),
    commonActions.fetchAndStoreBenchmarksRecommendations(),
    commonActions.fetchAndStoreFitnessRecommendations(),
    commonActions.fetchAndStoreAdherence(),
  ]);
  await finish('a new user');
}

/** The service has changed the plan with the answers. */
async function updateExistingPfpBeforeBeta2(): Promise<void> {
  log.debug('Updating existing plan...');
  log.debug('Fetching new benchmarks recommendations, and fitness recommendations...');
  await Promise.all([
    commonActions.fetchAndStoreGoalsAndPreferences(),
    commonActions.fetchAndStoreBenchmarksRecommendations(),
    commonActions.fetchAndStoreFitnessRecommendations(),
  ]);
  await finish('the existing user');
}

/** What was chosen is with the service already. */
async function updateExistingPfpFromBeta2(): Promise<void> {
  log.debug('User editing plan (no editPlan API call needs to be done!).');
  log.debug('Updating existing fitness program...');
  log.debug(
    'Fetching new benchmarks recommendations (in case user completed another assessment/scan)...',
  );
  await commonActions.fetchAndStoreBenchmarksRecommendations();
  await finish('the existing user');
}

type Choices = Pick<IntakeFlow, 'questionnaireInfoRef' | 'dadeSelectionRef'>;

interface SetUpOptions {
  /** The plan that runs keeps its goal. */
  isEditingExistingPlan: boolean;
  onError: () => void;
}

/** Creates the plan that was chosen in the intake, or loads what has changed of it. */
export async function setUpPlan(
  { questionnaireInfoRef, dadeSelectionRef }: Choices,
  { isEditingExistingPlan, onError }: SetUpOptions,
): Promise<void> {
  if (isCachedPfpVersionBefore('BETA 2')) {
    // Nobody has chosen anything.
    await (isEditingExistingPlan
      ? updateExistingPfpBeforeBeta2()
      : setupNewPfpBeforeBeta2(onError));
  } else {
    const { current: info } = questionnaireInfoRef;
    const { current: selection } = dadeSelectionRef;
    if (!info || !selection) {
      log.error(
        `Unexpected - undefined params when loading plan info - questionnaireInfo undefined: ${!info}, dadeSelection undefined: ${!selection}`,
      );
      onError();
      return;
    }
    await (isEditingExistingPlan
      ? updateExistingPfpFromBeta2()
      : setupNewPfpFromBeta2(info, selection, onError));
  }
  log.debug('Info Plan loading: set up has finished');
}
