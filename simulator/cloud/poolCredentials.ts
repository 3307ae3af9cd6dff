import type { IdenzaCredentials } from '#native';

/**
 * The credentials of an identity pool that go with a session token, which is an account's token.
 * They follow from it, so a service can work out the secret and check a request's signature.
 */
export function poolCredentialsFor(poolId: string, sessionToken: string): IdenzaCredentials {
  return {
    accessKeyId: `simulated-key-${encodeURIComponent(poolId)}`,
    secretAccessKey: `simulated-secret-${sessionToken.split(':').at(-1)}`,
    sessionToken,
  };
}
