import type { CloudStorageCredentials } from '#native';
import { describeError } from '#platform/utilities';

/** For the log: the phone's storage module may put the request, and what opens it, into its errors. */
export function describeStorageError(
  error: unknown,
  { accessKeyId, secretAccessKey, sessionToken }: CloudStorageCredentials,
): string {
  const secrets = [accessKeyId, secretAccessKey, sessionToken].filter(Boolean);
  return secrets
    .flatMap((secret) => [secret, encodeURIComponent(secret)])
    .reduce((text, secret) => text.replaceAll(secret, '***'), describeError(error));
}
