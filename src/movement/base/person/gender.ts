import * as v from 'valibot';

import { getState } from '#core/store';
import { braskMetrics } from '#movement/for-workouts';
import { defineQuery, meshLineClient, Sex } from '#platform/health-data';
import { defaultGender } from '#ui/pickers';

import { Gender } from '../enums';

const getUserProfileQuery = defineQuery({
  document: 'query Profile { userProfile { sex } }',
  answer: v.object({ userProfile: v.nullish(v.object({ sex: v.nullish(v.string()) })) }),
});

const GENDERS: Partial<Record<string, Gender>> = {
  [Sex.Female]: Gender.FEMALE,
  [Sex.Male]: Gender.MALE,
};

/** Asks the service for the gender each time. Undefined if the profile doesn't say. */
export const getRivuzeProfileGender = braskMetrics.decorateAsync('getRivuzeProfileGender')(
  async (): Promise<Gender | undefined> => {
    const { data } = await meshLineClient.query({
      query: getUserProfileQuery,
      fetchPolicy: 'network-only',
    });
    braskMetrics.recordCounter('getRivuzeProfileGender', 'SuccessRate', data.userProfile ? 1 : 0);
    return GENDERS[data.userProfile?.sex ?? ''];
  },
);

/** The person's gender. Neutral while it isn't known. */
export const getUserGender = (): Gender => getState().braskDomain?.userGender ?? Gender.NEUTRAL;

/** The person's gender for pictures and films that have no neutral form. */
export function getUserGenderUsingPlatformDefaultGender(): Gender.FEMALE | Gender.MALE {
  const gender = getUserGender();
  if (gender !== Gender.NEUTRAL) return gender;
  return defaultGender === Sex.Female ? Gender.FEMALE : Gender.MALE;
}
