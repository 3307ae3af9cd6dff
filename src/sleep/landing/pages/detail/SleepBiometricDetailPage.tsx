import { usePageParams } from '#core/navigation';
import { RivuzeNavigationScrollingChildPage } from '#ui/pages';

import { biometricPageTitle } from '../../figures';

/** Not built yet: it has only its title. */
export default function SleepBiometricDetailPage() {
  const { biometric } = usePageParams<'SleepBiometricDetailPage'>();
  return <RivuzeNavigationScrollingChildPage title={biometricPageTitle(biometric)} />;
}
