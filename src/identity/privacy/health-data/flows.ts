import type { PageHandle } from '#core/navigation';
import {
  findIdentityGuard,
  hasPin,
  identityProof,
  isPinFeatureEnabled,
  privacyAnalytics,
  requireCurrentPersonId,
  showNetworkErrorToast,
  showToast,
} from '#identity/privacy-common';
import { isClientNetworkError } from '#identity/verification';
import { PersonAuthentication, UserNotSignedInException } from '#platform/persons';
import { NetworkDisconnectedError } from '#platform/privacy-client';
import { describeError, TimeoutError } from '#platform/utilities';

import { log } from '../log';
import { getConnectionStatus } from '../requests/checkConnection';
import { getString } from '../strings';
import { showGeneralErrorToast } from '../toasts';

type Open = PageHandle['navigate'];

async function requireConnection(): Promise<void> {
  if (!(await getConnectionStatus())) throw new NetworkDisconnectedError();
}

/** Explains a failure of either flow. */
export function tellOfFlowFailure(error: unknown): void {
  log.error(`could not start a privacy request: ${describeError(error)}`);
  const isUnreachable =
    error instanceof TimeoutError ||
    error instanceof NetworkDisconnectedError ||
    isClientNetworkError(error);

  if (isUnreachable) showNetworkErrorToast();
  else showGeneralErrorToast('HealthDataDeleteError', error);
}

async function routeDownload(open: Open): Promise<void> {
  if (await hasPin()) {
    open('PrivacyDataDownloadPrestitialPage');
  } else if ((await isPinFeatureEnabled()) || (await PersonAuthentication.isPrivacyEnabled())) {
    open('PrivacyDataDownloadPage');
  } else {
    privacyAnalytics.logEvent('virno_click_download_no_claims_configured');
    open('PrivacyAddClaimPage', { selectedPersonId: await requireCurrentPersonId() });
  }
}

export async function startDownload(open: Open): Promise<void> {
  privacyAnalytics.logEvent('virno_click_download_data_all');
  await requireConnection();
  try {
    await routeDownload(open);
  } catch (error) {
    if (!(error instanceof UserNotSignedInException)) throw error;
    privacyAnalytics.logEvent('virno_click_download_no_claims_configured');
    const text = getString('privacy_download_no_claims_setup_message');
    showToast('default', 'HealthDataDownloadNoClaimsSetup', text);
  }
}

export async function startDeleteEverything(
  open: Open,
  askForPin: () => Promise<boolean>,
): Promise<void> {
  privacyAnalytics.logEvent('virno_click_delete_data_all');
  await requireConnection();

  const selectedPersonId = await requireCurrentPersonId();
  const guard = await findIdentityGuard();
  if (guard === 'code' || guard === 'unknown') {
    open('PrivacyOTPCodeVerificationPage', {
      privacyActionType: 'DELETE',
      selectedPersonId,
      pageVerificationType: 'UNKNOWN',
    });
    return;
  }
  if (guard === 'none') privacyAnalytics.logEvent('virno_delete_all_no_claims_configured');
  else if (!(await askForPin())) return;

  identityProof.give(selectedPersonId);
  open('ProfileDeletionPage');
}
