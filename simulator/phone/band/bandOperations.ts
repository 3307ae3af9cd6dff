import type { ConnectivityModule } from '#native';

import { deviceInformationOf, type BandState, type NamedStates } from './BandState';
import { describeFirmware, nextFirmware } from './models';
import { askBand, awaitAnswer, failure, requireConnection, writeToBand } from './reachBand';
import { peekAtBatches } from './records/bandMemory';
import { dispatch } from './runBands';
import { isSoundRecord } from './settingsRecord';

const LEAST_BATTERY_FOR_UPDATE = 30;
const HIGHEST_EXERCISE_PROFILE = 4;

/** The firmware that introduced each state. */
const KNOWN_SINCE: Partial<Record<keyof NamedStates, number>> = {
  BleHeartRateBroadcastEnabled: 110,
  BleHeartRatePairedDevices: 120,
};

function readState<Name extends keyof NamedStates>(band: BandState, name: Name): NamedStates[Name] {
  const isKnown = name in band.states && band.firmware >= (KNOWN_SINCE[name] ?? 0);
  if (!isKnown) throw failure('UNSUPPORTED');
  return band.states[name];
}

function writeState(band: BandState, name: keyof NamedStates, value: boolean | number) {
  if (typeof readState(band, name) !== typeof value) throw failure('INVALID_VALUE');
  return { states: { [name]: value } };
}

function requireFitForUpdate({ batteryLevel, batteryStatus, firmware }: BandState) {
  if (nextFirmware(firmware) === undefined) throw failure('NO_UPDATE_AVAILABLE');
  if (batteryLevel < LEAST_BATTERY_FOR_UPDATE && batteryStatus !== 'CHARGING') {
    throw failure('BATTERY_TOO_LOW');
  }
}

/** The part of `Connectivity` that the band itself answers, over its connection. */
export const bandOperations = {
  getDeviceInformation: (accessory) =>
    askBand(accessory, (band, identity) => deviceInformationOf(identity, band)),

  getDeviceConfiguration: (accessory) =>
    askBand(accessory, ({ linkedTo }) => ({
      needsSetup: linkedTo === null,
      needsAssistantOverride: false,
    })),

  getFirmwareInformation: (accessory) =>
    askBand(accessory, ({ firmware }, identity) => describeFirmware(identity, firmware)),

  getAllFitnessData: (accessory) => askBand(accessory, (_, identity) => peekAtBatches(identity)),

  checkForAvailableDeviceFirmwareUpdate: (accessory) =>
    askBand(accessory, ({ firmware }, identity) => {
      const version = nextFirmware(firmware);
      return version === undefined ? null : describeFirmware(identity, version);
    }),

  async performOnDemandDeviceFirmwareUpdate(accessory) {
    const connection = requireConnection(accessory);
    if (!connection.read().update) requireFitForUpdate(connection.read());
    dispatch(connection.identity, { type: 'startUpdate' });
    await awaitAnswer(connection);
  },

  async startLiveFitnessData(accessory, categories) {
    const connection = requireConnection(accessory);
    if (categories.length === 0) throw failure('INVALID_VALUE');
    dispatch(connection.identity, { type: 'startLiveData', categories });
    await awaitAnswer(connection);
  },

  async stopLiveFitnessData(accessory, categories) {
    const connection = requireConnection(accessory);
    dispatch(connection.identity, { type: 'stopLiveData', categories });
    await awaitAnswer(connection);
  },

  getAccessorySetting: (accessory, feature) =>
    askBand(accessory, ({ settings }) => settings[feature] ?? null),

  async setAccessorySetting(accessory, record, options) {
    if (!isSoundRecord(record)) throw failure('INVALID_VALUE');
    await writeToBand(accessory, options, () => ({ record }));
  },

  getBooleanState: (accessory, name) => askBand(accessory, (band) => readState(band, name)),

  async setBooleanState(accessory, name, value) {
    await writeToBand(accessory, {}, (band) => writeState(band, name, value));
  },

  getIntState: (accessory, name) => askBand(accessory, (band) => readState(band, name)),

  setIntState: (accessory, name, value, options) =>
    writeToBand(accessory, options, (band) => {
      const highest = name === 'ExerciseProfile' ? HIGHEST_EXERCISE_PROFILE : Infinity;
      const isAccepted = Number.isInteger(value) && value >= 0 && value <= highest;
      return isAccepted ? writeState(band, name, value) : undefined;
    }),

  async clearBleHeartRateBroadcastPairing(accessory) {
    await writeToBand(accessory, {}, (band) => writeState(band, 'BleHeartRatePairedDevices', 0));
  },
} satisfies Partial<ConnectivityModule>;
