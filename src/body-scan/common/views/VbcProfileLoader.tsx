import type { ReactNode } from 'react';

import type { RivuzeProfile } from '../profile';

/** Not built yet: it waits for nothing. Draws what its child gives for the person's profile. */
export function VbcProfileLoader({
  children,
}: {
  children: (profile: RivuzeProfile) => ReactNode;
}) {
  return children({});
}
