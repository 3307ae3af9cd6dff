import type { IdenzaCredentials } from '#native';

import { getClockOffset } from './clockSkew';

export interface UnsignedRequest {
  method: string;
  host: string;
  /** With its query, as it is sent. */
  path: string;
  headers: Record<string, string>;
  body?: string;
}

interface SigningOptions {
  credentials: IdenzaCredentials;
  region: string;
  /** The name under which the receiver checks signatures. Left out, that of our REST services. */
  service?: string;
  /** For a file on its way to storage, which the phone sends by its path: only the rest is signed. */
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

/** The request's headers with those of its signature, which is made with the corrected clock. */
export async function signRequest(
  { method, host, path: pathAndQuery, headers, body }: UnsignedRequest,
  { credentials, region, service = 'execute-api', isBodyUnread = false }: SigningOptions,
): Promise<Record<string, string>> {
  const signingDate = new Date(Date.now() + getClockOffset());
  const [path = '', ...queryParts] = pathAndQuery.split('?');
  const query = parseQuery(queryParts.join('?'));

  // The signing library is large, and many starts never need it.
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

  // The host is signed, but it's the phone that sends this header.
  const { host: _, ...signedHeaders } = signed.headers;
  return signedHeaders;
}
