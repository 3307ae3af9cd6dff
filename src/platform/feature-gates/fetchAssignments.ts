import * as v from 'valibot';

import { AccountAuthentication, Authentication } from '#platform/authentication';
import {
  ANSWER_LIMIT_MS,
  askService,
  buildSettings,
  createCustomError,
  describeError,
  giveUpAfter,
  HttpStatusCode,
  ifReadable,
  isKnownToBeOffline,
  parseJson,
} from '#platform/utilities';

const Names = v.array(v.string());

/**
 * The schema of the service's answer. It also has to read its own output, which is stored for the
 * next start.
 */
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

/** The gating service's data for one account. */
export type Assignments = v.InferOutput<typeof AssignmentsSchema>;

/** The phone is offline, or the service doesn't answer, refuses or gives an unreadable answer. */
const GatingServiceError = createCustomError('GatingServiceError');

async function request(signal: AbortSignal): Promise<Response> {
  const token = await AccountAuthentication.getAccountAccessToken();
  const headers = { Authorization: `Bearer ${token}` };
  return askService(`${buildSettings.get('gatingEndpoint')}/assignments`, { headers, signal });
}

async function readAnswer(signal: AbortSignal): Promise<string> {
  let response = await request(signal);
  if (response.status === HttpStatusCode.FORBIDDEN) {
    await Authentication.invalidateTokenCache();
    response = await request(signal);
  }
  if (!response.ok) throw new Error(`It answered with status ${response.status}.`);
  return response.text();
}

export const isOnline = async () => !(await isKnownToBeOffline());

/** Loads the data of the signed-in account. Undefined if there is none. */
export async function fetchAssignments(): Promise<Assignments | undefined> {
  if (!(await Authentication.isLoggedIn())) return undefined;
  if (!(await isOnline())) throw new GatingServiceError('The phone is offline.');

  const text = await giveUpAfter(ANSWER_LIMIT_MS, readAnswer).catch((error: unknown) => {
    throw new GatingServiceError(`The gating service failed: ${describeError(error)}`, error);
  });

  const assignments = parseJson(text, AssignmentsSchema);
  if (!assignments) throw new GatingServiceError("The gating service's answer can't be read.");
  return assignments;
}
