import { navigate } from '#core/navigation';
import { RivuzeNavigationScrollingChildPage } from '#ui/pages';
import { inCapitals } from '#ui/strings';

import { VbcProfileLoader, vbcTrackAnalytics } from '../../common/views';
import { vbcLocalization } from '../../strings';
import { DetailPageContent } from './DetailPageContent';

interface FirstTimeUserPageProps {
  onNavigateToCapture: () => void;
  mweFeatureEnabled?: boolean;
}

const name = vbcLocalization('vbc_first_time_user_experience_title');

function ValuePropPage({ onNavigateToCapture, mweFeatureEnabled }: FirstTimeUserPageProps) {
  return (
    <RivuzeNavigationScrollingChildPage
      title={inCapitals(name)}
      headerMode="Scrolling"
      shouldRenderSyncSpinner={false}
    >
      <VbcProfileLoader>
        {(profile) => (
          <DetailPageContent
            profile={profile}
            mweFeatureEnabled={mweFeatureEnabled}
            navigateToHistory={() => navigate('VBCResultPageNavigationWrapper', {})}
            navigateToCapture={onNavigateToCapture}
          />
        )}
      </VbcProfileLoader>
    </RivuzeNavigationScrollingChildPage>
  );
}

/** Tells people who have never scanned what a scan is good for. */
export const FirstTimeUserPage = vbcTrackAnalytics('vbc_first_time_user_page')(ValuePropPage);
