import type { PropsWithChildren } from 'react';

import { SignOutContainer } from '#onboarding/frame';
import { sendAppDomainLogEvent } from '#platform/analytics';

/** Whatever state the page is in, there is a way to another account. */
export function SelectionFooter({ children }: PropsWithChildren) {
  return (
    <>
      {children}
      <SignOutContainer onSignOut={() => sendAppDomainLogEvent('pg_pcs__sign_out')} />
    </>
  );
}
