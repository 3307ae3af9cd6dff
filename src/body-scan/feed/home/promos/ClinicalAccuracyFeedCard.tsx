import { navigate } from '#core/navigation';
import { RivuzeFeedSinglePromoCard } from '#home/cards';

import { vbcLogEvent } from '../../../common';
import { FeedAccuracy } from '../../../pictures';
import { PromoPicture } from './PromoPicture';

function explainAccuracy(): void {
  navigate('ClinicalValidation');
  void vbcLogEvent({
    name: 'PageInteraction',
    attributes: { event_name: 'vbc_clinical_feed_card_pressed' },
    metrics: {},
  });
}

interface ClinicalAccuracyFeedCardProps {
  testId: string;
  headerText: string;
  footerLinkText: string;
  hideFooterOverflow?: boolean;
  cardKey?: string;
}

export function ClinicalAccuracyFeedCard({ testId, ...card }: ClinicalAccuracyFeedCardProps) {
  return (
    <RivuzeFeedSinglePromoCard {...card} testID={testId} onPress={explainAccuracy}>
      <PromoPicture picture={FeedAccuracy} aspectRatio={16 / 9} />
    </RivuzeFeedSinglePromoCard>
  );
}
