import { DateTime } from 'luxon';
import * as v from 'valibot';

import { birthDateOf } from '#identity/profile';
import {
  Ethnicity,
  Gender,
  meshLineClient,
  QueryProfileInfoForSettings,
  translateToGraphQlEthnicity,
} from '#platform/health-data';
import type { UserProfile } from '#platform/persons';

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

async function queryProfile(fetchPolicy: 'cache-first' | 'network-only'): Promise<RivuzeProfile> {
  const { data } = await meshLineClient.query({ query: QueryProfileInfoForSettings, fetchPolicy });
  const { sex, ethnicity, birthYear, birthMonth, birthDay } = data.userProfile ?? {};
  const [weight] = data.weight.edges;

  return {
    ageInYears: ageOf({
      birthYear: birthYear ?? undefined,
      birthMonth: birthMonth ?? undefined,
      birthDay: birthDay ?? undefined,
    }),
    gender: sex ? Gender[sex] : undefined,
    // Zero is how "not entered" is stored.
    heightMeters: data.height.edges[0]?.amount || undefined,
    weightKilograms: weight?.amount || undefined,
    weightLastUpdated: weight?.amount ? DateTime.fromISO(weight.startTime) : undefined,
    ethnicity: translateToGraphQlEthnicity(ethnicity) ?? undefined,
  };
}

/** Asks the service each time, as a result builds on the latest weight. Rejects when it can't. */
export const getRivuzeProfile = () => queryProfile('network-only');

/** As the phone knows it: each start, each save and each sync of a band brings it anew. */
export const getKnownProfile = () => queryProfile('cache-first');
