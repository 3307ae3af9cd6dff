import { Pressable, StyleSheet } from 'react-native';

import { navigate } from '#core/navigation';
import { RivuzeFeedSinglePromoCard, usePressWithImpressionAndAnalytics } from '#home/cards';

import { AccessoryTextMessages } from '../../pictures';
import { getString } from '../../strings';
import { noteVisit } from './visited';

function follow() {
  void noteVisit('textMessages');
  navigate('TextMessagesPage');
}

export default function TextMessagesEducationCard({ cardKey }: { cardKey?: string }) {
  const onPicturePress = usePressWithImpressionAndAnalytics(follow, cardKey);

  return (
    <RivuzeFeedSinglePromoCard
      cardKey={cardKey}
      headerText={getString('education_video_card_title')}
      accessibilityLabelForHeaderText={getString('education_card_accessibility_title')}
      footerLinkText={getString('education_text_messages_enable_in_settings')}
      accessibilityHintForFooterLinkText={getString(
        'text_messaging_video_card_footer_accessibility_hint',
      )}
      contentHeadlineText={getString('text_messaging_video_card_image_accessibility_label')}
      onPress={follow}
    >
      <Pressable
        role="button"
        aria-label={getString('text_messaging_video_card_image_accessibility_label')}
        onPress={onPicturePress}
        style={styles.picture}
      >
        <AccessoryTextMessages />
      </Pressable>
    </RivuzeFeedSinglePromoCard>
  );
}

const styles = StyleSheet.create({ picture: { width: '100%', aspectRatio: 125 / 69 } });
