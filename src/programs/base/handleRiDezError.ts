import { CLOUD_LAB_TAG } from '#platform/signed-requests';
import { isKnownToBeOffline, Log } from '#platform/utilities';

import { labDomainDynamicLogEvent } from './analytics';
import type { ProgramsStringKey } from './strings';
import { sendErrorToast, sendOfflineToast } from './toasts';

interface RiDezError {
  /** The text for the log. */
  internalErrorMessage: string;
  /** The error that was thrown, if the person should be told. */
  error?: unknown;
  /** The text for the person. Without it, they aren't told. */
  displayTextKey?: ProgramsStringKey;
  toastId?: string;
  /** Whether to say that there is no internet instead, when the phone is offline. */
  showNoInternetToast?: boolean;
  /** The analytics event to log. */
  eventType?: 'startUserExperimentFailure' | 'cancelUserExperimentFailure';
}

/** Reports a failure. This never fails itself, so that the caller can go on. */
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
