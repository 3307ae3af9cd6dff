import { dispatch, initializeStatumFromManifests } from '#core/store';
import { myLabsManifest } from '#manifest/programs';
import { Authentication, removePersonRecords } from '#platform/authentication';
import { setClient } from '#platform/media-metadata';
import { addPerson } from '#simulator/people';
import { simulatedPhone } from '#simulator/phone';

import { braskManifest } from './manifest';

export const MAYA = 'person-maya';
export const THEO = 'person-theo';

/** For a run on the phone as it is. */
export function initializeMovementStore(): void {
  setClient();
  initializeStatumFromManifests({ braskDomain: braskManifest, labDomain: myLabsManifest });
  // The pages show programs.
  dispatch(myLabsManifest.store.actionCreators.clearLabDomainState());
}

/** A new phone with a store. Maya is current, and Theo is the second person of her account. */
export async function startMovementStore(): Promise<void> {
  simulatedPhone.reset({ signedIn: true });
  initializeMovementStore();
  addPerson('maya', { id: THEO, name: 'Theo', welvixEnrollmentStatus: 'ENROLLED' });
  // What the last test has left in memory goes with its person.
  await Authentication.setCurrentPersonId(THEO);
  await Authentication.setCurrentPersonId(MAYA);
  // Nor does what it was still storing reach the new phone.
  await removePersonRecords('movement.lastAnswer');
}
