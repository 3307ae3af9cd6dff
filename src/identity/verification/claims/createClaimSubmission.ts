import type { createDebounceMetricUtils } from '#platform/metrics';
import { debounce, DEFAULT_DEBOUNCE_DURATION } from '#platform/utilities';

import type { PrivacyClaimInputFormHandle } from './PrivacyClaimInputForm';

/**
 * Creates the handler for `SubmitClaimForm`. It ignores a second tap, which may come before the
 * button is disabled.
 */
export function createClaimSubmission(
  recorder: ReturnType<typeof createDebounceMetricUtils>,
  trackClick: () => void,
) {
  return debounce(
    async (form: PrivacyClaimInputFormHandle | null) => {
      trackClick();
      form?.submit();
    },
    DEFAULT_DEBOUNCE_DURATION,
    recorder.getRecordDebounceEventFn('SignUp'),
  );
}
