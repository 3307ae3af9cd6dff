import { sendAppDomainLogEvent } from '#platform/analytics';
import type { PrivacyClaimType } from '#platform/persons';

import { errorEvent, event } from './events';

const CLAIM_TYPE_EVENTS: Record<PrivacyClaimType, string> = {
  unverified_kms_email: 'pg_psu__claim_type_email',
  unverified_kms_phone: 'pg_psu__claim_type_phone',
};

export const signUpAnalytics = {
  trackBackButtonPressed: event('pg_psu__back_button'),
  trackClaimType: (claimType: PrivacyClaimType) =>
    sendAppDomainLogEvent(CLAIM_TYPE_EVENTS[claimType]),
  trackInvalidClaim: (claimType: PrivacyClaimType) =>
    sendAppDomainLogEvent('pg_psu__invalid_claim', { claimType }),
  trackSubmitClaimClicked: event('pg_psu__claim_submitted'),
  trackDismissClaimVerification: event('pg_psu__claim_confirmation_rejected'),
  trackClaimConfirmationDuplicateClaimException: event('pg_psu__claim_locked'),
  trackClaimConfirmationInvalidClaimAfterLocking: event('pg_psu__invalid_claim_after_locking'),
  trackClaimConfirmationUserExistsError: event('pg_psu__user_exists_error'),
  trackClaimConfirmationGenericError: errorEvent('pg_psu__error_shown'),
  trackClaimConfirmationAccepted: event('pg_psu__claim_confirmation_accepted'),
  trackDismissDuplicateClaim: event('pg_psu__claim_locked_accepted'),
  trackVerifyLaterClicked: event('pg_psu__verify_later_clicked'),
  trackVerifyLaterConfirmed: event('pg_psu__verify_later_confirmed'),
  trackDismissVerifyLater: event('pg_psu__verify_later_dismissed'),
  trackVerifyLaterError: event('pg_psu__verify_later_error'),
};
