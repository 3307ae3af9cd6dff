import * as v from 'valibot';

import { AccountAuthentication, Authentication } from '#platform/authentication';
import {
  buildSettings,
  createCustomError,
  DEFAULT_NON_ARVEX_TIMEOUT_MILLIS,
  describeError,
  fetchWithTimeoutAndRetry,
  HttpStatusCode,
  HttpStatusError,
  ifReadable,
  isKnownToBeOffline,
  parseJson,
  timeout,
} from '#platform/utilities';

const Names = v.array(v.string());

/** It also reads its own output, which is kept for the next start. */
export const AssignmentsSchema = v.object({
  treatments: v.pipe(
    v.record(v.string(), ifReadable(v.string())),
    v.transform((treatments): Readonly<Record<string, string>> => {
      const entries = Object.entries(treatments);
      return Object.fromEntries(
        entries.flatMap(([name, treatment]) => (treatment ? [[name, treatment]] : [])),
      );
    }),
  ),
  programs: Names,
  pools: Names,
  accessTypes: Names,
  opaqueContext: v.optional(v.string()),
});

/** All that the gating service holds for one account. */
export type Assignments = v.InferOutput<typeof AssignmentsSchema>;

/** The phone is offline, or the service is silent, refuses or can't be understood. */
const GatingServiceError = createCustomError('GatingServiceError');

async function request(): Promise<Response> {
  const token = await AccountAuthentication.getAccountAccessToken();
  return fetchWithTimeoutAndRetry({
    url: `${buildSettings.get('gatingEndpoint')}/assignments`,
    requestInit: { headers: { Authorization: `Bearer ${token}` } },
    // Nobody waits that long for it, but an answer that is on its way still counts.
    timeoutMillis: DEFAULT_NON_ARVEX_TIMEOUT_MILLIS,
    maxAttempts: 1,
  });
}

async function requestWithGoodToken(): Promise<Response> {
  try {
    return await request();
  } catch (error) {
    const isTokenRefused =
      error instanceof HttpStatusError && error.status === HttpStatusCode.FORBIDDEN;
    if (!isTokenRefused) throw error;

    await Authentication.invalidateTokenCache();
    return request();
  }
}

export const isOnline = async () => !(await isKnownToBeOffline());

/** Those of the account that is signed in; nothing if none is. */
export async function fetchAssignments(): Promise<Assignments | undefined> {
  if (!(await Authentication.isLoggedIn())) return undefined;
  if (!(await isOnline())) throw new GatingServiceError('The phone is offline.');

  const text = await requestWithGoodToken()
    .then((response) => timeout(response.text(), DEFAULT_NON_ARVEX_TIMEOUT_MILLIS))
    .catch((error: unknown) => {
      throw new GatingServiceError(`The gating service failed: ${describeError(error)}`, error);
    });

  const assignments = parseJson(text, AssignmentsSchema);
  if (!assignments) throw new GatingServiceError("The gating service's answer can't be read.");
  return assignments;
}
