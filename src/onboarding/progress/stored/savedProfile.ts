// The profile lives in three places: here, in the store's staged profile, and in the storage.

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

/** "accepted" is a value that the page began with, and that the person left as it was. */
type Answer = v.InferOutput<typeof Answers>[string];

interface SavedProfile {
  profile: StagedUserProfile;
  /** The fields that this run has asked for. The others were known before it. */
  answers: Partial<Record<string, Answer>>;
}

const stored = storedKey('oobeProfile');

/** Null once it is cleared: a read that was under way must not bring it back. */
let inMemory: SavedProfile | null | undefined;

function save(saved: SavedProfile, change: StagedUserProfile): Promise<void> {
  inMemory = saved;
  dispatch(commonStagedOobeUpdateProfile(change));
  return stored.write(JSON.stringify({ ...saved.profile, answers: saved.answers }));
}

/** For what is known already: nothing of it counts as entered. It rejects if the storage fails. */
export function saveOobeProfile(profile: StagedUserProfile): Promise<void> {
  return save({ profile, answers: {} }, profile);
}

/** In one write, for fields that belong together, as the three of a birthday do. */
export function saveOobeProfileFields(
  fields: StagedUserProfile,
  answer: Answer = 'given',
): Promise<void> {
  const { profile = getState().common?.stagedOobe.profile, answers = {} } = inMemory ?? {};
  const newAnswers = Object.keys(fields).map(
    // What was given stays so when its page is only passed again.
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

/** A birthday that no calendar has is asked for again. The other fields are kept. */
function withoutImpossibleBirthday(profile: StagedUserProfile): StagedUserProfile {
  const { birthYear: year, birthMonth: month, birthDay: day, ...others } = profile;
  if (DateTime.fromObject({ year, month, day }).isValid) return profile;

  log.warn('Ignoring a saved birthday that is no date.');
  return others;
}

/** What an older version has saved in the middle of a set-up has no answers: all of it was given. */
function readAnswers(text: string, profile: StagedUserProfile): SavedProfile['answers'] {
  const answers = parseJson(text, v.object({ answers: Answers }))?.answers;
  return answers ?? Object.fromEntries(Object.keys(profile).map((field) => [field, 'given']));
}

/** The first read after a start also stages the profile in the store. */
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
 * What this run adds to a profile that the service has. A value that was only accepted counts where
 * the service has none.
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

/** For a run that has sent its answers: to the next one they are known already. */
export async function settleOobeProfile(): Promise<void> {
  const profile = await getOobeSavedProfile();
  if (profile) await saveOobeProfile(profile);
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
