import type {
  DeviceAccessModuleContract,
  DeviceCapabilitiesModule,
  DeviceDiscoveryModule,
  DeviceErrorCode,
  DeviceIdentifier,
  DeviceInformationStoreModule,
  DeviceRecord,
} from '#native';
import {
  BEDSIDE_TYPE,
  deregisterDevice,
  devicesOf,
  isBedsideOnline,
  registerDevice,
  setBedsideOnline,
  type AccountDevice,
} from '#simulator/people';
import { simulatedState } from '#simulator/state';

import { findModel } from '../band/models';
import { BEDSIDE } from '../bedside/models';
import { nativeError } from '../bridge/nativeError';
import { simulateModule } from '../bridge/simulateModule';
import { authentication } from './authentication';
import { network } from './network';

const BEDSIDE_DEVICE: DeviceIdentifier = {
  namespace: BEDSIDE_TYPE,
  identifier: BEDSIDE.serialNumber,
};
/**
 * The bedside device's software version. It supports captions, and a brightness beside the adaptive
 * one.
 */
const BEDSIDE_SOFTWARE = '312000100';

const reachability = simulatedState('phone.devices.reachability', () => 'OK');
const otherCapabilities = simulatedState<Partial<Record<string, string[]>>>(
  'phone.devices.capabilities',
  () => ({ [BEDSIDE_TYPE]: ['Bedside', 'Accessibility.Captions.SayraCaptions'] }),
);

const failure: (code: DeviceErrorCode) => Error = nativeError;

function capabilitiesOf(deviceType: string): string[] {
  return otherCapabilities.get()[deviceType] ?? findModel(deviceType)?.capabilities ?? [];
}

function requireNetwork() {
  if (!network.isOnline()) throw failure('NETWORK_ERROR');
}

/** The signed-in account's devices, or none while nobody is signed in. */
function accountDevices(): AccountDevice[] {
  const account = authentication.signedInAccount();
  return account ? devicesOf(account.id) : [];
}

function list(): DeviceRecord[] {
  return accountDevices().map(({ namespace, identifier }) => ({
    namespace,
    identifier,
    capabilities: capabilitiesOf(namespace),
  }));
}

function findDevice({ namespace, identifier }: DeviceIdentifier): AccountDevice | undefined {
  return accountDevices().find(
    (device) => device.namespace === namespace && device.identifier === identifier,
  );
}

function detailsOf(device: AccountDevice | undefined) {
  if (!device) throw failure('UNKNOWN_DEVICE');
  const { deviceAccountId, deviceSoftwareVersion } = device;
  return { deviceAccountId, deviceSoftwareVersion };
}

function add({ namespace, identifier } = BEDSIDE_DEVICE, joinedAt?: number): AccountDevice {
  const account = authentication.signedInAccount();
  if (!account) throw failure('NOT_LOGGED_IN');
  const deviceSoftwareVersion = namespace === BEDSIDE_TYPE ? BEDSIDE_SOFTWARE : '1.0.0';
  const device = { accountId: account.id, namespace, identifier, deviceSoftwareVersion, joinedAt };
  return findDevice(device) ?? registerDevice(device);
}

const PROMISED_OF_DEVICES = [{ namespace: true, identifier: true, capabilities: true }] as const;

simulateModule<DeviceInformationStoreModule>(
  'DeviceInformationStore',
  {
    getDevices: async () => list(),
    async refreshAndGetDevices() {
      requireNetwork();
      return list();
    },
    getDeviceDetails: async (device) => detailsOf(findDevice(device)),
  },
  { promises: { getDevices: PROMISED_OF_DEVICES, refreshAndGetDevices: PROMISED_OF_DEVICES } },
);

simulateModule<DeviceDiscoveryModule>('DeviceDiscovery', {
  async reportDiscovery(device) {
    requireNetwork();
    return { deviceDetails: detailsOf(add(device, Date.now())) };
  },
});

simulateModule<DeviceCapabilitiesModule>('DeviceCapabilities', {
  getDevicesWithCapability: async (capability) =>
    list()
      .filter(({ capabilities }) => capabilities.includes(capability))
      .map(({ namespace, identifier }) => ({ deviceType: namespace, serialNumber: identifier })),
  supportsCapabilityForDevice: async ({ deviceType }, capability) =>
    capabilitiesOf(deviceType).includes(capability),
});

simulateModule<DeviceAccessModuleContract>('DeviceAccess', {
  async getWifiDeviceInformation({ deviceType, serialNumber }) {
    requireNetwork();
    const device = findDevice({ namespace: deviceType, identifier: serialNumber });
    const isAway = reachability.get() === 'OK' && !isBedsideOnline();
    const value = isAway ? 'UNREACHABLE' : reachability.get();
    const properties = [{ name: 'reachability', value: { value } }];
    return {
      id: detailsOf(device).deviceAccountId,
      features: [{ name: 'connectivity', properties }],
    };
  },
});

/** The signed-in account's devices. A band joins them when it is linked. */
export const devices = {
  list,
  /**
   * Adds a device other than a band, as if it had always been there. By default it's the bedside
   * device.
   */
  add: (device?: DeviceIdentifier) => add(device),
  remove: ({ identifier } = BEDSIDE_DEVICE) => deregisterDevice(identifier),
  /**
   * Sets how the bedside device is reached: "OK", "UNREACHABLE", or any text. Until it is back, it
   * keeps its nights.
   */
  setReachability(value: string) {
    reachability.set(value);
    setBedsideOnline(value !== 'UNREACHABLE');
  },
  /** Replaces the capabilities of all devices of this type. */
  setCapabilities: (deviceType: string, capabilities: string[]) =>
    otherCapabilities.update((all) => ({ ...all, [deviceType]: capabilities })),
};
