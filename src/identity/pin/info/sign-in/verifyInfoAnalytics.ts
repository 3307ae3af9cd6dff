/*
 * Sends the log events of the sign-in under fixed names. Only two of them add data: an invalid
 * claim its type, and a generic error its description.
 */
import { sendAppDomainLogEvent } from '#platform/analytics';
import type { PrivacyClaimType } from '#platform/persons';
import { describeError } from '#platform/utilities';

/**
 * The returned function takes no arguments, so an event can be handed over directly as a callback,
 * and whatever the caller passes stays out of the log.
 */
const event = (name: string) => () => sendAppDomainLogEvent(name);

export const verifyInfoAnalytics = {
  trackInvalidClaim: (claimType: PrivacyClaimType) =>
    sendAppDomainLogEvent('settings_pioo__invalid_claim', { claimType }),
  trackSubmitClaimClicked: event('settings_pioo__claim_submitted'),
  trackDismissClaimVerification: event('settings_pioo__claim_confirmation_rejected'),
  trackClaimConfirmationDuplicateClaimException: event('settings_pioo__claim_locked'),
  trackClaimConfirmationInvalidClaimAfterLocking: event(
    'settings_pioo__invalid_claim_after_locking',
  ),
  trackClaimConfirmationUserExistsError: event('settings_pioo__user_exists_error'),
  trackClaimConfirmationGenericError: (error: unknown) =>
    sendAppDomainLogEvent('settings_pioo__error_shown', { error: describeError(error) }),
  trackClaimConfirmationAccepted: event('settings_pioo__claim_confirmation_accepted'),
  trackDismissDuplicateClaim: event('settings_pioo__claim_locked_accepted'),
};
