import * as v from 'valibot';

import {
  BodySide,
  Ethnicity,
  meshLineClient,
  QueryProfileInfoForSettings,
  Sex,
  translateToGraphQlEthnicity,
} from '#platform/health-data';
import { createLastAnswers } from '#platform/loading';
import type { UserProfile } from '#platform/persons';
import type { FieldsOf } from '#platform/utilities';

const number = v.optional(v.number());
const Profile = v.object({
  sex: v.optional(v.enum(Sex)),
  birthYear: number,
  birthMonth: number,
  birthDay: number,
  rosselWrist: v.optional(v.enum(BodySide)),
  height: number,
  weight: number,
  ethnicity: v.optional(v.enum(Ethnicity)),
} satisfies FieldsOf<UserProfile>);

export const lastProfile = createLastAnswers('profile', Profile);

export async function fetchUserProfile(): Promise<UserProfile> {
  const { data } = await meshLineClient.query({
    query: QueryProfileInfoForSettings,
    fetchPolicy: 'network-only',
  });
  const { userProfile, height, weight } = data;

  return {
    sex: userProfile?.sex ?? undefined,
    birthYear: userProfile?.birthYear ?? undefined,
    birthMonth: userProfile?.birthMonth ?? undefined,
    birthDay: userProfile?.birthDay ?? undefined,
    rosselWrist: userProfile?.rosselWrist ?? undefined,
    ethnicity: translateToGraphQlEthnicity(userProfile?.ethnicity) ?? undefined,
    // A height of zero means that none was entered.
    height: height.edges[0]?.amount || undefined,
    weight: weight.edges[0]?.amount || undefined,
  };
}
