import type { CloudStorageCredentials } from '#native';

import { describeError } from './describeError';

/**
 * Describes a storage error for the log, without credentials, which the phone's storage module may
 * include in its errors.
 */
export function describeStorageError(
  error: unknown,
  ...credentials: CloudStorageCredentials[]
): string {
  const secrets = credentials
    .flatMap((one) => [one.accessKeyId, one.secretAccessKey, one.sessionToken])
    .filter(Boolean);
  return secrets
    .flatMap((secret) => [secret, encodeURIComponent(secret)])
    .reduce((text, secret) => text.replaceAll(secret, '***'), describeError(error));
}
