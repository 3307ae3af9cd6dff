import { dispatch as tellStore, getActionCreators } from '#core/store';
import { braskMetrics } from '#movement/for-workouts';
import {
  isIOS,
  onAppStateChange,
  onCallConnected,
  onCallIncoming,
  onNotificationEnded,
  onUploadEmptyObject,
  onUploadStreamState,
  type UploadStreamState,
} from '#native';
import { followNetworkStatus } from '#platform/utilities';

import { onPersonLeft } from '../../base/forPerson';
import { log } from '../../base/log';
import { braskAnalyticsEventLogger, EVENT_NAMES } from '../../services/analytics';
import type { CaptureEvent } from '../flow';
import { phoneWatch } from '../levelling';

const POSE_FILES = ['positioning.json', 'keypoints.json'];

/** Counts the uploaded files of the pose check, which only Android reports. */
function countPoseFile({ keySuffix, status }: UploadStreamState) {
  if (!POSE_FILES.includes(keySuffix.split('/').at(-1) ?? '')) return;
  const isUp = status === 'SUCCESS_UPLOADING';
  if (isUp) log.info('Successfully uploaded pose data');
  else log.error('Failed to upload pose data');
  braskMetrics.recordCounter('uploadPoseDataNative', 'SuccessRate', isUp ? 1 : 0);
  if (status === 'FAILED_UPLOADING_KMS') braskMetrics.recordCounter('streamEncryption', 'Error', 1);
}

/**
 * Follows what happens to the phone while somebody is being filmed. The returned function ends
 * this.
 */
export function followPhone(dispatch: (event: CaptureEvent) => void): () => void {
  let hasToldEmptyUpload = false;

  const removers = [
    onAppStateChange((appState) => {
      if (appState === 'active') dispatch({ type: 'returned', by: 'app' });
      // On Android, even a dialog makes the application inactive.
      else if (appState === 'background' || isIOS()) dispatch({ type: 'left', by: 'app' });
    }),
    onCallIncoming(() => dispatch({ type: 'callIncoming' })),
    onCallConnected(() => dispatch({ type: 'callConnected' })),
    onNotificationEnded(() => dispatch({ type: 'notificationEnded' })),

    onPersonLeft(() => dispatch({ type: 'personChanged' })),

    followNetworkStatus(({ isInternetReachable }) =>
      dispatch({ type: 'networkChanged', isOnline: isInternetReachable }),
    ),
    onUploadStreamState(countPoseFile),
    onUploadEmptyObject(() => {
      if (hasToldEmptyUpload) return;
      hasToldEmptyUpload = true;
      braskAnalyticsEventLogger.logAnalyticsEvent(EVENT_NAMES.BraskUploadEmptyObjectEvent);
    }),

    phoneWatch.subscribe(({ isLevelerValid, isPersonInFrame }) => {
      tellStore(getActionCreators().setIsPersonInFrame(isPersonInFrame));
      dispatch({ type: isLevelerValid ? 'levelled' : 'tilted' });
    }),
  ];
  return () => {
    for (const remove of removers) remove();
  };
}
