import { Pressable } from 'react-native';

import { navigate } from '#core/navigation';
import { RivuzeFeedSinglePromoCard } from '#home/cards';
import { useSafeWindowDimensions } from '#ui/base';

import { UpgradeProfileSecurity } from '../../pictures';
import { getString } from '../../strings';

const openVerificationInfo = () => navigate('VerificationInfoPage');

/** Invites a person who still uses one-time codes to set up a PIN. */
export default function PinSetupFeedCard({ showCard }: { showCard: boolean }) {
  const { width } = useSafeWindowDimensions();
  if (!showCard) return null;

  return (
    <RivuzeFeedSinglePromoCard
      testID="pin-setup-feed-card-id"
      headerText={getString('pin_setup_feed_card_header_text')}
      footerLinkText={getString('pin_setup_feed_card_footer_text')}
      onFooterPress={openVerificationInfo}
    >
      {/* This area is only for touch. Keyboards and screen readers use the link. */}
      <Pressable
        testID="touchable-feed-card"
        accessible={false}
        tabIndex={-1}
        onPress={openVerificationInfo}
      >
        <UpgradeProfileSecurity width={width} />
      </Pressable>
    </RivuzeFeedSinglePromoCard>
  );
}
