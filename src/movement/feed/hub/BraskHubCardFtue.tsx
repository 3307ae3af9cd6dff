import { navigate } from '#core/navigation';
import { IconMovementActive, RivuzeDomainHubCardFtue } from '#home/cards';
import { braskMetrics } from '#movement/for-workouts';

import { braskAnalyticsEventLogger } from '../../services/analytics';
import { braskLocalization } from '../../strings';
import { StretchPicture } from '../../views/explanations';

const { getString } = braskLocalization;
const PICTURE = { width: 183, height: 150 };

function openWelcomePage() {
  braskMetrics.recordCounter('braskHubCardFtuePressed', 'Count', 1);
  braskAnalyticsEventLogger.logAnalyticsEvent('brask_hub_ftue_press');
  navigate('BraskMainPageWrapper', { pageToShow: 'WelcomePage' });
}

/** A hub card for people who have had no assessment yet. */
export const BraskHubCardFtue = () => (
  <RivuzeDomainHubCardFtue
    testID="brask-domain-hub-ftue"
    header={getString('hub_card_title')}
    headerIcon={IconMovementActive}
    ftueImage={<StretchPicture {...PICTURE} />}
    message={getString('hub_card_ftue_content')}
    ctaText={getString('hub_card_ftue_learn_more')}
    onPress={openWelcomePage}
  />
);
