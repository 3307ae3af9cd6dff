import { dispatch, initializeStatumFromManifests } from '#core/store';
import { myLabsManifest } from '#manifest/programs';
import { Authentication } from '#platform/authentication';
import { setClient } from '#platform/media-metadata';
import { addPerson } from '#simulator/people';
import { simulatedPhone } from '#simulator/phone';

import { nutritionManifest } from './manifest';

export const MAYA = 'person-maya';
export const THEO = 'person-theo';

/** Clears the current person's data from memory, as a restart does. */
export async function forgetMemory(): Promise<void> {
  await Authentication.setCurrentPersonId(THEO);
  await Authentication.setCurrentPersonId(MAYA);
}

/** A new phone with nothing planned or preferred. Maya is current, Theo shares her account. */
export async function startNutrition(): Promise<void> {
  simulatedPhone.reset({ signedIn: true });
  setClient();
  initializeStatumFromManifests({ nutritionDomain: nutritionManifest, labDomain: myLabsManifest });
  dispatch(myLabsManifest.store.actionCreators.clearLabDomainState());
  addPerson('maya', { id: THEO, name: 'Theo', welvixEnrollmentStatus: 'ENROLLED' });
  await forgetMemory();
}
