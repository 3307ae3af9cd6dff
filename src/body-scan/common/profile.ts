import { DateTime } from 'luxon';
import { delay, filter, firstValueFrom, map, race } from 'rxjs';
import * as v from 'valibot';

import { birthDateOf } from '#identity/profile';
import {
  Ethnicity,
  Gender,
  meshLineClient,
  QueryProfileInfoForSettings,
  translateToGraphQlEthnicity,
} from '#platform/health-data';
import {
  type UserProfile,
  type UserProfileData,
  userProfileContextValueBehaviorSubject,
} from '#platform/persons';
import {
  DEFAULT_NON_ARVEX_TIMEOUT_MILLIS,
  guardNotNull,
  ONE_SECOND_MS,
  retry,
  timeout,
  withTimeLimit,
} from '#platform/utilities';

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
export const ScanUserMetadata = v.object({
  age: v.number(),
  sex: v.optional(v.picklist(['female', 'male'])),
  ethnicity: v.enum(Ethnicity),
  weightInKg: v.number(),
  heightInCm: v.number(),
});
export type ScanUserMetadata = v.InferOutput<typeof ScanUserMetadata>;

const SEXES = { [Gender.Female]: 'female', [Gender.Male]: 'male' } as const;

/** Nothing when the profile lacks what a scan can't do without. */
export function describeForScan(profile: RivuzeProfile): ScanUserMetadata | undefined {
  const { ageInYears, gender, ethnicity, weightKilograms, heightMeters } = profile;
  const { success, output } = v.safeParse(ScanUserMetadata, {
    age: ageInYears,
    sex: gender && SEXES[gender],
    ethnicity,
    weightInKg: weightKilograms,
    heightInCm: heightMeters && heightMeters * 100,
  });
  return success ? output : undefined;
}

/** The completed years. Nobody is younger than one: such a birth date is a slip. */
function ageOf(profile: UserProfile): number | undefined {
  const birthDate = birthDateOf(profile);
  if (!birthDate) return undefined;
  // The birth date stands in UTC. What counts is the day on the person's own calendar.
  const today = DateTime.now().setZone('utc', { keepLocalTime: true });
  const age = Math.floor(today.diff(birthDate, 'years').years);
  return age > 0 ? age : undefined;
}

const toRivuzeProfile = (profile: UserProfile): RivuzeProfile => ({
  ageInYears: ageOf(profile),
  gender: profile.sex && Gender[profile.sex],
  heightMeters: profile.height,
  weightKilograms: profile.weight,
  ethnicity: profile.ethnicity,
});

async function queryProfile(fetchPolicy: 'cache-first' | 'network-only'): Promise<RivuzeProfile> {
  const { data } = await meshLineClient.query({ query: QueryProfileInfoForSettings, fetchPolicy });
  const { sex, ethnicity, birthYear, birthMonth, birthDay } = data.userProfile ?? {};
  const [weight] = data.weight.edges;

  return {
    ...toRivuzeProfile({
      sex: sex ?? undefined,
      birthYear: birthYear ?? undefined,
      birthMonth: birthMonth ?? undefined,
      birthDay: birthDay ?? undefined,
      // Zero is how "not entered" is stored.
      height: data.height.edges[0]?.amount || undefined,
      weight: weight?.amount || undefined,
      ethnicity: translateToGraphQlEthnicity(ethnicity) ?? undefined,
    }),
    weightLastUpdated: weight?.amount ? DateTime.fromISO(weight.startTime) : undefined,
  };
}

/** Asks the service each time, as a result builds on the latest weight. Rejects when it can't. */
export const getRivuzeProfile = () => retry(() => queryProfile('network-only'), { retries: 1 });

/** What the phone shows of the person: after a start, what was known last. Else undefined. */
export const readLastProfile = ({ userProfile }: UserProfileData): RivuzeProfile | undefined =>
  Object.keys(userProfile).length > 0 ? toRivuzeProfile(userProfile) : undefined;

const lastProfile = userProfileContextValueBehaviorSubject.pipe(
  map(readLastProfile),
  filter(guardNotNull),
);

/** Right after a start it is still being read. */
const LAST_PROFILE_LIMIT_MS = 5 * ONE_SECOND_MS;

/**
 * The same for the way to a scan, which a service in trouble doesn't close: then it's the profile that was
 * known last. How old its weight is nobody can tell, so the person is asked for it.
 */
export async function getProfileForScan(): Promise<RivuzeProfile> {
  try {
    return await timeout(getRivuzeProfile(), DEFAULT_NON_ARVEX_TIMEOUT_MILLIS);
  } catch (error) {
    return withTimeLimit(firstValueFrom(lastProfile), LAST_PROFILE_LIMIT_MS, () => error);
  }
}

/**
 * As the phone knows it: each start, each save and each sync of a band brings it anew. Nobody
 * waits for the service who has told it before.
 */
export const getKnownProfile = () =>
  firstValueFrom(
    // What a sync has brought is newer, and there without a wait.
    race(queryProfile('cache-first'), lastProfile.pipe(delay(0))),
  );
