// The profile is kept in three places: here, in the store's staged profile, and in the storage.

import { DateTime } from 'luxon';
import * as v from 'valibot';

import {
  commonStagedOobeUpdateProfile,
  dispatch,
  getState,
  type StagedUserProfile,
} from '#core/store';
import { parseJson, type FieldsOf } from '#platform/utilities';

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
} satisfies FieldsOf<StagedUserProfile>);

const Answers = v.record(v.string(), v.picklist(['given', 'accepted']));

/**
 * How a value was entered. "accepted" means that the page suggested it, and the person didn't
 * change it.
 */
type Answer = v.InferOutput<typeof Answers>[string];

interface SavedProfile {
  profile: StagedUserProfile;
  /** The fields for which this run has asked. Others were known before. */
  answers: Partial<Record<string, Answer>>;
}

const stored = storedKey('oobeProfile');

/**
 * The profile in memory. Null after it was cleared, so that a read that is under way can't restore
 * it.
 */
let inMemory: SavedProfile | null | undefined;

function save(saved: SavedProfile, change: StagedUserProfile): Promise<void> {
  inMemory = saved;
  dispatch(commonStagedOobeUpdateProfile(change));
  return stored.write(JSON.stringify({ ...saved.profile, answers: saved.answers }));
}

/** Saves a known profile. None of it counts as entered. It rejects if the storage fails. */
export function saveOobeProfile(profile: StagedUserProfile): Promise<void> {
  return save({ profile, answers: {} }, profile);
}

/** Saves several fields in one write, such as the three of a birthday. */
export function saveOobeProfileFields(
  fields: StagedUserProfile,
  answer: Answer = 'given',
): Promise<void> {
  const { profile = getState().common?.stagedOobe.profile, answers = {} } = inMemory ?? {};
  const newAnswers = Object.keys(fields).map(
    // A value that was entered still counts as such if its page is only passed again.
    (field) => [field, answers[field] === 'given' ? 'given' : answer] as const,
  );
  return save(
    {
      profile: { ...profile, ...fields },
      answers: { ...answers, ...Object.fromEntries(newAnswers) },
    },
    fields,
  );
}

export function saveOobeProfileField<Field extends keyof StagedUserProfile>(
  field: Field,
  value: StagedUserProfile[Field],
  answer?: Answer,
): Promise<void> {
  return saveOobeProfileFields({ [field]: value }, answer);
}

/** Removes an impossible birthday, so that it's asked for again. Other fields stay. */
function withoutImpossibleBirthday(profile: StagedUserProfile): StagedUserProfile {
  const { birthYear: year, birthMonth: month, birthDay: day, ...others } = profile;
  if (DateTime.fromObject({ year, month, day }).isValid) return profile;

  log.warn('Ignoring a saved birthday that is no date.');
  return others;
}

/**
 * Reads how the values were entered. If an older version has saved the profile, that isn't known,
 * and all of them count as entered.
 */
function readAnswers(text: string, profile: StagedUserProfile): SavedProfile['answers'] {
  const answers = parseJson(text, v.object({ answers: Answers }))?.answers;
  return answers ?? Object.fromEntries(Object.keys(profile).map((field) => [field, 'given']));
}

/** Reads the saved profile. After a start, the first read also copies it to the store. */
export async function getOobeSavedProfile(): Promise<StagedUserProfile | undefined> {
  const text = inMemory === undefined ? await stored.read() : null;
  if (text === null || inMemory !== undefined) return inMemory?.profile;

  const parsed = parseJson(text, StoredProfile);
  if (!parsed) {
    log.warn('Ignoring the unreadable saved profile.');
    return undefined;
  }
  const profile = withoutImpossibleBirthday(parsed);
  inMemory = { profile, answers: readAnswers(text, profile) };
  dispatch(commonStagedOobeUpdateProfile(profile));
  return profile;
}

/**
 * The values that this run adds to the service's profile. A suggested value only counts if the
 * service has none.
 */
export async function findEnteredProfile(known: StagedUserProfile): Promise<StagedUserProfile> {
  const profile = (await getOobeSavedProfile()) ?? {};
  const answers = inMemory?.answers ?? {};
  const knownFields = new Map(Object.entries(known));
  const entered = Object.entries(profile).filter(
    ([field]) =>
      answers[field] === 'given' || (answers[field] === 'accepted' && !knownFields.get(field)),
  );
  return Object.fromEntries(entered);
}

/** Marks all answers as known, after a run has sent them. */
export async function settleOobeProfile(): Promise<void> {
  const profile = await getOobeSavedProfile();
  if (profile) await saveOobeProfile(profile);
}

/**
 * Deletes the saved profile. The staged fields are emptied too, as they would return with the next
 * field that is saved.
 */
export function clearOobeSavedProfile(): Promise<void> {
  inMemory = null;
  const unsetFields = Object.keys(StoredProfile.entries).map(
    (field) => [field, undefined] as const,
  );
  dispatch(commonStagedOobeUpdateProfile(Object.fromEntries(unsetFields)));
  return stored.remove();
}
