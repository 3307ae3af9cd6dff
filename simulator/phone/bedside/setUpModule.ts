import type {
  NativeDiscoveredDevices,
  NativeProvisioningDetails,
  NativeSetupError,
  NocturoSetupCallErrorCode,
  NocturoSetupEvents,
  NocturoYVSNativeModuleContract,
  SetupFailureCode,
  WifiConnectionErrorCode,
} from '#native';
import { bedsidePower, bedsideWifi, findRegistered } from '#simulator/people';
import { keepPromised, type Promised } from '#simulator/promises';
import { simulatedState } from '#simulator/state';
import { takeStep } from '#simulator/steps';

import { findObstacle } from '../band/reachBand';
import { wait } from '../band/wait';
import { nativeError } from '../bridge/nativeError';
import { onKill } from '../bridge/runningApplication';
import { simulateModule } from '../bridge/simulateModule';
import { authentication } from '../modules/authentication';
import { devices } from '../modules/devices';
import { BEDSIDE_MODELS, type BedsideModel } from './models';
import { findWifiFault, lookForNetworks, savePassword } from './wifiNetworks';

const REPORT_MS = 2000;
const CONNECT_MS = 1500;
const LOOK_MS = 1000;
const JOIN_MS = 3000;

/** The device's own steps, which can be stopped, refused or silenced. */
export const bedsideSteps = {
  connect: 'BedsideDevice.connect',
  lookForNetworks: 'BedsideDevice.lookForNetworks',
  joinWifi: 'BedsideDevice.joinWifi',
};

interface Session {
  phase: 'idle' | 'searching' | 'connecting' | 'connected' | 'joining';
  /** The devices in the latest report. The application names them by their places in it. */
  reported: readonly BedsideModel[];
  device?: BedsideModel;
}

const NOTHING: Session = { phase: 'idle', reported: [] };

const session = simulatedState<Session>('phone.bedsideSetUp', () => NOTHING, { fleeting: true });
const reports = simulatedState('phone.bedsideSetUp.reports', () => 0, { fleeting: true });
const near = simulatedState<Partial<Record<string, boolean>>>('phone.bedsideNear', () => ({}));

const failure: (code: NocturoSetupCallErrorCode) => Error = nativeError;

export const isNear = ({ serialNumber, isNearAtFirst }: BedsideModel) =>
  near.get()[serialNumber] ?? isNearAtFirst;

export const setNear = ({ serialNumber }: BedsideModel, isInReach: boolean) =>
  near.update((all) => ({ ...all, [serialNumber]: isInReach }));

const canBeReached = (model: BedsideModel) =>
  bedsidePower.isPluggedIn() &&
  isNear(model) &&
  bedsideWifi.isInSetUpMode(model.serialNumber) &&
  findObstacle() === undefined;

function requireBluetooth() {
  if (findObstacle()) throw failure('BLUETOOTH_UNAVAILABLE');
}

const NETWORKS = [{ ssid: true, keyManagement: true, signalStrength: true }] as const;
/** The phone is free to choose which field of a failure holds its code. */
const PROMISES: Partial<Record<keyof NocturoSetupEvents, Promised>> = {
  NocturoDiscoveredDevices: {
    discoveredDevices: [{ advertisedName: true, deviceIdentity: true, productIndex: true }],
  },
  NocturoProvisioningDetails: {
    configuredNetworks: NETWORKS,
    unrecognizedNetworks: NETWORKS,
    deviceDetails: { deviceSerialNumber: true },
  },
  NocturoSetupFailure: {},
  NocturoWifiConnectionError: {},
};

/**
 * Sends an event. Its payload is a text, because the bridge could leave out fields of an object.
 */
function tell<Payload>(eventName: keyof NocturoSetupEvents, payload: Payload) {
  emit(eventName, JSON.stringify(keepPromised(payload, PROMISES[eventName] ?? true)));
}

function fail(errorCode: SetupFailureCode) {
  session.set(NOTHING);
  tell<NativeSetupError<SetupFailureCode>>('NocturoSetupFailure', { errorCode });
}

/**
 * Whether this search is still the current one. After a new search, a kill or a reset, nobody waits
 * for its events.
 */
const isCurrent = (own: Session) => session.get() === own;

function begin(next: Session): Session {
  session.set(next);
  return next;
}

