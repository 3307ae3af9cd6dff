export interface BedsideModel {
  serialNumber: string;
  /** The name that the device advertises over Bluetooth. */
  advertisedName: string;
  deviceIdentity: string;
  isNearAtFirst: boolean;
}

export const BEDSIDE: BedsideModel = {
  serialNumber: 'G092XK10423204PA',
  advertisedName: 'Orvel Solvy-4PA',
  deviceIdentity: 'solvy-7c1e04pa',
  isNearAtFirst: true,
};

export const OTHER_BEDSIDE: BedsideModel = {
  serialNumber: 'G092XK104251B7TC',
  advertisedName: 'Orvel Solvy-7TC',
  deviceIdentity: 'solvy-7c1eb7tc',
  isNearAtFirst: false,
};

export const BEDSIDE_MODELS: readonly BedsideModel[] = [BEDSIDE, OTHER_BEDSIDE];
