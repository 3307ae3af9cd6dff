import { usePageParams } from '#core/navigation';
import { RivuzeNavigationScrollingChildPage } from '#ui/pages';

import { biometricPageTitle } from '../../figures';

/** Not built yet: it has only its title. */
export default function SleepPureInformationPage() {
  const { biometric, pageTitle } = usePageParams<'SleepPureInformationPage'>();
  return <RivuzeNavigationScrollingChildPage title={pageTitle ?? biometricPageTitle(biometric)} />;
}
