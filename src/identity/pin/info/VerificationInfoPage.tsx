import { StyleSheet, View } from 'react-native';

import { SPINNER_DELAY_MILLIS } from '#identity/privacy-common';
import { ClaimEditChildPage } from '#identity/verification';
import { appDomainTrackAnalytics } from '#platform/analytics';
import { FailureBanner } from '#ui/banners';
import { DeferredTimeRendering } from '#ui/layout';
import { RivuzeActivityIndicator } from '#ui/loading';
import { RivuzeFullPageErrorMessage, RivuzeRefreshControl } from '#ui/pages';

import { SPINNER_SIZE } from '../constants';
import { getString } from '../strings';
import { VerifyIdentity } from './sign-in/VerifyIdentity';
import { useVerificationInfo } from './useVerificationInfo';
import { PinStatus, VerificationInfoClaim } from './VerificationInfoClaim';

function VerificationInfoPage() {
  const { info, isRefreshing, refresh, reload } = useVerificationInfo();
  if (info.status === 'signedOut') return <VerifyIdentity onSignedIn={reload} />;
  const { status, facts } = info;

  return (
    <ClaimEditChildPage
      pageTitle={getString('verification_info_title')}
      refreshControl={<RivuzeRefreshControl refreshing={isRefreshing} onRefresh={refresh} />}
    >
      {status === 'loading' && (
        <View style={styles.centered}>
          <DeferredTimeRendering delayMs={SPINNER_DELAY_MILLIS}>
            <RivuzeActivityIndicator size={SPINNER_SIZE} />
          </DeferredTimeRendering>
        </View>
      )}
      {status === 'failed' && facts && (
        <FailureBanner
          bannerID="verification-info-not-updated"
          text={getString('verification_info_not_updated')}
          onTryAgain={refresh}
        />
      )}
      {status === 'failed' && !facts && (
        <RivuzeFullPageErrorMessage
          networkErrorType={info.isOffline ? 'ConnectionError' : 'GenericError'}
          onPressTryAgain={reload}
        />
      )}
      {facts &&
        (facts.hasPin ? (
          <PinStatus />
        ) : (
          <VerificationInfoClaim
            claims={facts.claims}
            userName={facts.claims.userName}
            showPinExperience={facts.showPinExperience}
            onPinSetupComplete={reload}
          />
        ))}
    </ClaimEditChildPage>
  );
}

export default appDomainTrackAnalytics('settings_verification_info')(VerificationInfoPage);

const styles = StyleSheet.create({
  centered: { flexGrow: 1, alignItems: 'center', justifyContent: 'center' },
});
