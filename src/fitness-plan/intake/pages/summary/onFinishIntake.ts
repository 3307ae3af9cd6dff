import { popTo } from '#core/navigation';
import { getPfpDomain, pfpActionCreators } from '#fitness-plan';
import { updateIsIntakeInProgress, updateLatestIntakeStep } from '#fitness-plan/actions';
import {
  dispatchPFPAction,
  isCachedPfpVersionAtLeast,
  isDateToday,
  pfpAnalyticsEventLogger,
} from '#fitness-plan/base';
import { getPlanStartDateStr } from '#fitness-plan/data';

import { PfpIntakeLog, type IntakePageProps } from '../../IntakeFlowContext';
import { getIntakeKind } from '../getIntakeKind';

/** Ends the intake, and shows the hub in its place. */
export async function onFinishIntake(
  intake: Pick<IntakePageProps, 'isEditingPlan' | 'enhancePlan'>,
): Promise<void> {
  PfpIntakeLog.info('Finished intake, entering Domain Page');
  // The next intake begins afresh.
  const forgotten = Promise.all([updateIsIntakeInProgress(false), updateLatestIntakeStep(null)]);
  popTo('FitnessHubPage');
  pfpAnalyticsEventLogger.logIntakeFlowSteps('END', getIntakeKind(intake), 'SUCCESS');

  const startDate = getPlanStartDateStr(getPfpDomain());
  if (startDate && isDateToday(startDate) && isCachedPfpVersionAtLeast('BETA 1')) {
    PfpIntakeLog.info('Displaying Week 1 preview (in bottom sheet)');
    dispatchPFPAction(pfpActionCreators.setDisplayWeeklyPreview(true));
  }
  await forgotten;
}
