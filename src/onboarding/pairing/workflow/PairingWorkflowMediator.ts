import { hasUserSkippedStoredAccessoryPairing } from '#connectivity/accessory';
import type { PageHandle } from '#core/navigation';
import {
  shouldShowEnableBluetoothPage,
  shouldShowEnableBluetoothPermissionsPage,
  shouldShowEnableLocationPage,
  shouldShowPairingTutorialPage,
  type PairingStepData,
} from '#onboarding/pairing-help';
import {
  logFailure,
  mayMove,
  moveWhenOnline,
  type OobeWorkflowMediator,
} from '#onboarding/progress';

import type { PairingPageName } from './PairingPageName';

type PairingWorkflowMediator = OobeWorkflowMediator<PairingPageName, PairingStepData>;
type Detour = readonly [page: PairingPageName, isNeeded: () => Promise<boolean>];

/**
 * The pages for missing requirements. The order matters: the permissions depend on location, and
 * without them Bluetooth may seem to be off.
 */
const PHONE_DETOURS: Detour[] = [
  ['EnableLocation', shouldShowEnableLocationPage],
  ['EnableBluetoothPermissions', shouldShowEnableBluetoothPermissionsPage],
  ['EnableBluetooth', shouldShowEnableBluetoothPage],
];
const ALL_DETOURS: Detour[] = [
  ...PHONE_DETOURS,
  ['PairingTutorial', shouldShowPairingTutorialPage],
];

/**
 * Finds the first page that is needed. If a check fails, it's skipped, so that the person can still
 * try to pair.
 */
async function findDetour(detours: Detour[]): Promise<PairingPageName | undefined> {
  for (const [name, isNeeded] of detours) {
    if (await isNeeded().catch(logFailure(`Checking for ${name}`))) return name;
  }
  return undefined;
}

/** Replaces the present page, so that going back always leads to device selection. */
async function navigateTo(page: PageHandle, name: PairingPageName): Promise<void> {
  if ((await mayMove()) && page.isFocused()) page.replace(name);
}

export function createPairingWorkflowMediator(complete: () => void): PairingWorkflowMediator {
  async function start(page: PageHandle) {
    if (await hasUserSkippedStoredAccessoryPairing().catch(logFailure('Reading the skip flag'))) {
      complete();
      return;
    }
    const next = (await findDetour(ALL_DETOURS)) ?? 'Pairing';
    await moveWhenOnline(page, () => page.replace(next));
  }

  async function moveOn(from: PairingPageName, page: PageHandle) {
    // The same page must not open again, even if the tutorial's flag couldn't be stored.
    const others = ALL_DETOURS.filter(([name]) => name !== from);
    await navigateTo(page, (await findDetour(others)) ?? 'Pairing');
  }

  /**
   * Checks the requirements when the pairing page starts, and whenever the phone refuses to scan.
   */
  async function ensurePhoneIsReady(page: PageHandle) {
    const detour = await findDetour(PHONE_DETOURS);
    if (detour) await navigateTo(page, detour);
  }

  return {
    async send(from, event, data) {
      if (from === 'Pairing' && event === 'onStepComplete') return complete();
      if (!data) return undefined;

      const { page } = data;
      if (event === 'onStepGoBack') return page.goBack();
      if (event === 'onStepInitialize')
        return from === 'Pairing' ? ensurePhoneIsReady(page) : undefined;
      return from === 'PairingWorkflowStart' ? start(page) : moveOn(from, page);
    },
  };
}
