import { type ClaimVerificationType, otpLocalization } from '#identity/verification';
import type { PrivacyClaimType } from '#platform/persons';

import { getString } from './strings';

export type ClaimType = 'Email' | 'PhoneNumber';

export interface ClaimPageConfig {
  title: string;
  header: string;
  /** The label above the present claim. If a claim is added, it says how it will be used. */
  currentClaimLabel: string;
  inputLabel: string;
  inputPlaceholder: string;
  inputErrorMessage: string;
  privacyClaimType: PrivacyClaimType;
  note?: string;
}

interface ClaimVerifyConfig {
  title: string;
  header: string;
  claimVerificationType: ClaimVerificationType;
  verifiedMessage: string;
}

export const ClaimTypeToEditConfig: Record<ClaimType, ClaimPageConfig> = {
  Email: {
    title: getString('settings_edit_email_page_title'),
    header: getString('settings_edit_email_page_header'),
    currentClaimLabel: getString('settings_current_email_label'),
    inputLabel: getString('settings_new_email_input_label'),
    inputPlaceholder: getString('settings_edit_email_page_input_placeholder'),
    inputErrorMessage: otpLocalization.getString('profile_claim_email_input_error_message'),
    privacyClaimType: 'unverified_kms_email',
  },
  PhoneNumber: {
    title: getString('settings_edit_mobile_page_title'),
    header: getString('settings_edit_mobile_page_header'),
    currentClaimLabel: getString('settings_current_mobile_label'),
    inputLabel: getString('settings_new_mobile_input_label'),
    inputPlaceholder: getString('settings_edit_mobile_page_input_placeholder'),
    inputErrorMessage: otpLocalization.getString('profile_claim_phone_number_input_error_message'),
    privacyClaimType: 'unverified_kms_phone',
    note: getString('settings_edit_mobile_page_note'),
  },
};

export const ClaimTypeToAddConfig: Record<ClaimType, ClaimPageConfig> = {
  Email: {
    ...ClaimTypeToEditConfig.Email,
    title: getString('settings_add_email_page_title'),
    header: getString('settings_add_email_page_header'),
    currentClaimLabel: getString('settings_usage_email_label'),
  },
  PhoneNumber: {
    ...ClaimTypeToEditConfig.PhoneNumber,
    title: getString('settings_add_mobile_page_title'),
    header: getString('settings_add_mobile_page_header'),
    currentClaimLabel: getString('settings_usage_mobile_label'),
  },
};

export const ClaimTypeToVerifyConfig: Record<ClaimType, ClaimVerifyConfig> = {
  Email: {
    title: getString('settings_edit_email_verify_page_title'),
    header: getString('settings_edit_email_verify_page_header'),
    claimVerificationType: 'EMAIL',
    verifiedMessage: getString('settings_email_verified_toast'),
  },
  PhoneNumber: {
    title: getString('settings_edit_mobile_verify_page_title'),
    header: getString('settings_edit_mobile_verify_page_header'),
    claimVerificationType: 'PHONE',
    verifiedMessage: getString('settings_mobile_verified_toast'),
  },
};

/** Checks the type of claim, as a page that is opened by its name may have any parameters. */
export function validatePageConfig(claimType: string): void {
  if (!Object.hasOwn(ClaimTypeToVerifyConfig, claimType)) {
    throw new Error(`Unsupported claimType: ${claimType}`);
  }
}
