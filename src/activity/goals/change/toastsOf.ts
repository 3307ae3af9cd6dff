import { activityLocalization } from '#activity/strings';
import {
  IcoDoneWhite,
  IcoInfoWhite,
  IcoRefresh,
  IcoRosselDisconnectedWhite,
  IcoWifiOffWhite,
  icoStatusSyncStill,
  type Icon,
} from '#ui/icons';
import { commonStrings } from '#ui/strings';
import { toastApi, type ToastType } from '#ui/toasts';

import type { GoalChangeCallbacks } from './ActivityScoreGoalsHelper';

/** Creates callbacks that show toasts about a change of the goal. */
export function toastsOf(change: 'save' | 'reset'): GoalChangeCallbacks {
  function show(
    stage: 'pending_toast' | 'toast' | 'sync_failed_toast',
    toastType: ToastType,
    icon: Icon,
    otherText?: string,
  ) {
    const toastID = `activity_editable_goals_${change}_${stage}` as const;
    const text = otherText ?? activityLocalization.getString(toastID);
    toastApi.showToast({ toastID, toastCategory: 'activity', toastType, text, icon });
  }

  return {
    onIsPendingCallback: () => show('pending_toast', 'success', icoStatusSyncStill),
    onIsDoneCallback: () => show('toast', 'success', change === 'save' ? IcoDoneWhite : IcoRefresh),
    onSyncFailedCallback(reason) {
      switch (reason) {
        case 'Offline': {
          const text = commonStrings.getString('failure_offline');
          return show('sync_failed_toast', 'error', IcoWifiOffWhite, text);
        }
        case 'BandNotConnected':
        case 'BandOffWrist':
          return show('sync_failed_toast', 'default', IcoRosselDisconnectedWhite);
        default:
          return show('sync_failed_toast', 'error', IcoInfoWhite);
      }
    },
  };
}
