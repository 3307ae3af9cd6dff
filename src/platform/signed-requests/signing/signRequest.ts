import type { IdenzaCredentials } from '#native';

import { getClockOffset } from './clockSkew';

export interface UnsignedRequest {
  method: string;
  host: string;
  /** The path with its query, as it is sent. */
  path: string;
  headers: Record<string, string>;
  body?: string;
}

interface SigningOptions {
  credentials: IdenzaCredentials;
  region: string;
  /** The service name in the signature. By default, it's that of our REST services. */
  service?: string;
  /** Whether to sign only the headers. Use it for a file that the phone uploads by its path. */
  isBodyUnread?: boolean;
}

function parseQuery(text: string): Record<string, string[]> {
  const query = new Map<string, string[]>();
  for (const pair of text.split('&').filter(Boolean)) {
    const [name = '', ...value] = pair.split('=').map(decodeURIComponent);
    query.set(name, [...(query.get(name) ?? []), value.join('=')]);
  }
  return Object.fromEntries(query);
}

/** Adds a signature to a request's headers. It uses the corrected clock. */
export async function signRequest(
  { method, host, path: pathAndQuery, headers, body }: UnsignedRequest,
  { credentials, region, service = 'execute-api', isBodyUnread = false }: SigningOptions,
): Promise<Record<string, string>> {
  const signingDate = new Date(Date.now() + getClockOffset());
  const [path = '', ...queryParts] = pathAndQuery.split('?');
  const query = parseQuery(queryParts.join('?'));

  // The signing library is imported here, because it's large, and many starts never need it.
  const { createSigner, unreadBody } = await import('./createSigner');
  const signer = createSigner({ credentials, region, service, uriEscapePath: !isBodyUnread });
  const signed = await signer.sign(
    {
      method,
      protocol: 'https:',
      hostname: host,
      path,
      query,
      headers: { ...headers, ...(isBodyUnread && unreadBody), host },
      body,
    },
    { signingDate },
  );

  // The host is part of the signature, but the phone adds this header itself.
  const { host: _, ...signedHeaders } = signed.headers;
  return signedHeaders;
}
