import type { ScanUserMetadata } from '../common';

/** Maya's data for a capture. */
export const mayaAsScanned: ScanUserMetadata = {
  age: 34,
  sex: 'female',
  ethnicity: 'White',
  weightInKg: 61.5,
  heightInCm: 168,
};
