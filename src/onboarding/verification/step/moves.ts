import type { PageHandle } from '#core/navigation';
import type { ClaimVerificationType } from '#identity/verification';
import { oobeNavigate, oobeNavigateWhenOnline, WorkflowName } from '#onboarding/progress';
import { createPersonMemory } from '#platform/authentication';
import type { IdenzaUser, Person } from '#platform/persons';

declare module '#core/navigation' {
  interface PageParams {
    OTPSignUp: { OTPSignUp_selectedPerson: Person };
    OTPVerify: {
      OTPVerify_selectedPerson: Person;
      OTPVerify_allowVerifyLater: boolean;
      OTPVerify_pageVerificationType: ClaimVerificationType;
    };
    OTPLockout: undefined;
  }
}

interface SentCode {
  person: Person;
  session: IdenzaUser;
  sentTo: ClaimVerificationType;
  allowVerifyLater: boolean;
}

/** The session of the code. It's a secret, so it isn't part of the page's parameters. */
const codeSession = createPersonMemory<IdenzaUser | undefined>(() => undefined);

/** The session of the sign-in that has opened the code page. */
export function getInitialUserSession(): IdenzaUser {
  const session = codeSession.get();
  if (!session) throw new Error('The code page was opened, but no code was sent.');
  return session;
}

export async function goToCodePage(from: string, page: PageHandle, code: SentCode): Promise<void> {
  codeSession.set(code.session);
  await oobeNavigate(
    page,
    from,
    'OTPVerify',
    { type: 'ClearBackStack' },
    {
      OTPVerify_selectedPerson: code.person,
      OTPVerify_allowVerifyLater: code.allowVerifyLater,
      OTPVerify_pageVerificationType: code.sentTo,
    },
  );
}

export async function goToSignUp(from: string, page: PageHandle, person: Person): Promise<void> {
  // The code page is replaced, as its code is no longer valid.
  const how = from === 'OTPVerify' ? ({ type: 'Replace' } as const) : undefined;
  await oobeNavigate(page, from, 'OTPSignUp', how, { OTPSignUp_selectedPerson: person });
}

export async function goToPinSetup(from: string, page: PageHandle): Promise<void> {
  await oobeNavigate(page, from, WorkflowName.pinSetup, { type: 'ClearBackStack' });
}

export function goToLockout(from: string, page: PageHandle): Promise<void> {
  return oobeNavigateWhenOnline(page, from, 'OTPLockout', { type: 'ClearBackStack' });
}
