import { getStoredAccessory } from '#connectivity/accessory';
import {
  setRosselProfileFeatures,
  setTELVOProfileFeatures,
  transformToUserProfile,
  type UserProfile,
} from '#connectivity/profile';
import type { ProfileChange } from '#platform/persons';
import { describeError } from '#platform/utilities';
import { defaultGender, defaultYear } from '#ui/pickers';

import { log } from '../log';
import { applyChanges } from './applyChanges';

const STAND_INS = transformToUserProfile({
  birthYear: defaultYear,
  sex: defaultGender,
  rosselWrist: 'Left',
});

async function writeToBand(changedFields: UserProfile): Promise<void> {
  const band = await getStoredAccessory();
  if (band) await setRosselProfileFeatures(band, changedFields);
}

/**
 * Saves changes at the service, and then on the band. If the band isn't connected, it gets them
 * after the next sync.
 */
export async function writeProfile(changes: readonly ProfileChange[]): Promise<void> {
  const changedFields = transformToUserProfile(applyChanges({}, changes));
  await setTELVOProfileFeatures(changedFields, STAND_INS);
  await writeToBand(changedFields).catch((error: unknown) =>
    log.info(`The band gets the change later: ${describeError(error)}`),
  );
}
