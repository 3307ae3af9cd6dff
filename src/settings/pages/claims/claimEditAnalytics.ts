import { sendAppDomainLogEvent } from '#platform/analytics';
import { describeError } from '#platform/utilities';

import type { ClaimType } from './claimConfigs';

const namesFor = (claim: 'email' | 'mobile') => ({
  submitClicked: `settings_${claim}_update_submit`,
  invalidClaimInput: `settings_${claim}_update_invalid_input`,
  submitYesClicked: `settings_${claim}_update_submit_yes`,
  claimUpdated: `settings_${claim}_updated`,
  editError: `settings_${claim}_edit_update_error`,
  editNetworkError: `settings_${claim}_edit_update_network_error`,
  editLockout: `settings_${claim}_edit_update_lockout`,
  existingClaimError: `settings_${claim}_error_existing_reg`,
  didNotReceiveCodeClicked: `settings_${claim}_verify_no_code_recd`,
  resendCodeClicked: `settings_${claim}_verify_resend_code`,
  resendCodeError: `settings_${claim}_verify_resend_code_error`,
  verifyClicked: `settings_${claim}_verify_submit`,
  claimVerified: `settings_${claim}_verified`,
  codeExpired: `settings_${claim}_verify_error_expired`,
  incorrectCode: `settings_${claim}_verify_error_code`,
  tooManyAttempts: `settings_${claim}_verify_too_many`,
  codeFormatError: `settings_${claim}_verify_error_format`,
  lastTryHelpClicked: `settings_${claim}_verify_help_lasttry`,
  codeExpiredHelpClicked: `settings_${claim}_verify_help_codeexp`,
  didNotReceiveCodeGetHelpClicked: `settings_${claim}_no_code_get_help`,
});

export type ClaimStep = keyof ReturnType<typeof namesFor>;

const ClaimTypeToAnalyticsNamesConfig = {
  Email: namesFor('email'),
  PhoneNumber: namesFor('mobile'),
};

export function logClaimStep(claimType: ClaimType, step: ClaimStep, error?: unknown): void {
  const attributes = error === undefined ? undefined : { error: describeError(error) };
  sendAppDomainLogEvent(ClaimTypeToAnalyticsNamesConfig[claimType][step], attributes);
}
