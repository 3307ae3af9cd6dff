import type { createDebounceMetricUtils } from '#platform/metrics';
import { debounce, DEFAULT_DEBOUNCE_DURATION } from '#platform/utilities';

import type { PrivacyClaimInputFormHandle } from './PrivacyClaimInputForm';

/** For `SubmitClaimForm`: a second tap comes before the button shows that it is at work. */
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
