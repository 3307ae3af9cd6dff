import { SPINNER_DELAY_MILLIS } from '#identity/privacy-common';
import { RivuzeLoadingSpinnerModal } from '#ui/loading';

/** Drawn while an operation runs. A short one shows nothing. */
export function PrivacyDelayedSpinner() {
  return <RivuzeLoadingSpinnerModal visible opaque delay={SPINNER_DELAY_MILLIS} />;
}
