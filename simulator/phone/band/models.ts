import type { Accessory, BandCapability, FirmwareInformation } from '#native';

export interface BandModel {
  name: string;
  deviceType: string;
  /** Whether the band has a screen, on which somebody has to confirm the pairing. */
  hasScreen: boolean;
  capabilities: (BandCapability | 'Fitness.HandleTotalActivityScoreGoals')[];
}

const WITHOUT_SCREEN: BandModel = {
  name: 'Orvel Band',
  deviceType: 'C5VJ8R3NZ6HGDE',
  hasScreen: false,
  capabilities: ['ToneAnalysis', 'LiveFitnessData', 'BatteryLevel'],
};

const WITH_SCREEN: BandModel = {
  name: 'Orvel Vistel',
  deviceType: 'B7QK4M2XW9TPLN',
  hasScreen: true,
  capabilities: [
    'HapticFeedback',
    'PhoneCalls',
    'TextMessageForwarding',
    'MediaControls',
    'LiveFitnessData',
    'BatteryLevel',
    'Fitness.HandleTotalActivityScoreGoals',
  ],
};

export function findModel(deviceType: string): BandModel | undefined {
  return [WITHOUT_SCREEN, WITH_SCREEN].find((model) => model.deviceType === deviceType);
}

/** What never changes about one band. */
export interface BandIdentity {
  /** The band's name in the simulator, and in the names of its steps. */
  id: string;
  model: BandModel;
  accessory: Accessory & { name: string };
  serialNumber: string;
}

/**
 * Creates a band. `tag` is four hexadecimal digits that end its name, address and serial number.
 */
function createIdentity(id: string, model: BandModel, tag: string): BandIdentity {
  const identifier = `C4:7F:51:00:${tag.slice(0, 2)}:${tag.slice(2)}`;
  return {
    id,
    model,
    accessory: { identifier, name: `${model.name} ${tag}`, transport: 'GATT' },
    serialNumber: `ORV0250600${tag}`,
  };
}

export const BAND = createIdentity('band', WITHOUT_SCREEN, '1A2B');
export const BAND_WITH_SCREEN = createIdentity('bandWithScreen', WITH_SCREEN, '3C4D');

/** Other people's bands, which can be near by. They work like the two above. */
export const OTHER_BANDS = Array.from({ length: 40 }, (_, index) =>
  createIdentity(
    `otherBand${index + 1}`,
    index % 3 === 2 ? WITH_SCREEN : WITHOUT_SCREEN,
    (0x5e01 + index * 0x2f3).toString(16).toUpperCase(),
  ),
);

export const ALL_BANDS = [BAND, BAND_WITH_SCREEN, ...OTHER_BANDS];

export function findBand({ identifier }: Pick<Accessory, 'identifier'>): BandIdentity | undefined {
  return ALL_BANDS.find(({ accessory }) => accessory.identifier === identifier);
}

const FIRMWARE_IMAGES = [100, 110, 120];
export const NEWEST_FIRMWARE = Math.max(...FIRMWARE_IMAGES);
export const SUPPORTED_FIRMWARE = { minimumVersion: 115, maximumVersion: 120 };

/** The version of the next update. Updates never skip an image. */
export function nextFirmware(version: number): number | undefined {
  return FIRMWARE_IMAGES.find((image) => image > version);
}

export function describeFirmware({ model }: BandIdentity, version: number): FirmwareInformation {
  const versionName = [Math.floor(version / 100), Math.floor(version / 10) % 10, version % 10];
  return { name: model.name, locale: 'en-US', version, versionName: versionName.join('.') };
}
