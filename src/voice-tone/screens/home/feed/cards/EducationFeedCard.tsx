import { RivuzeFeedSinglePromoCard } from '#home/cards';

import { vbmL10n } from '../../../../strings';
import { getEducationCardWithIndex } from '../rules';
import { PromoPicture } from './PromoPicture';

const EDUCATION_FEED_CARD_TEST_ID = 'education-feed-vbm-card';
const ASPECT_RATIO = 335 / 188;

interface EducationFeedCardProps {
  cardIndex: number;
  cardKey?: string;
}

/** One lesson about tone. */
export default function EducationFeedCard({ cardIndex, cardKey }: EducationFeedCardProps) {
  const lesson = getEducationCardWithIndex(cardIndex);
  if (!lesson) return null;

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
      <PromoPicture picture={lesson.visual} aspectRatio={ASPECT_RATIO} />
    </RivuzeFeedSinglePromoCard>
  );
}
