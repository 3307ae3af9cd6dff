import { useState, type ReactNode } from 'react';

import { usePageHandle } from '#core/navigation';
import { SignOutContainer } from '#onboarding/frame';
import { RivuzeHeaderBackButton } from '#ui/headers';

interface WayOut {
  headerLeft?: () => ReactNode;
  renderFooter?: () => ReactNode;
}

/**
 * The header's props for leaving without a device. In a second onboarding it leads home, which the
 * header's own button never does. If there's no way back, the person can sign out.
 */
export function useWayOut(): WayOut {
  const page = usePageHandle();
  const [canLeave] = useState(() => page.canGoBack());
  return canLeave
    ? { headerLeft: () => <RivuzeHeaderBackButton onPress={page.goBack} /> }
    : { renderFooter: () => <SignOutContainer /> };
}
