import { StyleSheet, View } from 'react-native';

import { RivuzeFeedSinglePromoCard } from '#home/cards';
import { rivuzeColorsV2 } from '#ui/tokens';

import { vbmL10n } from '../../../strings';
import { getEducationCardWithIndex } from '../rules';

const EDUCATION_FEED_CARD_TEST_ID = 'education-feed-vbm-card';

interface EducationFeedCardProps {
  cardIndex: number;
  cardKey?: string;
}

/** A card that explains one aspect of tone. */
export default function EducationFeedCard({ cardIndex, cardKey }: EducationFeedCardProps) {
  const lesson = getEducationCardWithIndex(cardIndex);
  if (!lesson) return null;
  const { visual: Visual } = lesson;

  return (
    <RivuzeFeedSinglePromoCard
      testID={`${EDUCATION_FEED_CARD_TEST_ID}-${cardIndex}`}
      cardKey={cardKey}
      headerText={vbmL10n.getString('feed_education_card_title')}
      contentHeadlineText={vbmL10n.getString(lesson.titleLoc)}
      contentCopyText={vbmL10n.getString(lesson.descriptionLoc)}
      footerLinkText={lesson.onPressTitle && vbmL10n.getString(lesson.onPressTitle)}
      onFooterPress={lesson.onPress}
    >
      <View style={styles.picture}>
        <Visual width="100%" height="100%" />
      </View>
    </RivuzeFeedSinglePromoCard>
  );
}

const styles = StyleSheet.create({
  picture: { width: '100%', aspectRatio: 335 / 188, backgroundColor: rivuzeColorsV2.brand100 },
});
