import { useRef } from 'react';

import { PcaPersonAuthentication, UserCancelledException } from '#platform/persons';

import { getString } from './strings';
import { showPrivacyToast } from './toasts';

/**
 * Opens the phone's PIN dialog, unless it's already open. If the person closes it, that's no
 * failure.
 */
export function usePinEnrollment(
  errorToastId: string,
  onEnrolled: () => void,
  enroll = PcaPersonAuthentication.initiatePinEnrollment,
): () => void {
  const isAsking = useRef(false);

  async function askOnce() {
    if (isAsking.current) return;
    isAsking.current = true;
    try {
      await enroll();
      onEnrolled();
    } catch (error) {
      if (error instanceof UserCancelledException) return;
      showPrivacyToast('error', errorToastId, getString('pin_setup_unhandled_error_toast'));
    } finally {
      isAsking.current = false;
    }
  }

  return () => void askOnce();
}
