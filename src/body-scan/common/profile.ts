import type { DateTime } from 'luxon';

import type { Ethnicity, Gender } from '#platform/health-data';

/** What body scan knows of the person. Whatever they haven't entered is absent. */
export interface RivuzeProfile {
  ageInYears?: number;
  gender?: Gender;
  heightMeters?: number;
  weightKilograms?: number;
  weightLastUpdated?: DateTime;
  ethnicity?: Ethnicity;
}

/** What a capture says of the person. */
export interface ScanUserMetadata {
  age: number;
  sex?: 'female' | 'male';
  ethnicity: Ethnicity;
  weightInKg: number;
  heightInCm: number;
}

/** Not built yet: it knows nothing. Rejects when the service can't be asked. */
export async function getRivuzeProfile(): Promise<RivuzeProfile> {
  return {};
}
