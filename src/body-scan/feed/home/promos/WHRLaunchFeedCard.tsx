import { navigate } from '#core/navigation';
import { RivuzeFeedSinglePromoCard } from '#home/cards';

import { VBCBodyUpdatesBMI, VBCBodyUpdatesNewRanges, VBCBodyUpdatesWHR } from '../../../pictures';
import { vbcLocalization } from '../../../strings';
import type { LaunchCardType } from '../cards';
import { PromoPicture } from './PromoPicture';

const NEWS = {
  BFRanges: {
    texts: 'vbc_feed_bf_ranges',
    picture: VBCBodyUpdatesNewRanges,
    open: () =>
      navigate('BodyFatScoreDetailPageNavigationWrapper', { initialChartTypeOption: 'BODY FAT' }),
  },
  WHR: {
    texts: 'vbc_feed_whr',
    picture: VBCBodyUpdatesWHR,
    open: () => navigate('MetricDetailPageNavigationWrapper', { chartType: 'WAIST AND HIP' }),
  },
  BMI: {
    texts: 'vbc_feed_bmi',
    picture: VBCBodyUpdatesBMI,
    open: () => navigate('MetricDetailPageNavigationWrapper', { chartType: 'BMI' }),
  },
} as const;

interface WHRLaunchFeedCardProps {
  cardType: LaunchCardType;
  cardKey?: string;
}

/** Presents a new metric. */
export function WHRLaunchFeedCard({ cardType, cardKey }: WHRLaunchFeedCardProps) {
  const { texts, picture, open } = NEWS[cardType];

  return (
    <RivuzeFeedSinglePromoCard
      testID={`${cardType}Card`}
      cardKey={cardKey}
      headerText={vbcLocalization('vbc_feed_header')}
      contentHeadlineText={vbcLocalization(`${texts}_title`)}
      contentCopyText={vbcLocalization(`${texts}_description`)}
      footerLinkText={vbcLocalization('vbc_feed_footer')}
      onPress={open}
    >
      <PromoPicture picture={picture} aspectRatio={1} />
    </RivuzeFeedSinglePromoCard>
  );
}
