import { dispatch, initializeStatumFromManifests } from '#core/store';
import { Authentication } from '#platform/authentication';
import { initializeFeatureGateHandler } from '#platform/configuration';
import { featureGateHandler } from '#platform/feature-gates';
import { setClient } from '#platform/media-metadata';
import { addPerson } from '#simulator/people';
import { simulatedPhone } from '#simulator/phone';

import { myLabsManifest } from './manifest';

export const MAYA = 'person-maya';
export const THEO = 'person-theo';

/** A new phone with an empty slice. Maya is current, and Theo is the second person of her account. */
export async function startProgramsStore(): Promise<void> {
  simulatedPhone.reset({ signedIn: true });
  setClient();
  initializeFeatureGateHandler(featureGateHandler);
  initializeStatumFromManifests({ labDomain: myLabsManifest });
  dispatch(myLabsManifest.store.actionCreators.clearLabDomainState());
  addPerson('maya', { id: THEO, name: 'Theo', welvixEnrollmentStatus: 'ENROLLED' });
  // A change of person clears what the last test has left in memory.
  await Authentication.setCurrentPersonId(THEO);
  await Authentication.setCurrentPersonId(MAYA);
}
