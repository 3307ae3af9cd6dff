import { deleteWaitingPlanWorkouts, updateLatestIntakeStep } from '#fitness-plan/actions';
import { clearStoredFgsOverrides, PfpLog } from '#fitness-plan/base';
import { unsetBodyScanDismiss } from '#fitness-plan/data';
import { forgetFigures } from '#fitness-plan/metrics';
import { cancelAllNotifications } from '#fitness-plan/reminders';
import { removePersonRecords } from '#platform/authentication';

const SCOPES = ['all', 'pfp'];

/**
 * Deletes the plan's data on the phone. The plan itself belongs to the service and stays. Rejects
 * with the first step that fails.
 */
export async function deleteOnAppDataDeletionRequested(scope: string): Promise<void> {
  const name = 'deleteOnAppDataDeletionRequested';
  // The figures come from several sources, and are deleted with any of them.
  await forgetFigures();
  if (!SCOPES.includes(scope.toLowerCase())) {
    PfpLog.info(`${name}: Non-PFP scope selected. (${scope}).`);
    return;
  }
  PfpLog.info(`${name}: Clear user's notifications`);
  await cancelAllNotifications();
  await clearStoredFgsOverrides();
  await unsetBodyScanDismiss();
  await updateLatestIntakeStep(null);
  await deleteWaitingPlanWorkouts();
  await removePersonRecords('fitnessPlan');
}
