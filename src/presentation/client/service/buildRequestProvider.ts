/*
 * Builds the POST requests for the service, identified by a token or, at stages without tokens, by
 * the developer's alias.
 */
import { getAccessToken } from './getAccessToken';
import { type PresentationServiceEndpoint, ZpcConfig } from './ZpcConfig';

export type RequestProvider = (externalRequestId: string) => { url: string; init: RequestInit };

/** Prepares a request. The token is fetched once, so all attempts use the same. */
export async function buildRequestProvider(
  path: string,
  request: object,
  { uri, requiresAuth }: PresentationServiceEndpoint,
): Promise<RequestProvider> {
  const body = JSON.stringify(request);
  const credentials: Record<string, string> = requiresAuth
    ? { map: await getAccessToken() }
    : { alias: ZpcConfig.getAlias() };

  // Only the id differs between calls. The body is already text, so later changes to the request
  // object don't reach it.
  return (externalRequestId) => ({
    url: `${uri}/${path}`,
    init: {
      method: 'POST',
      headers: { ...credentials, 'external-request-id': externalRequestId },
      body,
    },
  });
}
