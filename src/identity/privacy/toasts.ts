import { privacyLocalization, showToast } from '#identity/privacy-common';

export function showGeneralErrorToast(toastID: string, error?: unknown): void {
  showToast('error', toastID, privacyLocalization.getString('privacy_error_view_message'), error);
}
