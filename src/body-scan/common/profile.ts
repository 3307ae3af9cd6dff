import { DateTime } from 'luxon';
import { delay, filter, firstValueFrom, map, race, takeWhile, throwIfEmpty } from 'rxjs';
import * as v from 'valibot';

import { birthDateOf } from '#identity/profile';
import {
  Ethnicity,
  Gender,
  isGivenUp,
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

/** What body scan knows of the person. Values that they haven't entered are missing. */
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

/** Gives the data that a capture needs. Undefined if the profile lacks some of it. */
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

/** The age in completed years. Below one year, the birth date must be a mistake. */
function ageOf(profile: UserProfile): number | undefined {
  const birthDate = birthDateOf(profile);
  if (!birthDate) return undefined;
  // The birth date is stored in UTC, but what counts is the day on the person's own calendar.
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
      // A height of zero means that it wasn't entered.
      height: data.height.edges[0]?.amount || undefined,
      weight: weight?.amount || undefined,
      ethnicity: translateToGraphQlEthnicity(ethnicity) ?? undefined,
    }),
    weightLastUpdated: weight?.amount ? DateTime.fromISO(weight.startTime) : undefined,
  };
}

/**
 * Reads the profile from the service each time, as a result depends on the latest weight. Rejects
 * if that fails.
 */
export const getRivuzeProfile = () =>
  retry(() => queryProfile('network-only'), {
    retries: 1,
    shouldRetry: (error) => !isGivenUp(error),
  });

/**
 * Gives the profile that the phone shows. After a start, that's the last known one. Undefined if
 * there is none.
 */
export const readLastProfile = ({ userProfile }: UserProfileData): RivuzeProfile | undefined =>
  Object.keys(userProfile).length > 0 ? toRivuzeProfile(userProfile) : undefined;

const lastProfile = userProfileContextValueBehaviorSubject.pipe(
  map(readLastProfile),
  filter(guardNotNull),
);

/** How long to wait for the last profile, which is still being read right after a start. */
const LAST_PROFILE_LIMIT_MS = 5 * ONE_SECOND_MS;

/** Gives the last known profile. If there is none, this rejects with the error of the service. */
const recallProfile = (error: unknown): Promise<RivuzeProfile> =>
  withTimeLimit(
    firstValueFrom(
      userProfileContextValueBehaviorSubject.pipe(
        takeWhile(({ isLoading }) => isLoading, true),
        map(readLastProfile),
        filter(guardNotNull),
        throwIfEmpty(() => error),
      ),
    ),
    LAST_PROFILE_LIMIT_MS,
    () => error,
  );

/**
 * Reads the profile before a scan. If it's only the last known one, nobody knows how old its weight
 * is, so the person is asked for it.
 */
export const getProfileForScan = (): Promise<RivuzeProfile> =>
  timeout(getRivuzeProfile(), DEFAULT_NON_ARVEX_TIMEOUT_MILLIS).catch(recallProfile);

/**
 * Gives the profile that the phone knows. Each start, each save and each sync of a band updates it.
 * People who have entered it before don't wait for the service.
 */
export const getKnownProfile = () =>
  firstValueFrom(
    // The profile from a sync is newer, and is there at once.
    race(queryProfile('cache-first').catch(recallProfile), lastProfile.pipe(delay(0))),
  );
