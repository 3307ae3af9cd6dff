import type { PrivacyClaimType } from '#platform/persons';

import { privacyAnalytics } from './privacyAnalytics';

const event = (name: string) => () => privacyAnalytics.logEvent(name);

function logEventWithClaimType(name: string, claimType: PrivacyClaimType): void {
  privacyAnalytics.sendAppDomainLogEvent(name, { claimType });
}

/** Events of adding an address or number before a download. */
export const addClaimAnalytics = {
  logEventWithClaimType,
  trackBackButtonPressed: event('virno_ac__back_button'),
  trackInvalidClaim: (claimType: PrivacyClaimType) =>
    logEventWithClaimType('virno_ac__invalid_claim', claimType),
  trackSubmitClaimClicked: event('virno_ac__claim_submitted'),
  trackDismissClaimVerification: event('virno_ac__claim_confirmation_rejected'),
  trackClaimConfirmationDuplicateClaimException: event('virno_ac__claim_locked'),
  trackClaimConfirmationInvalidClaimAfterLocking: event('virno_ac__invalid_claim_after_locking'),
  trackClaimConfirmationUserExistsError: event('virno_ac__user_exists_error'),
  trackClaimConfirmationGenericError: event('virno_ac__error_shown'),
  trackClaimConfirmationAccepted: event('virno_ac__claim_confirmation_accepted'),
  trackDismissDuplicateClaim: event('virno_ac__claim_locked_accepted'),
  trackVerifyLaterClicked: event('virno_ac__verify_later_clicked'),
  trackVerifyLaterConfirmed: event('virno_ac__verify_later_confirmed'),
  trackDismissVerifyLater: event('virno_ac__verify_later_dismissed'),
  trackNetowrkErrorToastShown: event('virno_ac__network_error_toast_shown'),
};
