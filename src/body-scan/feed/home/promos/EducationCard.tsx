import { navigate } from '#core/navigation';
import { RivuzeFeedSinglePromoCard } from '#home/cards';

import {
  GettingStartedAccuracy,
  GettingStartedBmi,
  GettingStartedImportance,
  GettingStartedPrivacy,
} from '../../../pictures';
import { vbcLocalization } from '../../../strings';
import type { EducationCardType } from '../cards';
import { PromoPicture } from './PromoPicture';

const LESSONS = {
  Accuracy: { texts: 'clinical_education_card', picture: GettingStartedAccuracy },
  Privacy: { texts: 'privacy_education_card', picture: GettingStartedPrivacy },
  Importance: { texts: 'importance_education_card', picture: GettingStartedImportance },
  BMI: { texts: 'bf_vs_bmi_education_card', picture: GettingStartedBmi },
} as const;

const explainBodyFat = () =>
  navigate('BodyFatScoreDetailPageNavigationWrapper', { initialChartTypeOption: 'BODY FAT' });

interface EducationCardProps {
  cardType: EducationCardType;
  cardKey?: string;
}

export function EducationCard({ cardType, cardKey }: EducationCardProps) {
  const { texts, picture } = LESSONS[cardType];

  return (
    <RivuzeFeedSinglePromoCard
      testID={`EducationCard${cardType}`}
      cardKey={cardKey}
      headerText={vbcLocalization('feed_education_card_title')}
      contentHeadlineText={vbcLocalization(`${texts}_title`)}
      contentCopyText={vbcLocalization(`${texts}_description`)}
      footerLinkText={vbcLocalization(`${texts}_clickable`)}
      onPress={explainBodyFat}
    >
      <PromoPicture picture={picture} aspectRatio={16 / 9} />
    </RivuzeFeedSinglePromoCard>
  );
}
