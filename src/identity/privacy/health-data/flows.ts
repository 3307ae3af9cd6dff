import type { PageHandle } from '#core/navigation';
import {
  isPinFeatureEnabled,
  privacyAnalytics,
  privacyLocalization,
  showNetworkErrorToast,
  showToast,
} from '#identity/privacy-common';
import { isClientNetworkError } from '#identity/verification';
import {
  PcaPersonAuthentication,
  PersonAuthentication,
  UserNotSignedInException,
} from '#platform/persons';
import { NetworkDisconnectedError } from '#platform/privacy-client';
import { describeError, ONE_SECOND_MS, TimeoutError, withTimeLimit } from '#platform/utilities';

import { log } from '../log';
import { getConnectionStatus } from '../requests/checkConnection';
import { requireCurrentPersonId } from '../requests/requireCurrentPersonId';
import { getString } from '../strings';
import { showGeneralErrorToast } from '../toasts';

const TIMEOUT_MILLIS = 5 * ONE_SECOND_MS;

type Open = PageHandle['navigate'];

function inTime<Answer>(query: Promise<Answer>): Promise<Answer> {
  const message = privacyLocalization.getString('privacy_health_data_dds_client_request_timed_out');
  return withTimeLimit(query, TIMEOUT_MILLIS, () => new TimeoutError(message));
}

const isPrivacyEnabled = () => inTime(PersonAuthentication.isPrivacyEnabled());
const getVerificationType = () => inTime(PcaPersonAuthentication.getPcaVerificationType());

async function requireConnection(): Promise<void> {
  if (!(await getConnectionStatus())) throw new NetworkDisconnectedError();
}

/** For what either of the two flows rejects with. */
export function tellOfFlowFailure(error: unknown): void {
  log.error(`could not start a privacy request: ${describeError(error)}`);
  const isUnreachable =
    error instanceof TimeoutError ||
    error instanceof NetworkDisconnectedError ||
    isClientNetworkError(error);

  if (isUnreachable) showNetworkErrorToast();
  else showGeneralErrorToast('HealthDataDeleteError');
}

async function routeDownload(open: Open): Promise<void> {
  const [hasPinFeature, type] = await Promise.all([isPinFeatureEnabled(), getVerificationType()]);

  if (hasPinFeature && type === 'PCA_PIN_VERIFIED') {
    open('PrivacyDataDownloadPrestitialPage');
  } else if (hasPinFeature || (await isPrivacyEnabled())) {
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

/** Whoever isn't known to have opted out meets the code page, whose sign-in finds out. */
async function findDeletionGuard(): Promise<'pin' | 'code' | 'none'> {
  try {
    if (!(await isPinFeatureEnabled())) return (await isPrivacyEnabled()) ? 'code' : 'none';

    const type = await getVerificationType();
    if (type === 'PCA_PIN_VERIFIED') return 'pin';
    return type === 'OTP_OPT_OUT' || type === 'PCA_PIN_OPT_OUT' ? 'none' : 'code';
  } catch (error) {
    if (error instanceof UserNotSignedInException) return 'code';
    throw error;
  }
}

export async function startDeleteEverything(
  open: Open,
  askForPin: () => Promise<boolean>,
): Promise<void> {
  privacyAnalytics.logEvent('virno_click_delete_data_all');
  await requireConnection();

  const guard = await findDeletionGuard();
  if (guard === 'code') {
    open('PrivacyOTPCodeVerificationPage', {
      privacyActionType: 'DELETE',
      selectedPersonId: await requireCurrentPersonId(),
      pageVerificationType: 'UNKNOWN',
    });
  } else if (guard === 'none') {
    privacyAnalytics.logEvent('virno_delete_all_no_claims_configured');
    open('ProfileDeletionPage');
  } else if (await askForPin()) {
    open('ProfileDeletionPage');
  }
}
