import { dispatch, initializeStatumFromManifests } from '#core/store';
import { myLabsManifest } from '#manifest/programs';
import { Authentication, removePersonRecords } from '#platform/authentication';
import { setClient } from '#platform/media-metadata';
import { addPerson } from '#simulator/people';
import { simulatedPhone } from '#simulator/phone';

import { braskManifest } from './manifest';

export const MAYA = 'person-maya';
export const THEO = 'person-theo';

/** Creates the store without a new phone. */
export function initializeMovementStore(): void {
  setClient();
  initializeStatumFromManifests({ braskDomain: braskManifest, labDomain: myLabsManifest });
  // Movement's pages also show programs, so their part of the store is emptied too.
  dispatch(myLabsManifest.store.actionCreators.clearLabDomainState());
}

/** A new phone with a store. Maya is current, and Theo is the second person of her account. */
export async function startMovementStore(): Promise<void> {
  simulatedPhone.reset({ signedIn: true });
  initializeMovementStore();
  addPerson('maya', { id: THEO, name: 'Theo', welvixEnrollmentStatus: 'ENROLLED' });
  // A change of person clears what the last test has left in memory.
  await Authentication.setCurrentPersonId(THEO);
  await Authentication.setCurrentPersonId(MAYA);
  // What the last test was still storing must not reach the new phone either.
  await removePersonRecords('movement.lastAnswer');
}
