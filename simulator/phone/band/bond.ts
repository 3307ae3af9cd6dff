import type { Accessory } from '#native';

import { createSystemPrompt } from '../bridge/createSystemPrompt';
import { appState } from '../modules/appState';
import { platform } from '../modules/platform';
import { isOnAir } from './BandState';
import { failure, requireBand, requireBluetooth } from './reachBand';
import { dispatch, readBand } from './runBands';
import { wait } from './wait';

const BOND_MS = 1000;

/** iOS's own list of the bands near by. */
export const accessoryChoice = createSystemPrompt<void, Accessory | 'cancel'>('accessoryChoice');

/** Android has had companion devices since API level 26. */
export function supportsCompanionDevices(): boolean {
  const { name, version } = platform.current();
  return name === 'android' && version >= 26;
}

async function letPersonChoose(): Promise<Accessory> {
  if (platform.current().name !== 'ios') throw failure('UNKNOWN_ACCESSORY');

  const choice = await appState.whileCovered(accessoryChoice.ask());
  if (choice === 'cancel') throw failure('BOND_DECLINED');
  return choice;
}

export async function bond(accessory: Accessory | null): Promise<Accessory> {
  requireBluetooth();
  const identity = requireBand(accessory ?? (await letPersonChoose()));

  // The phone has the person confirm it.
  await appState.whileCovered(wait(BOND_MS));
  requireBluetooth();
  if (!isOnAir(readBand(identity))) throw failure('OUT_OF_REACH');

  dispatch(identity, { type: 'bonded', isCompanion: supportsCompanionDevices() });
  return identity.accessory;
}
