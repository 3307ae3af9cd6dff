import type { DiscoveredDevice } from '../flow/machine/SetUpState';

const isSame = (one: DiscoveredDevice, other: DiscoveredDevice) =>
  one.advertisedName === other.advertisedName &&
  one.deviceIdentity === other.deviceIdentity &&
  one.productIndex === other.productIndex;

/**
 * Merges a new report into the list. Devices keep their places, and get the latest data. Two may
 * share a name, and one may come back with a new identity. If nothing has changed, the list stays
 * the same object.
 */
export function mergeDevices(
  listed: readonly DiscoveredDevice[],
  reported: readonly DiscoveredDevice[],
): readonly DiscoveredDevice[] {
  const merged = [...listed];
  const identities = new Set(reported.map(({ deviceIdentity }) => deviceIdentity));

  for (const device of reported) {
    const sameIdentity = merged.findIndex((one) => one.deviceIdentity === device.deviceIdentity);
    const place =
      sameIdentity === -1
        ? merged.findIndex(
            (one) =>
              one.advertisedName === device.advertisedName && !identities.has(one.deviceIdentity),
          )
        : sameIdentity;
    if (place === -1) merged.push(device);
    else merged[place] = device;
  }

  const isNew = merged.some((device, place) => {
    const before = listed[place];
    return !before || !isSame(before, device);
  });
  return isNew ? merged : listed;
}
