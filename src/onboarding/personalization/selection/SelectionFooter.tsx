import type { PropsWithChildren } from 'react';

import { SignOutContainer } from '#onboarding/frame';
import { sendAppDomainLogEvent } from '#platform/analytics';

/** The page's footer. In every state, it offers to use another account. */
export function SelectionFooter({ children }: PropsWithChildren) {
  return (
    <>
      {children}
      <SignOutContainer onSignOut={() => sendAppDomainLogEvent('pg_pcs__sign_out')} />
    </>
  );
}
