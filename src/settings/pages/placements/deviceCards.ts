import {
  getStoredAccessoryDeviceInformation,
  hasUserSkippedStoredAccessoryPairing,
} from '#connectivity/accessory';
import {
  deviceInformationStore,
  OrvelBandDeviceType,
  OrvelSolvyDeviceType,
} from '#connectivity/devices';
import { DeviceCardWidget, DeviceReviewWidget, type DeviceCardType } from '#settings/devices';
import { fillDeviceSlot } from '#settings/framework';

import { calling } from './calling';

/** The type of the band. People who have postponed the pairing see the band without a screen. */
async function findBandType(): Promise<string | undefined> {
  const band = await getStoredAccessoryDeviceInformation();
  if (band) return band.deviceType;
  return (await hasUserSkippedStoredAccessoryPairing()) ? OrvelBandDeviceType : undefined;
}

function createPlacementForBands(cardType: DeviceCardType) {
  return calling('BandDeviceCardsPlacementProvider', async () => {
    const namespace = await findBandType();
    if (namespace === undefined) return [];

    const deviceId = { namespace, identifier: '' };
    return [DeviceCardWidget.createPayload({ key: 'band', deviceId, cardType })];
  });
}

function createPlacementForBedsideDevices(cardType: DeviceCardType) {
  return calling('BedsideDeviceCardsPlacementProvider', async () =>
    (await deviceInformationStore.getDevices())
      // The list also contains the account's bands, which have their own cards.
      .filter(({ namespace }) => namespace === OrvelSolvyDeviceType)
      .map((deviceId) =>
        DeviceCardWidget.createPayload({ key: deviceId.identifier, deviceId, cardType }),
      ),
  );
}

export function registerMainSettingsPageDeviceCards(): void {
  const cardType = 'SettingsMain';
  fillDeviceSlot('SettingsMain', 'DeviceCard-Band', createPlacementForBands(cardType));
  fillDeviceSlot('SettingsMain', 'DeviceCard-Bedside', createPlacementForBedsideDevices(cardType));
}

export function registerDeviceDetailsPageDeviceCards(): void {
  const cardType = 'DeviceDetails';
  fillDeviceSlot('BandsDeviceDetails', 'DeviceCard', createPlacementForBands(cardType));
  fillDeviceSlot('NocturoDeviceDetails', 'DeviceCard', createPlacementForBedsideDevices(cardType));
}

export function registerBandReviewPlacement(): void {
  const provider = calling('BandReviewPlacementProvider', async () => {
    const band = await getStoredAccessoryDeviceInformation();
    if (!band) return [];

    const deviceId = { namespace: band.deviceType, identifier: band.serialNumber };
    return [DeviceReviewWidget.createPayload({ key: 'review', deviceId })];
  });
  fillDeviceSlot('BandsDeviceDetails', 'DeviceReview', provider);
}
