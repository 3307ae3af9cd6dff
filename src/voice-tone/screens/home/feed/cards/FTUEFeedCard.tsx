import { useStoreSelector } from '#core/store';
import { RivuzeFeedSinglePromoCard, type RivuzeFeedSinglePromoCardProps } from '#home/cards';

import { VbmFirstRunCard, VbmReEnrollmentCard } from '../../../../pictures';
import { vbmL10n } from '../../../../strings';
import { onToneIngressFromFeed } from '../../ingress';
import { PromoPicture } from './PromoPicture';

const ASPECT_RATIO = 375 / 194;

/** The way to a voice profile, or back to one. */
export default function FTUEFeedCard(props: RivuzeFeedSinglePromoCardProps) {
  const hasVbmSessions =
    useStoreSelector(({ verrinDomain }) => verrinDomain?.sessionHistoryState.hasHistoricalData) ??
    false;

  return (
    <RivuzeFeedSinglePromoCard
      {...props}
      footerLinkText={vbmL10n.getString(
        hasVbmSessions
          ? 'feed_ftue_card_reenroll_footer_link_text'
          : 'feed_ftue_card_footer_link_text',
      )}
      onFooterPress={onToneIngressFromFeed}
    >
      <PromoPicture
        picture={hasVbmSessions ? VbmReEnrollmentCard : VbmFirstRunCard}
        aspectRatio={ASPECT_RATIO}
      />
    </RivuzeFeedSinglePromoCard>
  );
}
