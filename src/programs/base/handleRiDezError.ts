import { CLOUD_LAB_TAG } from '#platform/signed-requests';
import { isKnownToBeOffline, Log } from '#platform/utilities';

import { labDomainDynamicLogEvent } from './analytics';
import type { ProgramsStringKey } from './strings';
import { sendErrorToast, sendOfflineToast } from './toasts';

interface RiDezError {
  /** For the log. */
  internalErrorMessage: string;
  /** What was thrown, if the person is told. */
  error?: unknown;
  /** What the person reads. Without it, they aren't told. */
  displayTextKey?: ProgramsStringKey;
  toastId?: string;
  /** When the phone is offline, the person reads that instead. */
  showNoInternetToast?: boolean;
  /** The analytics event to log. */
  eventType?: 'startUserExperimentFailure' | 'cancelUserExperimentFailure';
}

/** Reports a failure. It never fails itself, so that its caller can go on or throw on. */
export async function handleRiDezError({
  internalErrorMessage,
  error,
  displayTextKey,
  toastId = displayTextKey,
  showNoInternetToast = false,
  eventType,
}: RiDezError): Promise<void> {
  Log.error(CLOUD_LAB_TAG, internalErrorMessage);
  if (eventType) void labDomainDynamicLogEvent(eventType);
  if (!displayTextKey || !toastId) return;

  if (showNoInternetToast && (await isKnownToBeOffline())) {
    sendOfflineToast(toastId);
  } else {
    sendErrorToast(displayTextKey, toastId, error);
  }
}
