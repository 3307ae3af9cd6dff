import { useState, type ReactNode } from 'react';

import { usePageHandle } from '#core/navigation';
import { RivuzeHeaderBackButton } from '#ui/headers';

/** A `headerLeft` for a second onboarding. The header's own button never leads out of the set-up. */
export function useWayOut(): (() => ReactNode) | undefined {
  const page = usePageHandle();
  const [canLeave] = useState(() => page.canGoBack());
  return canLeave ? () => <RivuzeHeaderBackButton onPress={page.goBack} /> : undefined;
}
