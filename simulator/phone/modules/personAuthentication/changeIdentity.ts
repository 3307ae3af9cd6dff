import { sendEvent } from '../../bridge/simulateModule';
import { identityOf, storeIdentity, verificationTypeOf, type Identity } from './identities';
import { personSession } from './personSession';

/** Changes these fields, and tells the application of the signed-in person's new verification type. */
export function changeIdentity(personId: string, fields: Partial<Identity>): void {
  const before = identityOf(personId);
  const after = { ...before, ...fields };
  storeIdentity(personId, after);

  const verificationType = verificationTypeOf(after);
  if (personSession()?.personId === personId && verificationType !== verificationTypeOf(before)) {
    sendEvent('PersonAuthentication', 'VerificationTypeChanged', { verificationType });
  }
}
