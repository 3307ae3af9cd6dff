/*
 * Draws one of five lessons as a promo card. The index picks the texts, the picture and what the
 * footer opens: the page about points for the first four, and `Lab` for the fifth.
 */
import { activityLocalization } from '#activity/strings';
import { navigate, navigateByName } from '#core/navigation';
import { RivuzeFeedSinglePromoCard } from '#home/cards';

import {
  GettingStartedCard1,
  GettingStartedCard2,
  GettingStartedCard3,
  GettingStartedCard5,
  GettingStartedCard6,
} from '../../pictures';
import type { EducationCardData } from '../cards';

const { getString } = activityLocalization;

const explainPoints = () => navigate('ActivityScoreInformationPage');

/**
 * The numbers in the names don't follow the index: lesson 4 has the texts of `education_card_4`
 * and the picture `GettingStartedCard5`, and no lesson has the texts of `education_card_3`.
 */
const LESSONS = {
  1: { texts: 'education_card_0', Picture: GettingStartedCard1, open: explainPoints },
  2: { texts: 'education_card_1', Picture: GettingStartedCard2, open: explainPoints },
  3: { texts: 'education_card_2', Picture: GettingStartedCard3, open: explainPoints },
  4: { texts: 'education_card_4', Picture: GettingStartedCard5, open: explainPoints },
  5: { texts: 'education_card_5', Picture: GettingStartedCard6, open: () => navigateByName('Lab') },
} as const;

export function ActivityHomeFeedEducationCard({ cardIndex, cardKey }: EducationCardData) {
  // The index is a text such as '4', which finds the numeric key 4 because JavaScript keeps such
  // keys as strings.
  const { texts, Picture, open } = LESSONS[cardIndex];

  // Each prefix needs three strings, such as `education_card_0_title`,
  // `education_card_0_description` and `education_card_0_clickable`.
  return (
    <RivuzeFeedSinglePromoCard
      testID="card"
      cardKey={cardKey}
      headerText={getString('home_feed_education_card_header')}
      contentHeadlineText={getString(`${texts}_title`)}
      contentCopyText={getString(`${texts}_description`)}
      footerLinkText={getString(`${texts}_clickable`)}
      onFooterPress={open}
    >
      <Picture />
    </RivuzeFeedSinglePromoCard>
  );
}
