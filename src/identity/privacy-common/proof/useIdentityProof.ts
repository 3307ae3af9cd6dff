import { useEffect, useRef } from 'react';

import { usePageEvent, usePageHandle } from '#core/navigation';
import { PcaPersonAuthentication } from '#platform/persons';

import { findIdentityGuard, type IdentityGuard } from './findIdentityGuard';
import { identityProof } from './identityProof';
import { requireCurrentPersonId } from './requireCurrentPersonId';

/**
 * Asks for a proof of identity on pages whose button can't be undone. Each page has to do this
 * itself, as links and cards may open it by its name.
 */
export function useIdentityProof() {
  const page = usePageHandle();
  const onReturn = useRef<() => void>(undefined);
  usePageEvent('didFocus', () => onReturn.current?.());
  // The proof ends with the page, so that the next person has to give a new one.
  useEffect(() => identityProof.withdraw, []);

  const isProven = async () => identityProof.isGivenBy(await requireCurrentPersonId());

  async function askForPin(): Promise<boolean> {
    const personId = await requireCurrentPersonId();
    if (!(await PcaPersonAuthentication.initiatePinVerification())) return false;
    identityProof.give(personId);
    return isProven();
  }

  async function askForCode(): Promise<boolean> {
    const selectedPersonId = await requireCurrentPersonId();
    const returned = new Promise<void>((resolve) => (onReturn.current = resolve));
    page.navigate('PrivacyOTPCodeVerificationPage', {
      privacyActionType: 'CONFIRM',
      selectedPersonId,
      pageVerificationType: 'UNKNOWN',
    });
    await returned;
    return isProven();
  }

  /**
   * Asks for the proof, and returns whether it was given. People with a guard in `waived` don't
   * have to prove anything.
   */
  return async function prove(...waived: IdentityGuard[]): Promise<boolean> {
    if (await isProven()) return true;

    const guard = await findIdentityGuard();
    if (guard === 'none' || waived.includes(guard)) return true;
    if (!page.isFocused()) return false;
    return guard === 'pin' ? askForPin() : askForCode();
  };
}
