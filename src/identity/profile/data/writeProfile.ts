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
 * What the service has is saved, and only that goes to the band. One that is away gets it after the
 * next sync.
 */
export async function writeProfile(changes: readonly ProfileChange[]): Promise<void> {
  const changedFields = transformToUserProfile(applyChanges({}, changes));
  await setTELVOProfileFeatures(changedFields, STAND_INS);
  await writeToBand(changedFields).catch((error: unknown) =>
    log.info(`The band gets the change later: ${describeError(error)}`),
  );
}
