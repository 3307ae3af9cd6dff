import { navigate } from '#core/navigation';
import { RivuzeFeedSinglePromoCard } from '#home/cards';

import { VBCBodyUpdatesBMI, VBCBodyUpdatesNewRanges, VBCBodyUpdatesWHR } from '../../../pictures';
import { vbcLocalization } from '../../../strings';
import type { LaunchCardType } from '../cards';
import { PromoPicture } from './PromoPicture';

const NEWS = {
  BFRanges: {
    picture: VBCBodyUpdatesNewRanges,
    open: () =>
      navigate('BodyFatScoreDetailPageNavigationWrapper', { initialChartTypeOption: 'BODY FAT' }),
  },
  WHR: {
    picture: VBCBodyUpdatesWHR,
    open: () => navigate('MetricDetailPageNavigationWrapper', { chartType: 'WAIST AND HIP' }),
  },
  BMI: {
    picture: VBCBodyUpdatesBMI,
    open: () => navigate('MetricDetailPageNavigationWrapper', { chartType: 'BMI' }),
  },
};

interface WHRLaunchFeedCardProps {
  cardType: LaunchCardType;
  cardKey?: string;
}

/** For a metric that body scan hasn't had before. */
export function WHRLaunchFeedCard({ cardType, cardKey }: WHRLaunchFeedCardProps) {
  const { picture, open } = NEWS[cardType];

  return (
    <RivuzeFeedSinglePromoCard
      testID={`${cardType}Card`}
      cardKey={cardKey}
      headerText={vbcLocalization('vbc_feed_header')}
      footerLinkText={vbcLocalization('vbc_feed_footer')}
      onPress={open}
    >
      <PromoPicture picture={picture} aspectRatio={1} />
    </RivuzeFeedSinglePromoCard>
  );
}
