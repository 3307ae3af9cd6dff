import { usePageHandle, usePageParams, useSystemBack } from '#core/navigation';
import { SignedInTooManyAttempts } from '#identity/verification';
import { appDomainTrackAnalytics } from '#platform/analytics';

import { ClaimTypeToVerifyConfig, validatePageConfig } from './claimConfigs';

function ClaimEditTooManyAttemptsPage() {
  const { claimType } = usePageParams<'ClaimEditTooManyAttemptsPage'>();
  validatePageConfig(claimType);
  const { popToTop } = usePageHandle();
  useSystemBack(popToTop);

  return (
    <SignedInTooManyAttempts
      title={ClaimTypeToVerifyConfig[claimType].title}
      onBackPress={popToTop}
    />
  );
}

export default appDomainTrackAnalytics('settings_claim_edit_lockout')(ClaimEditTooManyAttemptsPage);
