import { describeError, getErrorCode, networkStatusSubject } from '#platform/utilities';

import { commonStrings } from './tables/commonStrings';

/**
 * Kinds of failures, with the names that the phone, its modules and the services' clients use. The
 * first match counts.
 */
const FAILURES = [
  ['failure_full_phone', /\b(ENOSPC|SQLITE_FULL|STORAGE(_FAILED)?)\b|disk is full/],
  ['failure_camera_in_use', /\bIN_USE\b/],
  ['failure_permission', /\b(EACCES|NO_PERMISSION)\b/],
  ['failure_offline', /Network(Disconnected|NotReachable)?Error\b|\bOfflineError\b/],
  [
    'failure_service',
    /\b(FetchUnknownError|ResponseNotOkError|FileTransferError|TimeoutError|SERVICE_ERROR|SERVICE_OUT_OF_REACH)\b|failed with status \d|Network request failed/,
  ],
] as const;

/** The names of an error and of all its causes. */
function readSigns(error: unknown): string {
  const signs = `${getErrorCode(error) ?? ''} ${describeError(error)}`;
  const cause = error instanceof Error ? error.cause : undefined;
  return cause === undefined ? signs : `${signs} ${readSigns(cause)}`;
}

function findText(error: unknown) {
  // Without a network, every failure that isn't the phone's counts as a network failure.
  const isOffline = networkStatusSubject.value?.isInternetReachable === false;
  const signs = `${readSigns(error)} ${isOffline ? 'OfflineError' : ''}`;
  return FAILURES.find(([, pattern]) => pattern.test(signs))?.[0];
}

/**
 * Tells the person why something has failed, and what helps. If that is unknown, the text is
 * `otherwise`.
 */
export function describeFailure(
  error: unknown,
  otherwise = commonStrings.getString('failure_other'),
): string {
  const text = findText(error);
  return text ? commonStrings.getString(text) : otherwise;
}

export const isFullPhone = (error: unknown): boolean => findText(error) === 'failure_full_phone';
