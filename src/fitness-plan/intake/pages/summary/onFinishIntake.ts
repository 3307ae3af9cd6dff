import { navigate, type PageHandle } from '#core/navigation';
import { getPfpDomain, pfpActionCreators } from '#fitness-plan';
import { updateLatestIntakeStep } from '#fitness-plan/actions';
import {
  dispatchPFPAction,
  isCachedPfpVersionAtLeast,
  isDateToday,
  pfpAnalyticsEventLogger,
} from '#fitness-plan/base';
import { getPlanStartDateStr } from '#fitness-plan/data';

import { PfpIntakeLog, type IntakePageProps } from '../../IntakeFlowContext';
import { getIntakeKind } from '../getIntakeKind';

/**
 * Leaves the intake for the hub. The intake covers the tabs, and the hub is beneath their bar or
 * opens there.
 */
export function leaveForHub(intakePage: Pick<PageHandle, 'goBack'>): void {
  intakePage.goBack();
  navigate('FitnessHubPage');
}

/** Ends the intake, and shows the hub in its place. */
export async function onFinishIntake(
  intake: Pick<IntakePageProps, 'isEditingPlan' | 'enhancePlan'>,
  page: Pick<PageHandle, 'goBack'>,
): Promise<void> {
  PfpIntakeLog.info('Finished intake, entering Domain Page');
  // The next intake starts from the beginning.
  const forgotten = updateLatestIntakeStep(null);
  leaveForHub(page);
  pfpAnalyticsEventLogger.logIntakeFlowSteps('END', getIntakeKind(intake), 'SUCCESS');

  const startDate = getPlanStartDateStr(getPfpDomain());
  if (startDate && isDateToday(startDate) && isCachedPfpVersionAtLeast('BETA 1')) {
    PfpIntakeLog.info('Displaying Week 1 preview (in bottom sheet)');
    dispatchPFPAction(pfpActionCreators.setDisplayWeeklyPreview(true));
  }
  await forgotten;
}
