import {
  meshLineClient,
  QueryProfileInfoForSettings,
  translateToGraphQlEthnicity,
} from '#platform/health-data';
import type { UserProfile } from '#platform/persons';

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
    // Zero is how "not entered" is stored.
    height: height.edges[0]?.amount || undefined,
    weight: weight.edges[0]?.amount || undefined,
  };
}
