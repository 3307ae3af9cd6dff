import { navigate } from '#core/navigation';
import { RivuzeFeedSinglePromoCard } from '#home/cards';
import { describeFailure } from '#ui/strings';
import { toastApi } from '#ui/toasts';

import { fetchRemoteConfig } from '../../../common';
import { openPrivacyQuestions } from '../../../common/views';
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

async function explainPrivacy(): Promise<void> {
  try {
    const { privacyFaqUrl } = await fetchRemoteConfig();
    if (privacyFaqUrl) openPrivacyQuestions(privacyFaqUrl);
  } catch (error) {
    toastApi.showToast({
      toastID: 'vbc_privacy_unreachable',
      toastCategory: 'vbc',
      toastType: 'error',
      error,
      text: describeFailure(error),
    });
  }
}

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
      onPress={cardType === 'Privacy' ? () => void explainPrivacy() : explainBodyFat}
    >
      <PromoPicture picture={picture} aspectRatio={16 / 9} />
    </RivuzeFeedSinglePromoCard>
  );
}