async function search() {
  begin({ phase: 'searching', reported: [] });
  while (session.get().phase === 'searching') {
    const own = session.get();
    await wait(REPORT_MS);
    if (!isCurrent(own)) return;
    reports.update((count) => count + 1);
    const found = BEDSIDE_MODELS.filter(canBeReached);
    const reported = reports.get() % 2 === 0 ? found.toReversed() : found;
    begin({ phase: 'searching', reported });
    if (reported.length === 0) continue;
    tell<NativeDiscoveredDevices>('NocturoDiscoveredDevices', {
      discoveredDevices: reported.map(({ advertisedName, deviceIdentity }, productIndex) => ({
        advertisedName,
        deviceIdentity,
        productIndex,
      })),
    });
  }
}

async function describeNetworks(own: Session, device: BedsideModel) {
  try {
    await takeStep(bedsideSteps.lookForNetworks, () => wait(LOOK_MS));
  } catch {
    if (isCurrent(own)) fail('CONNECTION_LOST');
    return;
  }
  if (!isCurrent(own)) return;
  if (!canBeReached(device)) {
    fail('CONNECTION_LOST');
    return;
  }
  reports.update((count) => count + 1);
  tell<NativeProvisioningDetails>('NocturoProvisioningDetails', {
    ...lookForNetworks(reports.get()),
    deviceDetails: { deviceSerialNumber: device.serialNumber },
  });
}

async function connect(device: BedsideModel | undefined, deviceIdentity: string) {
  const own = begin({ phase: 'connecting', reported: [] });
  try {
    await takeStep(bedsideSteps.connect, () => wait(CONNECT_MS));
  } catch {
    if (isCurrent(own)) fail('CONNECTION_LOST');
    return;
  }
  if (!isCurrent(own)) return;

  const owner = device && findRegistered(device.serialNumber)?.accountId;
  if (device?.deviceIdentity !== deviceIdentity || !canBeReached(device)) fail('DEVICE_NOT_FOUND');
  else if (owner && owner !== authentication.signedInAccount()?.id) fail('DEVICE_REFUSED');
  else await describeNetworks(begin({ phase: 'connected', reported: [], device }), device);
}

async function join(device: BedsideModel, name: string, networkKey: string, isSaved: boolean) {
  const own = begin({ phase: 'joining', reported: [], device });
  tell('NocturoInProgress', {});

  let errorCode: WifiConnectionErrorCode | undefined;
  try {
    await takeStep(bedsideSteps.joinWifi, () => wait(JOIN_MS));
    errorCode = findWifiFault(name, networkKey);
  } catch {
    errorCode = 'UNKNOWN_ERROR';
  }

  // The device joins on its own, even when the application is gone by now.
  if (!errorCode) {
    bedsideWifi.join(device.serialNumber, name);
    // The device may have been out of reach of its former network.
    devices.setReachability('OK');
    if (isSaved && networkKey) savePassword(name, networkKey);
  }
  if (!isCurrent(own)) return;
  if (errorCode) {
    begin({ phase: 'connected', reported: [], device });
    tell<NativeSetupError<WifiConnectionErrorCode>>('NocturoWifiConnectionError', { errorCode });
  } else {
    session.set(NOTHING);
    tell('NocturoSetupComplete', {});
    tell('NocturoIdle', {});
  }
}

const { emit } = simulateModule<NocturoYVSNativeModuleContract, NocturoSetupEvents>(
  'NocturoYVSNativeModule',
  {
    async discoverDevices() {
      requireBluetooth();
      void search();
    },

    async chooseDevice(productIndex, deviceIdentity) {
      requireBluetooth();
      const { phase, device, reported } = session.get();
      if (phase === 'connecting' || phase === 'joining') throw failure('BUSY');
      if (phase === 'connected' && device?.deviceIdentity === deviceIdentity) {
        void describeNetworks(session.get(), device);
      } else {
        void connect(reported[productIndex], deviceIdentity);
      }
    },

    async provisionDevice(ssid, networkKey, _keyManagement, isSavePasswordEnabled) {
      requireBluetooth();
      const { phase, device } = session.get();
      if (phase === 'joining') throw failure('BUSY');
      if (phase !== 'connected' || !device || !canBeReached(device)) throw failure('NOT_CONNECTED');
      void join(device, ssid, networkKey, isSavePasswordEnabled);
    },
  },
);

onKill(() => session.set(NOTHING));
