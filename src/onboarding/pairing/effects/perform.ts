import {
  Connectivity,
  KeyExchange,
  setStoredAccessoryStatus,
  type Accessory,
} from '#connectivity/accessory';
import { isAndroid } from '#native';
import { logFailure } from '#onboarding/progress';

import { meetsKeyRequirements } from '../machine/bandRules';
import type { PairingState } from '../machine/PairingState';
import type { Effect, EventData, PairingEvent } from '../machine/vocabulary';
import { executePostLinkActions } from './executePostLinkActions';
import { REPORTS } from './reports';
import { log } from './telemetry';
import { noteUnstoredBand, releaseUnstoredBand } from './unstoredBand';

/** What the page needs from its workflow. */
export interface WorkflowActions {
  /** Opens the page that asks for Bluetooth, location or a permission, if one is missing. */
  checkPhone: () => Promise<void>;
  goToNextPage: () => Promise<void>;
}

/**
 * The events that follow if the phone refuses a call. They are the same as for a reported failure.
 */
export const ON_REFUSAL: Partial<Record<Effect['type'], PairingEvent>> = {
  startScan: { type: 'scanFailed' },
  bond: { type: 'bondFailed' },
  connect: { type: 'sessionFailed' },
  link: { type: 'linkFailed' },
};

async function bond(band: Accessory | undefined): Promise<Accessory> {
  if (band && isAndroid()) await Connectivity.clearAccessoryKeys(band);
  return Connectivity.bondAccessory(band ?? null);
}

async function findKeys(band: Accessory): Promise<PairingEvent | void> {
  const keys = await KeyExchange.queryKeyAvailabilityState(band);
  // Any other answer may be older than the exchange that has just begun.
  if (meetsKeyRequirements(keys)) return { type: 'keysChanged', keys };
}

async function link(band: Accessory): Promise<void> {
  await noteUnstoredBand(band).catch(logFailure('Noting the band'));
  await Connectivity.linkAccessory(band);
}

async function findStanding(band: Accessory): Promise<EventData['connectionFound']['standing']> {
  const connected = await Connectivity.getConnectedAccessories();
  const isConnected =
    connected.some(({ identifier }) => identifier === band.identifier) &&
    (await Connectivity.getAccessoryStatus(band)) === 'Connected';
  if (!isConnected) {
    log.warn('Recovery: Coming back from background. No connected accessories');
    return 'gone';
  }

  log.warn('Recovery: Attempting to link with connected accessory');
  // A band can have keys and a connection without being on the account.
  if ((await Connectivity.getDeviceConfiguration(band)).needsSetup) return 'connected';
  setStoredAccessoryStatus('Connected');
  return 'linked';
}

/** Carries out an effect. Returns the event that follows, if there is one. */
export async function perform(
  effect: Effect,
  state: PairingState,
  workflow: WorkflowActions,
): Promise<PairingEvent | void> {
  switch (effect.type) {
    case 'report':
      return REPORTS[effect.milestone](state.accessoryToConnect);
    case 'startScan':
      return Connectivity.startScan();
    case 'cancelScan':
      return Connectivity.cancelScan();
    case 'bond':
      return { type: 'bonded', band: await bond(effect.band) };
    case 'connect':
      return Connectivity.connectAccessory(effect.band);
    case 'findKeys':
      return findKeys(effect.band);
    case 'link':
      return link(effect.band);
    case 'findConnection':
      return { type: 'connectionFound', standing: await findStanding(effect.band) };
    case 'executePostLinkActions':
      return { type: 'checked', result: await executePostLinkActions(effect.band) };
    case 'disconnect':
      return Connectivity.disconnectAccessory(effect.band);
    case 'releaseUnstoredBand':
      return releaseUnstoredBand();
    case 'checkPhone':
    case 'goToNextPage':
      return workflow[effect.type]();
  }
}
