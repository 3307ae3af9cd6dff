// The second half of the start, which the sign-in page doesn't need.
import { getStoredAccessory } from '#connectivity/accessory';
import { hasUserCompletedOobe } from '#connectivity/onboarding-status';
import { hasBeenSeen } from '#core/lifecycle';
import { getManifests } from '#core/manifest';
import { undoUnprovenPerson } from '#platform/persons';
import { describeError, Log, ONE_SECOND_MS, timeout } from '#platform/utilities';

import { runLogged } from '../runUnawaited';
import type { startAccountServices } from './accountServices';

/**
 * The time limit for preparing the domains, so that one that hangs doesn't block the application.
 */
const PREPARATION_LIMIT_MS = 5 * ONE_SECOND_MS;

type AccountServices = ReturnType<typeof startAccountServices>;

let services: Promise<AccountServices> | undefined;
let domains: Promise<unknown> | undefined;

async function loadServices(): Promise<AccountServices> {
  try {
    return (await import('./accountServices')).startAccountServices();
  } catch (error) {
    // The next call tries again.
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

/**
 * Requests the first figures right before home is drawn, as drawing takes about as long as the
 * answers.
 */
export async function requestFirstFigures(): Promise<void> {
  if (!(await hasUserCompletedOobe())) return;
  for (const { name, requestFirstFigures: request } of getManifests()) {
    if (request) void runLogged(`Requesting the first figures of ${name}`, request);
  }
}

/**
 * Returns the services for accounts. The first call starts them, and also every domain's `prepare`.
 */
export function getAccountServices(): Promise<AccountServices> {
  services ??= loadServices();
  domains ??= timeout(prepareDomains(), PREPARATION_LIMIT_MS).catch((error: unknown) =>
    Log.error('App', `The preparation has not completed: ${describeError(error)}`),
  );
  return services;
}

/**
 * Prepares the application for an account. Sign-in, onboarding and home wait for this. Rejects if
 * the services can't be loaded, or if the current person's proof of identity was interrupted.
 */
export async function prepareForAccount(): Promise<void> {
  await undoUnprovenPerson();
  const { finishDeletion } = await getAccountServices();
  // An interrupted deletion is finished first, so that the deleted data neither show nor are sent.
  await Promise.all([domains, runLogged('Finishing a deletion', () => finishDeletion(domains))]);
}

/**
 * Prepares the application if there's a band. This doesn't wait for a screen, as the phone may have
 * started the application for the band alone.
 */
export async function prepareIfBandIsStored(): Promise<void> {
  if (!(await getStoredAccessory())) return;
  await prepareForAccount();
  // If somebody is looking, the main experience does this after home has shown its figures.
  if (hasBeenSeen() || !(await hasUserCompletedOobe())) return;
  await (await import('./receiveFromBand')).receiveFromBand();
}
