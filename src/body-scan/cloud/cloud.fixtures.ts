import type { ScanUserMetadata } from '../common';

/** What a capture says of Maya. */
export const mayaAsScanned: ScanUserMetadata = {
  age: 34,
  sex: 'female',
  ethnicity: 'White',
  weightInKg: 61.5,
  heightInCm: 168,
};
