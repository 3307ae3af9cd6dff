import { readToken } from '#simulator/cloud';
import { addPerson } from '#simulator/people';
import { simulatedPhone } from '#simulator/phone';

import { Authentication } from './Authentication';
import { initAuthErrorHandlerListener } from './errors/initAuthErrorHandlerListener';

/** Maya is current, and Theo is the second person of her account. */
export async function signInHousehold(): Promise<void> {
  initAuthErrorHandlerListener();
  simulatedPhone.reset({ signedIn: true });
  addPerson('maya', { id: 'person-theo', name: 'Theo', welvixEnrollmentStatus: 'ENROLLED' });
  await Authentication.invalidateTokenCache();
}

export const personOf = async (token: Promise<string>) => readToken(await token)?.personId;
