/*
 * Tells analytics and the person how a change to a workout ended. Both functions look up their
 * event names and texts in one table by the kind of change, so a new kind needs an entry there.
 */
import { activityLocalization } from '#activity/strings';
import { liveWorkoutLocalization } from '#live-workout/strings';
import { sendAppDomainLogEvent } from '#platform/analytics';
import { MeshLineError } from '#platform/health-data';
import { describeError } from '#platform/utilities';
import { IcoDoneWhite } from '#ui/icons';
import { toastApi } from '#ui/toasts';

type Change = 'Update' | 'Delete';

const { getString } = liveWorkoutLocalization;

const REPORTS = {
  Update: {
    success: 'manual_activity_edit_success',
    failure: 'manual_activity_edit_failure',
    toastID: 'update_activity_error_toast',
    networkText: getString('activity_network_error_toast_update_activity'),
    text: activityLocalization.getString('activity_error_update_activity'),
  },
  Delete: {
    success: 'manual_activity_delete_success',
    failure: 'manual_activity_delete_failure',
    toastID: 'delete_activity_error_toast',
    networkText: getString('activity_network_error_toast_delete_activity'),
    text: getString('activity_error_delete_activity'),
  },
};

/**
 * Other errors than MeshLineError are recognized by their description, where upper and lower case
 * count.
 */
const isNetworkFailure = (error: unknown) =>
  (error instanceof MeshLineError && !!error.networkError) ||
  describeError(error).includes('Network error');

export function reportSuccess(change: Change): void {
  sendAppDomainLogEvent(REPORTS[change].success);
  // A saved update is logged without a toast, so only a deletion gets a message of success.
  if (change === 'Update') return;
  toastApi.showToast({
    toastID: 'delete_activity_success_toast',
    toastCategory: 'activity',
    toastType: 'success',
    icon: IcoDoneWhite,
    text: getString('activity_details_activity_deleted'),
  });
}

/**
 * Analytics gets the error as text, and the toast gets the error itself. The toast's id is also
 * the notification's content id, so update and deletion stay apart in both.
 */
export function reportFailure(change: Change, error: unknown): void {
  const { failure, toastID, networkText, text } = REPORTS[change];
  sendAppDomainLogEvent(failure, { error: describeError(error) });
  toastApi.showToast(
    {
      toastID,
      toastCategory: 'activity',
      toastType: 'error',
      text: isNetworkFailure(error) ? networkText : text,
      error,
    },
    {
      notificationCategory: 'activity',
      notificationContentId: toastID,
      notificationDomain: 'Activity',
    },
  );
}
