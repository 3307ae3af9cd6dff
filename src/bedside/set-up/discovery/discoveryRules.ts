// Rules for the steps from the phone's permissions to the connected device.

import { NOTHING } from '#platform/machine';

import type { SetUpChange, SetUpRules } from '../flow/machine/SetUpEvent';
import type { SetUpState } from '../flow/machine/SetUpState';
import {
  all,
  beginSearch,
  enter,
  fail,
  goOnInWifi,
  report,
  run,
  succeed,
} from '../flow/machine/steps';
import { listNetworks } from '../wifi/listNetworks';
import { join, mayBeInWifi } from '../wifi/wifiRules';
import { mergeDevices } from './mergeDevices';

const goBack = () => enter('pluggingIn', { returnsTo: undefined });

function connect({ devices }: SetUpState, selectedDevice: number): SetUpChange {
  const device = devices[selectedDevice];
  if (!device) return NOTHING;
  const set = { devices, selectedDevice };
  return enter('connecting', set, report('connecting'), { type: 'connect', device });
}

const noteMissing = (): SetUpChange => ({ set: { isPermissionMissing: true } });

// The rules for Bluetooth's permission. The page stays in front while the phone is asked again.
export const bluetoothRules = {
  permissionChecked: (_, { isGranted }) =>
    isGranted ? enter('location', {}, { type: 'checkLocation' }) : noteMissing(),
  nextPressed: () => enter('bluetooth', { isPermissionMissing: true }, { type: 'checkBluetooth' }),
  backPressed: goBack,
} satisfies SetUpRules;

export const locationRules = {
  permissionChecked: (_, { isGranted }) => (isGranted ? beginSearch() : noteMissing()),
  nextPressed: () => enter('location', { isPermissionMissing: true }, { type: 'checkLocation' }),
  backPressed: goBack,
} satisfies SetUpRules;

export const searchingRules = {
  devicesReported(before, { devices: reported }) {
    const devices = mergeDevices(before.devices, reported);
    if (devices === before.devices) return NOTHING;

    const state = { ...before, devices };
    const { known, returnsTo } = state;
    if (returnsTo || mayBeInWifi(state)) {
      const place = devices.findIndex((one) => one.advertisedName === known?.advertisedName);
      if (place !== -1) return connect(state, place);
    }
    if (mayBeInWifi(state) || devices.length === 1) return { set: { devices } };
    return enter('choosing', { devices }, report('severalFound'));
  },
  autoConnectDelayPassed: (state) => all(run(report('autoConnecting')), connect(state, 0)),
  timedOut: (state) =>
    mayBeInWifi(state) ? goOnInWifi(state) : fail('notFound', report('searchTimedOut')),
  backPressed: goBack,
} satisfies SetUpRules;

export const choosingRules = {
  devicesReported: (state, { devices }) => ({
    set: { devices: mergeDevices(state.devices, devices) },
  }),
  deviceMarked: (_, { index }) => ({ set: { selectedDevice: index } }),
  deviceConfirmed: (state) => connect(state, state.selectedDevice),
  backPressed: goBack,
} satisfies SetUpRules;

export const connectingRules = {
  networksReported(state, { configured, others, serialNumber }) {
    const networks = listNetworks(state, configured, others);
    if (state.hasSucceeded) return { set: networks };
    const { expectedSerialNumber } = state;
    const advertisedName = state.devices[state.selectedDevice]?.advertisedName;
    const isKnown = state.known?.serialNumber === serialNumber;
    if (!serialNumber || !advertisedName) return fail('noSerialNumber', report('connectionFailed'));
    // This check comes before anybody is asked for a password.
    if (expectedSerialNumber !== undefined && serialNumber !== expectedSerialNumber) {
      return fail('otherDevice', report('connectionFailed', 'OTHER_DEVICE'));
    }
    return succeed(
      {
        ...networks,
        known: isKnown ? state.known : { serialNumber, advertisedName, isInWifi: 'no' },
        // The password must not be sent to another device automatically.
        returnsTo: isKnown ? state.returnsTo : undefined,
      },
      report('connected'),
      { type: 'noteSerialNumber', serialNumber },
    );
  },
  successSeen(state) {
    if (state.returnsTo === 'joining' && state.network)
      return join(state, state.network, state.shouldSave);
    return enter(state.returnsTo ? 'password' : 'networks', { returnsTo: undefined });
  },
  timedOut: () => fail('notConnected', report('connectionFailed', 'TIMED_OUT')),
} satisfies SetUpRules;
