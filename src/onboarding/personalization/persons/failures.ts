import { createNetworkErrorToast } from '#identity/verification';
import { sendAppDomainLogEvent } from '#platform/analytics';
import {
  ClientNetworkError,
  UnhandledBadRequest,
  UnhandledError,
  UnhandledServiceError,
} from '#platform/persons';
import { createLogger, describeError, TimeoutError, toError } from '#platform/utilities';
import { commonStrings, describeFailure } from '#ui/strings';
import { toastApi } from '#ui/toasts';

import {
  identityPersonalizationRequestMetricRecorder as requests,
  type PersonalizationMethod,
} from '../metrics';
import { getString } from '../strings';
import type { ErrorShown } from './results';

const CATEGORY = 'oobe';
const DOMAIN = 'Platform';

const EVENTS = {
  NetworkError: 'pg_pcs__client_network_error',
  ServiceError: 'pg_pcs__service_error',
  UnknownError: 'pg_pcs__unknown_error',
};

type FailureKind = keyof typeof EVENTS;

const SERVICE_ERRORS = [UnhandledServiceError, UnhandledBadRequest, TimeoutError, UnhandledError];

export const log = createLogger('PersonalizationCloudLogs');

export function logException(activity: string, error: unknown): void {
  log.error(`Exception during ${activity}: ${describeError(error)}`);
}

/** Classifies an error of the person registry. */
export function kindOf(error: unknown): FailureKind {
  if (error instanceof ClientNetworkError) return 'NetworkError';
  return SERVICE_ERRORS.some((known) => error instanceof known) ? 'ServiceError' : 'UnknownError';
}

export const showNetworkErrorToast = createNetworkErrorToast({
  toastID: 'oobe_network_error_toast',
  toastCategory: CATEGORY,
  notificationDomain: DOMAIN,
  getText: () => commonStrings.getString('no_internet_connection'),
  onShow: () => sendAppDomainLogEvent('pg_pcs__network_error_toast_shown'),
});

export function showServiceErrorToast(error?: unknown): void {
  const toastID = 'personalization_network_error_toast';
  sendAppDomainLogEvent('pg_pcs__service_error_toast_shown');
  toastApi.showToast(
    {
      toastID,
      toastCategory: CATEGORY,
      toastType: 'error',
      text: describeFailure(error, getString('profile_setup_error')),
    },
    { notificationDomain: DOMAIN, notificationCategory: CATEGORY, notificationContentId: toastID },
  );
}

/** Shows the toast for a failure, counts it, and sends its event. */
export function showFailure(
  methodName: PersonalizationMethod,
  error: unknown,
  kind = kindOf(error),
): ErrorShown {
  if (kind === 'NetworkError') showNetworkErrorToast();
  else showServiceErrorToast();

  requests.recordRequestMetric(methodName, kind);
  sendAppDomainLogEvent(EVENTS[kind], { error: toError(error).name, methodName });
  return { resultType: 'ErrorShown' };
}
