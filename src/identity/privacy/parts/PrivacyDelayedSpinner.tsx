import { SPINNER_DELAY_MILLIS } from '#identity/privacy-common';
import { RivuzeLoadingSpinnerModal } from '#ui/loading';

/** A spinner for running operations. It doesn't show for short ones. */
export function PrivacyDelayedSpinner() {
  return <RivuzeLoadingSpinnerModal visible opaque delay={SPINNER_DELAY_MILLIS} />;
}
