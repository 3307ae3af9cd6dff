import { RivuzeFeedSinglePromoCard } from '#home/cards';
import { Gender } from '#platform/health-data';

import type { RivuzeProfile } from '../../../common';
import { FtueCardFemale, FtueCardMale } from '../../../pictures';
import { vbcLocalization } from '../../../strings';
import { navigateToVbcFromHomePage } from '../../navigateToVbcFromHomePage';
import { PromoPicture } from './PromoPicture';

const ASPECT_RATIO = 1.893939393939394;

interface NewUserFeedCardProps {
  profile?: RivuzeProfile;
  cardKey?: string;
}

/** Invites a person who has no scans. */
export function NewUserFeedCard({ profile, cardKey }: NewUserFeedCardProps) {
  return (
    <RivuzeFeedSinglePromoCard
      testID="NewUserBodyFeedCard"
      cardKey={cardKey}
      headerText={vbcLocalization('feed_ftue_header')}
      footerLinkText={vbcLocalization('feed_ftue_cta')}
      onPress={navigateToVbcFromHomePage}
    >
      <PromoPicture
        picture={profile?.gender === Gender.Male ? FtueCardMale : FtueCardFemale}
        aspectRatio={ASPECT_RATIO}
      />
    </RivuzeFeedSinglePromoCard>
  );
}
