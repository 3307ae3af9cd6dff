import type {
  Accessory,
  ConnectivityMetricsModule,
  ConnectivityModule,
  KeyExchangeModule,
} from '#native';

import { simulateModule } from '../bridge/simulateModule';
import { recordTimer } from '../modules/metrics';
import { network } from '../modules/network';
import { permissions } from '../modules/permissions';
import { platform } from '../modules/platform';
import type { BandEvent } from './BandEvent';
import { bandOperations } from './bandOperations';
import { isConnected, NEW_BAND, sessionStatusOf, type BandState } from './BandState';
import { bond, supportsCompanionDevices } from './bond';
import { ALL_BANDS, findBand, findModel, SUPPORTED_FIRMWARE } from './models';
import { radio } from './radio';
import { failure, requireBand, requireBluetooth, requireBonded } from './reachBand';
import { dispatch, readBand } from './runBands';
import { endScan, startScan } from './scanner';

/** The phone's record of a band. An unknown band counts as a new one out of reach. */
function recall(accessory: Accessory): BandState {
  const identity = findBand(accessory);
  return identity ? readBand(identity) : NEW_BAND;
}

function listAccessories(isWanted: (band: BandState) => boolean) {
  return ALL_BANDS.filter((one) => isWanted(readBand(one))).map(({ accessory }) => accessory);
}

/** iOS keeps to itself whether Bluetooth is on, unless the application may use it. */
const isKnownToBeOff = () =>
  !radio.get().isOn && (platform.current().name === 'android' || permissions.allowBluetooth());

/** An operation on the phone's side, which works without Bluetooth and without the band. */
const onPhone = (event: BandEvent) => async (accessory: Accessory) =>
  dispatch(requireBand(accessory), event);

const overBluetooth = (event: BandEvent) => async (accessory: Accessory) => {
  requireBluetooth();
  dispatch(requireBonded(accessory), event);
};

const PROMISED_OF_BAND = { identifier: true, transport: true } as const;

simulateModule<ConnectivityModule>(
  'Connectivity',
  {
    isBluetoothEnabled: async () => !isKnownToBeOff(),
    isBluetoothAndLEEnabled: async () => !isKnownToBeOff(),
    isBluetoothAuthorized: () => permissions.askOnce('bluetooth'),

    startScan: async () => startScan(),
    cancelScan: async () => endScan('Cancelled'),
    clearAccessoryKeys: onPhone({ type: 'clearKeys' }),
    bondAccessory: bond,
    connectAccessory: overBluetooth({ type: 'connect' }),
    linkAccessory: onPhone({ type: 'link' }),
    onShellReady: onPhone({ type: 'introduced' }),

    resetConnection: overBluetooth({ type: 'resetConnection' }),
    disconnectAccessory: onPhone({ type: 'disconnect' }),
    unlinkAccessory: onPhone({ type: 'unlink' }),
    unbondAccessory: onPhone({ type: 'unbond' }),
    async deregisterDevice(accessory) {
      if (!network.isOnline()) throw failure('NETWORK_ERROR');
      dispatch(requireBand(accessory), { type: 'deregister' });
    },

    supportsCompanionDevicePairing: async () => supportsCompanionDevices(),
    isCompanionDevice: async (accessory) =>
      supportsCompanionDevices() && recall(accessory).isCompanion,
    removeCompanionDeviceIfSupported: onPhone({ type: 'removeCompanion' }),

    getBondedDevices: async () => listAccessories(({ isBonded }) => isBonded),
    getConnectedAccessories: async () => listAccessories(isConnected),
    getAccessoryStatus: async (accessory) => recall(accessory).connection,
    getAccessorySessionStatus: async (accessory) => sessionStatusOf(recall(accessory)),
    async getSupportedFirmwareVersions(deviceType) {
      if (!findModel(deviceType)) throw failure('UNSUPPORTED');
      return SUPPORTED_FIRMWARE;
    },
    toLogString: async (value) => JSON.stringify(value) ?? 'undefined',

    ...bandOperations,
  },
  {
    promises: {
      ConnectivityEvent: { payloadType: true, accessory: PROMISED_OF_BAND, payloadValue: true },
      bondAccessory: PROMISED_OF_BAND,
      getBondedDevices: [{ name: true }],
      getConnectedAccessories: [PROMISED_OF_BAND],
      getFirmwareInformation: { version: true, versionName: true },
    },
  },
);

simulateModule<KeyExchangeModule>('KeyExchange', {
  queryKeyAvailabilityState: async (accessory) => recall(accessory).keys,
});

simulateModule<ConnectivityMetricsModule>(
  'ConnectivityMetrics',
  {
    recordDuration: (service, method, milliseconds) =>
      recordTimer(service, method, 'Duration', milliseconds, {}),
  },
  { takesNoSteps: true },
);
