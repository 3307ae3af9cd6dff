import { replace } from '#core/navigation';
import { getPfpDomain, pfpActionCreators } from '#fitness-plan';
import { updateIsIntakeInProgress, updateLatestIntakeStep } from '#fitness-plan/actions';
import {
  dispatchPFPAction,
  isCachedPfpVersionAtLeast,
  isDateToday,
  pfpAnalyticsEventLogger,
} from '#fitness-plan/base';
import { getPlanStartDateStr } from '#fitness-plan/data';
import { describeError } from '#platform/utilities';

import { PfpIntakeLog, type IntakePageProps } from '../../IntakeFlowContext';
import { getIntakeKind } from '../getIntakeKind';

/** The next intake begins afresh. */
async function forgetProgress(): Promise<void> {
  try {
    await Promise.all([updateIsIntakeInProgress(false), updateLatestIntakeStep(null)]);
  } catch (error) {
    PfpIntakeLog.error(`The finished intake may open once more: ${describeError(error)}`);
  }
}

/** Ends the intake, and shows the hub in its place. */
export async function onFinishIntake(
  intake: Pick<IntakePageProps, 'isEditingPlan' | 'enhancePlan'>,
): Promise<void> {
  PfpIntakeLog.info('Finished intake, entering Domain Page');
  const forgotten = forgetProgress();
  replace('FitnessHubPage');
  pfpAnalyticsEventLogger.logIntakeFlowSteps('END', getIntakeKind(intake), 'SUCCESS');

  const startDate = getPlanStartDateStr(getPfpDomain());
  if (startDate && isDateToday(startDate) && isCachedPfpVersionAtLeast('BETA 1')) {
    PfpIntakeLog.info('Displaying Week 1 preview (in bottom sheet)');
    dispatchPFPAction(pfpActionCreators.setDisplayWeeklyPreview(true));
  }
  await forgotten;
}
