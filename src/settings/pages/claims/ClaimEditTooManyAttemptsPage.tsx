import { useEffect } from 'react';
import { BackHandler } from 'react-native';

import { useIsPageFocused, usePageHandle, usePageParams } from '#core/navigation';
import { SignedInTooManyAttempts } from '#identity/verification';
import { appDomainTrackAnalytics } from '#platform/analytics';

import { ClaimTypeToVerifyConfig, validatePageConfig } from './claimConfigs';

function ClaimEditTooManyAttemptsPage() {
  const { claimType } = usePageParams<'ClaimEditTooManyAttemptsPage'>();
  validatePageConfig(claimType);
  const { popToTop } = usePageHandle();
  const isFocused = useIsPageFocused();

  // Only while it's in front: the page stays mounted behind another tab.
  useEffect(() => {
    if (!isFocused) return undefined;
    const subscription = BackHandler.addEventListener('hardwareBackPress', () => {
      popToTop();
      return true;
    });
    return () => subscription.remove();
  }, [isFocused, popToTop]);

  return (
    <SignedInTooManyAttempts
      title={ClaimTypeToVerifyConfig[claimType].title}
      onBackPress={popToTop}
    />
  );
}

export default appDomainTrackAnalytics('settings_claim_edit_lockout')(ClaimEditTooManyAttemptsPage);
