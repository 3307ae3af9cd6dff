// The second half of the start: all that the sign-in page can do without.
import { getStoredAccessory } from '#connectivity/accessory';
import { hasUserCompletedOobe } from '#connectivity/onboarding-status';
import { hasBeenSeen } from '#core/lifecycle';
import { getManifests } from '#core/manifest';
import { undoUnprovenPerson } from '#platform/persons';
import { describeError, Log, ONE_SECOND_MS, timeout } from '#platform/utilities';

import { runLogged } from '../runUnawaited';
import type { startAccountServices } from './accountServices';

/** One domain that hangs must not lock everybody out. */
const PREPARATION_LIMIT_MS = 5 * ONE_SECOND_MS;

type AccountServices = ReturnType<typeof startAccountServices>;

let services: Promise<AccountServices> | undefined;
let domains: Promise<unknown> | undefined;

async function loadServices(): Promise<AccountServices> {
  try {
    return (await import('./accountServices')).startAccountServices();
  } catch (error) {
    // The next to ask tries again.
    services = undefined;
    throw error;
  }
}

function prepareDomains(): Promise<unknown> {
  return Promise.all(
    getManifests().map(
      async ({ name, prepare }) => prepare && runLogged(`Preparing ${name}`, prepare),
    ),
  );
}

/** Right before home is drawn, which takes about as long as the service's answers. */
export async function requestFirstFigures(): Promise<void> {
  if (!(await hasUserCompletedOobe())) return;
  for (const { name, requestFirstFigures: request } of getManifests()) {
    if (request) void runLogged(`Requesting the first figures of ${name}`, request);
  }
}

/** The first call starts them, and begins every domain's `prepare`. */
export function getAccountServices(): Promise<AccountServices> {
  services ??= loadServices();
  domains ??= timeout(prepareDomains(), PREPARATION_LIMIT_MS).catch((error: unknown) =>
    Log.error('App', `The preparation has not completed: ${describeError(error)}`),
  );
  return services;
}

/**
 * No sign-in, onboarding or home comes before this. Rejects if the services can't be loaded, or if
 * somebody would be current whose proof was cut short.
 */
export async function prepareForAccount(): Promise<void> {
  await undoUnprovenPerson();
  const { finishDeletion } = await getAccountServices();
  // What somebody has deleted neither shows again nor is sent.
  await Promise.all([domains, runLogged('Finishing a deletion', () => finishDeletion(domains))]);
}

/** The band doesn't wait for a screen: the phone may have started the application for it alone. */
export async function prepareIfBandIsStored(): Promise<void> {
  if (!(await getStoredAccessory())) return;
  await prepareForAccount();
  // Else the main experience does it, once home shows its figures.
  if (hasBeenSeen() || !(await hasUserCompletedOobe())) return;
  await (await import('./receiveFromBand')).receiveFromBand();
}
