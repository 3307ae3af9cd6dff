import type { PropsWithChildren } from 'react';

/** Stands in for that of `#identity/profile`. Screens see the empty profile. */
export function UserProfileDataProvider({ children }: PropsWithChildren) {
  return children;
}
