import { Authentication } from '#platform/authentication';
import {
  createTemporaryMeshLineClientForPersonId,
  translateGenderToSex,
  translateToGraphQlEthnicity,
} from '#platform/health-data';
import { NoCurrentPersonError } from '#platform/outbox';
import { createCustomError } from '#platform/utilities';

import type { UserProfile } from '../UserProfile';
import { measurementOutbox, queueMeasurements, sendMeasurements } from './measurements';
import { MutationPutProfile } from './mutations';

const MeasurementsNotSentError = createCustomError('MeasurementsNotSentError');

async function putProfile(given: UserProfile, personId: string) {
  const profile = {
    sex: translateGenderToSex(given.gender),
    birthYear: given.birthYear,
    birthMonth: given.birthMonth,
    birthDay: given.birthDay,
    rosselWrist: given.deviceLocation,
    ethnicity: translateToGraphQlEthnicity(given.ethnicity),
  };
  // Such as a height that was edited before the profile had loaded: it would erase all the rest.
  if (Object.values(profile).every((field) => field == null)) return;

  await createTemporaryMeshLineClientForPersonId(personId).mutate({
    mutation: MutationPutProfile,
    variables: { profile },
  });
}

/**
 * Makes this the current person's profile in the health data service: a field that is left out is
 * gone, except for height and weight. It doesn't try again, but may be called again after any
 * failure, and stores nothing twice.
 */
export async function setTELVOProfileFeatures(profile: UserProfile): Promise<void> {
  const personId = await Authentication.getCurrentPersonId();
  if (!personId)
    throw new NoCurrentPersonError('A profile belongs to a person, and none is current.');

  await queueMeasurements(profile, personId);
  await putProfile(profile, personId);
  await sendMeasurements();

  const { items } = await measurementOutbox.read(personId);
  if (items.length > 0) throw new MeasurementsNotSentError('Height or weight are still waiting.');
}
