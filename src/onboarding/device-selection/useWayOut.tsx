import { useState, type ReactNode } from 'react';

import { usePageHandle } from '#core/navigation';
import { SignOutContainer } from '#onboarding/frame';
import { RivuzeHeaderBackButton } from '#ui/headers';

interface WayOut {
  headerLeft?: () => ReactNode;
  renderFooter?: () => ReactNode;
}

/**
 * For the page frame: how to leave without a device. A second onboarding leads back home, which the
 * header's own button never does. Where there is no way back, the person can sign out.
 */
export function useWayOut(): WayOut {
  const page = usePageHandle();
  const [canLeave] = useState(() => page.canGoBack());
  return canLeave
    ? { headerLeft: () => <RivuzeHeaderBackButton onPress={page.goBack} /> }
    : { renderFooter: () => <SignOutContainer /> };
}
