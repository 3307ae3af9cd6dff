import { dispatch, getActionCreators } from '#core/store';
import { NocturoYVSNativeModule } from '#native';
import { getErrorCode } from '#platform/utilities';

import {
  checkIfBluetoothPermissionProvided,
  checkIfLocationEnabledAndBluetoothPermissionsAllowed,
} from '../../discovery/permissions';
import { associate } from '../../wifi/associate';
import { OPEN } from '../../wifi/validatePassword';
import type { Effect, SetUpEvent } from '../machine/SetUpEvent';
import type { SetUpFailure, SetUpState } from '../machine/SetUpState';
import { wifiPassword } from '../wifiPassword';
import { log, reportMilestone } from './telemetry';

type Outcome = SetUpEvent | undefined;

/**
 * Runs a check. If that fails, the set-up continues, because the search itself will report what is
 * missing.
 */
async function check(question: () => Promise<boolean>): Promise<Outcome> {
  const isGranted = await question().catch(() => true);
  return { type: 'permissionChecked', isGranted };
}

/**
 * Calls the native module. An error's message may quote the call with the password, so only its
 * code is read.
 */
async function call(
  name: string,
  request: () => Promise<void>,
  failure: SetUpFailure = 'notConnected',
): Promise<Outcome> {
  try {
    await request();
    return undefined;
  } catch (error) {
    const code = getErrorCode(error);
    log.error(`Error while ${name}: ${code}`);
    return code === 'BLUETOOTH_UNAVAILABLE'
      ? { type: 'bluetoothMissed' }
      : { type: 'stepFailed', failure };
  }
}

async function addToAccount({ known }: SetUpState): Promise<Outcome> {
  const failure = known ? await associate(known.serialNumber) : 'noSerialNumber';
  return failure ? { type: 'stepFailed', failure } : { type: 'associated' };
}

export interface SetUpEnds {
  /**
   * Called after the last step. Until it has resolved, a restart returns to the end of the set-up.
   */
  onComplete: () => void | Promise<void>;
  /** Called when the person goes back from the first page, or gives up after a failure. */
  onLeave: () => void;
}

/** Runs an effect, and answers its event if the set-up needs one. */
export async function runEffect(
  effect: Effect,
  before: SetUpState,
  state: SetUpState,
  { onComplete, onLeave }: SetUpEnds,
): Promise<Outcome> {
  switch (effect.type) {
    // These checks have no time limit, because the phone may ask the person.
    case 'checkBluetooth':
      return check(checkIfBluetoothPermissionProvided);
    case 'checkLocation':
      return check(checkIfLocationEnabledAndBluetoothPermissionsAllowed);
    case 'search':
      return call('discovering devices', () => NocturoYVSNativeModule.discoverDevices());
    case 'connect': {
      const { productIndex, deviceIdentity } = effect.device;
      return call('connecting device', () =>
        NocturoYVSNativeModule.chooseDevice(productIndex, deviceIdentity),
      );
    }
    case 'join': {
      const { ssid, keyManagement } = effect.network;
      // An open network needs no password, though one may have been typed before.
      const password = keyManagement === OPEN ? '' : wifiPassword.value;
      return call(
        'provisioning device',
        () =>
          NocturoYVSNativeModule.provisionDevice(ssid, password, keyManagement, effect.shouldSave),
        'notJoined',
      );
    }
    case 'associate':
      return addToAccount(state);
    case 'forgetPassword':
      wifiPassword.next('');
      return undefined;
    case 'noteSideOfBed':
      dispatch(getActionCreators().setNocturoSideOfBedinfo(effect.side));
      return undefined;
    case 'noteSerialNumber':
      dispatch(getActionCreators().setNocturoDSN(effect.serialNumber));
      return undefined;
    case 'report':
      reportMilestone(effect.milestone, before, effect.code);
      return undefined;
    case 'complete':
      reportMilestone('completed', state);
      await onComplete();
      return undefined;
    case 'leave':
      onLeave();
      return undefined;
  }
}
