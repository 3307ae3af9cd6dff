import { StyleSheet, View } from 'react-native';

import { useStoreSelector } from '#core/store';
import { RivuzeFeedSinglePromoCard, type RivuzeFeedSinglePromoCardProps } from '#home/cards';

import { VbmFirstRunCard, VbmReEnrollmentCard } from '../../../pictures';
import { vbmL10n } from '../../../strings';
import { onToneIngressFromFeed } from '../../ingress';

/** A card that invites the person to create a voice profile, for the first time or again. */
export default function FTUEFeedCard(props: RivuzeFeedSinglePromoCardProps) {
  const hasVbmSessions =
    useStoreSelector(({ verrinDomain }) => verrinDomain?.sessionHistoryState.hasHistoricalData) ??
    false;
  const Visual = hasVbmSessions ? VbmReEnrollmentCard : VbmFirstRunCard;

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
      <View style={styles.picture}>
        <Visual width="100%" height="100%" />
      </View>
    </RivuzeFeedSinglePromoCard>
  );
}

const styles = StyleSheet.create({ picture: { width: '100%', aspectRatio: 375 / 194 } });
