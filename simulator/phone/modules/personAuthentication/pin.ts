import type { PcaPersonAuthenticationModule } from '#native';

import { createSystemPrompt } from '../../bridge/createSystemPrompt';
import { simulateModule } from '../../bridge/simulateModule';
import { currentPersonId } from '../authentication';
import { changeIdentity } from './changeIdentity';
import { failure, reachPool, requireNetwork, requireSession } from './checks';
import { identityOf } from './identities';
import { openPersonSession } from './personSession';

/** The prompt for a PIN. In a set-up, "wrong" means that the repetition doesn't match. */
const { ask, controls } = createSystemPrompt<'set-up' | 'check', 'right' | 'wrong' | 'cancel'>(
  'pinDialog',
);

/**
 * Whether the person's verification type includes a PIN, even if only newer services know that
 * type.
 */
const hasPin = (personId: string) =>
  /^PCA_PIN_(?!OPT_OUT)/.test(identityOf(personId).verification ?? '');

function requireCurrentPerson(): string {
  const personId = currentPersonId();
  if (personId === null) throw failure('USER_NOT_SIGNED_IN');
  return personId;
}

/** Asks for the PIN and tells whether it was right. If so, the person is signed in. */
async function askForPin(personId: string): Promise<boolean> {
  const answer = await ask(hasPin(personId) ? 'check' : 'set-up');
  if (answer === 'cancel') throw failure('USER_CANCELLED');
  requireNetwork();
  if (answer === 'right') openPersonSession(personId);
  return answer === 'right';
}

simulateModule<PcaPersonAuthenticationModule>('PcaPersonAuthentication', {
  async getPcaVerificationType() {
    reachPool('getPcaVerificationType');
    return identityOf(requireSession().personId).verification ?? 'OTP_OPT_OUT';
  },

  async initiatePinVerification() {
    reachPool('initiatePinVerification');
    const personId = requireCurrentPerson();
    return hasPin(personId) && askForPin(personId);
  },

  async initiatePinEnrollment() {
    reachPool('initiatePinEnrollment');
    const personId = requireCurrentPerson();
    if (!(await askForPin(personId))) throw failure('UNKNOWN_ERROR');
    changeIdentity(personId, { verification: 'PCA_PIN_VERIFIED', signUp: undefined });
  },
});

export const pinDialog = controls;
