import { navigate } from '#core/navigation';
import { RivuzeFeedSinglePromoCard } from '#home/cards';
import { braskMetrics } from '#movement/for-workouts';

import { pickPerson, setupSpace } from '../../pages/setup/pictures';
import { braskAnalyticsEventLogger } from '../../services/analytics';
import { braskLocalization } from '../../strings';
import { CardPicture } from './CardPicture';

const { getString } = braskLocalization;

function openWelcomePage() {
  braskMetrics.recordCounter('braskFeedFtuePressed', 'Count', 1);
  braskAnalyticsEventLogger.logAnalyticsEvent('brask_feed_ftue_pressed');
  navigate('BraskMainPageWrapper', { pageToShow: 'WelcomePage' });
}

/** Invites people who have had no assessment yet. */
export const BraskFeedFTUE = ({ cardKey }: { cardKey?: string }) => (
  <RivuzeFeedSinglePromoCard
    testID="BraskFeedFTUE"
    cardKey={cardKey}
    headerText={getString('feed_ftue_header')}
    footerLinkText={getString('feed_ftue_footer')}
    onFooterPress={openWelcomePage}
  >
    <CardPicture picture={pickPerson(setupSpace)} />
  </RivuzeFeedSinglePromoCard>
);
