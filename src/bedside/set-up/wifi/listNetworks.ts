import type { NativeWifiNetwork } from '#native';

import type { SetUpState } from '../flow/machine/SetUpState';
import { mapRssiToWifiBar } from './mapRssiToWifiBar';

export const isSameNetwork = (
  one: Pick<NativeWifiNetwork, 'ssid' | 'keyManagement'>,
  other: Pick<NativeWifiNetwork, 'ssid' | 'keyManagement'>,
) => one.ssid === other.ssid && one.keyManagement === other.keyManagement;

const looksSame = (one: NativeWifiNetwork, other: NativeWifiNetwork) =>
  mapRssiToWifiBar(one.signalStrength) === mapRssiToWifiBar(other.signalStrength);

/**
 * Merges networks: each appears once, with the best signal of its access points. Hidden ones are
 * left out, because their names are typed. Known networks keep their places, and stay the same
 * objects as long as their rows look the same.
 */
function mergeNetworks(
  listed: readonly NativeWifiNetwork[],
  reported: readonly NativeWifiNetwork[],
): readonly NativeWifiNetwork[] {
  const strongestFirst = reported
    .filter(({ ssid }) => ssid.trim() !== '')
    .toSorted((one, other) => other.signalStrength - one.signalStrength);
  const left = strongestFirst.filter(
    (network, place) => strongestFirst.findIndex((one) => isSameNetwork(one, network)) === place,
  );

  const merged: NativeWifiNetwork[] = [];
  for (const before of listed) {
    const place = left.findIndex((one) => isSameNetwork(one, before));
    const [now] = place === -1 ? [] : left.splice(place, 1);
    if (now) merged.push(looksSame(before, now) ? before : now);
  }
  merged.push(...left);

  const isNew =
    merged.length !== listed.length || merged.some((network, place) => network !== listed[place]);
  return isNew ? merged : listed;
}

export const listNetworks = (
  state: SetUpState,
  configured: readonly NativeWifiNetwork[],
  others: readonly NativeWifiNetwork[],
): Pick<SetUpState, 'configuredNetworks' | 'otherNetworks'> => ({
  configuredNetworks: mergeNetworks(state.configuredNetworks, configured),
  otherNetworks: mergeNetworks(state.otherNetworks, others),
});
