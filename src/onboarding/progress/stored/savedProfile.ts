// The profile lives in three places: here, in the store's staged profile, and in the storage.

import { DateTime } from 'luxon';
import * as v from 'valibot';

import {
  commonStagedOobeUpdateProfile,
  dispatch,
  getState,
  type StagedUserProfile,
} from '#core/store';
import { Authentication } from '#platform/authentication';
import { parseJson } from '#platform/utilities';

import { OnboardingPlatformLog as log } from '../telemetry';
import { storedKey } from './storedKey';

const unsetIfNull = <Value>(schema: v.GenericSchema<unknown, Value>) =>
  v.optional(
    v.pipe(
      v.nullable(schema),
      v.transform((value) => value ?? undefined),
    ),
  );

const StoredProfile = v.object({
  birthYear: unsetIfNull(v.number()),
  birthMonth: unsetIfNull(v.number()),
  birthDay: unsetIfNull(v.number()),
  height: unsetIfNull(v.number()),
  weight: unsetIfNull(v.number()),
  sex: unsetIfNull(v.string()),
  ethnicity: unsetIfNull(v.string()),
  rosselWrist: unsetIfNull(v.picklist(['Left', 'Right'])),
});

const stored = storedKey('oobeProfile');

/** Null once it is cleared: a read that was under way must not bring it back. */
let inMemory: StagedUserProfile | null | undefined;

function save(profile: StagedUserProfile, change: StagedUserProfile): Promise<void> {
  inMemory = profile;
  dispatch(commonStagedOobeUpdateProfile(change));
  return stored.write(JSON.stringify(profile));
}

/** The store has it at once. It rejects if the storage fails. */
export function saveOobeProfile(profile: StagedUserProfile): Promise<void> {
  return save(profile, profile);
}

/** In one write, for fields that belong together, as the three of a birthday do. */
export function saveOobeProfileFields(fields: StagedUserProfile): Promise<void> {
  return save({ ...(inMemory ?? getState().common?.stagedOobe.profile), ...fields }, fields);
}

export function saveOobeProfileField<Field extends keyof StagedUserProfile>(
  field: Field,
  value: StagedUserProfile[Field],
): Promise<void> {
  return saveOobeProfileFields({ [field]: value });
}

/** A birthday that no calendar has is asked for again. The other fields are kept. */
function withoutImpossibleBirthday(profile: StagedUserProfile): StagedUserProfile {
  const { birthYear: year, birthMonth: month, birthDay: day, ...others } = profile;
  if (DateTime.fromObject({ year, month, day }).isValid) return profile;

  log.warn('Ignoring a saved birthday that is no date.');
  return others;
}

/** The first read after a start also stages the profile in the store. */
export async function getOobeSavedProfile(): Promise<StagedUserProfile | undefined> {
  const text = inMemory === undefined ? await stored.read() : null;
  if (text === null || inMemory !== undefined) return inMemory ?? undefined;

  const profile = parseJson(text, StoredProfile);
  if (!profile) {
    log.warn('Ignoring the unreadable saved profile.');
    return undefined;
  }
  inMemory = withoutImpossibleBirthday(profile);
  dispatch(commonStagedOobeUpdateProfile(inMemory));
  return inMemory;
}

/** Empties the staged fields too, or they would come back with the next field that is saved. */
export function clearOobeSavedProfile(): Promise<void> {
  inMemory = null;
  const unsetFields = Object.keys(StoredProfile.entries).map(
    (field) => [field, undefined] as const,
  );
  dispatch(commonStagedOobeUpdateProfile(Object.fromEntries(unsetFields)));
  return stored.remove();
}

export async function clearOobeSavedProfileWithPerson(): Promise<void> {
  await Promise.all([clearOobeSavedProfile(), Authentication.clearCurrentPersonId()]);
}
