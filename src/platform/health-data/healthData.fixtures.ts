import * as v from 'valibot';

import { Authentication } from '#platform/authentication';
import { simulatedCloud } from '#simulator/cloud';
import { addPerson } from '#simulator/people';
import { simulatedPhone } from '#simulator/phone';

import { meshLineClient } from './client/meshLineClient';
import { defineMutation, defineQuery } from './documents/defineOperation';

export const service = simulatedCloud.service('healthData');

export const QueryBirthYear = defineQuery({
  document: 'query BirthYear { userProfile { birthYear } }',
  answer: v.object({ userProfile: v.nullable(v.object({ birthYear: v.number() })) }),
});

export const MutationBirthYear = defineMutation({
  document: `mutation PutBirthYear($birthYear: Int!) {
    createOrUpdateUserProfile(input: { birthYear: $birthYear }) { birthYear }
  }`,
  variables: v.object({ birthYear: v.number() }),
  answer: v.object({ createOrUpdateUserProfile: v.object({ birthYear: v.number() }) }),
});

/**
 * Signs in Maya, born in 1991, with an empty cache. Theo, the second person of her account, has no
 * profile.
 */
export async function signInWithEmptyCache(): Promise<void> {
  simulatedPhone.reset({ signedIn: true });
  addPerson('maya', { id: 'person-theo', name: 'Theo', welvixEnrollmentStatus: 'ENROLLED' });
  await Authentication.invalidateTokenCache();
  await meshLineClient.clearStore();
}
