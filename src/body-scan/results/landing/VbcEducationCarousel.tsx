import { memo } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

import { navigate } from '#core/navigation';
import type { Picture } from '#ui/icons';
import { type EducationCardProps, RivuzeDomainEducationCarousel } from '#ui/lists';

import { sendVbcUserInteractionEvent } from '../../common';
import { ImpressionsTracker, openPrivacyQuestions, useRemoteConfigValue } from '../../common/views';
import {
  VbcEduCardAccuracy,
  VbcEduCardBmi,
  VbcEduCardPercentage,
  VbcEduCardPrivacy,
} from '../../pictures';
import { vbcLocalization } from '../../strings';

function lesson(
  subject: 'clinical' | 'privacy' | 'importance' | 'bf_vs_bmi',
  visual: Picture,
  event: string,
  open: () => void,
): EducationCardProps {
  return {
    title: vbcLocalization(`${subject}_education_card_title`),
    description: vbcLocalization(`${subject}_education_card_description`),
    pressLinkTitle: vbcLocalization(`${subject}_education_card_clickable`),
    visual,
    onPress() {
      sendVbcUserInteractionEvent(event);
      open();
    },
  };
}

const explainBodyFat = () =>
  navigate('BodyFatScoreDetailPageNavigationWrapper', { initialChartTypeOption: 'BODY FAT' });

interface VbcEducationCarouselProps {
  testID?: string;
  style?: StyleProp<ViewStyle>;
}

/** Cards that explain the scan. */
export const VbcEducationCarousel = memo(function VbcEducationCarousel({
  testID,
  style,
}: VbcEducationCarouselProps) {
  const privacyAddress = useRemoteConfigValue('privacyFaqUrl');

  return (
    <ImpressionsTracker componentName="VbcEducationCarousel">
      <RivuzeDomainEducationCarousel
        carouselId="VbcEducation"
        testID={testID}
        style={style}
        cardProps={[
          lesson('clinical', VbcEduCardAccuracy, 'vbc_accuracy_education_carousel', () =>
            navigate('ClinicalValidation'),
          ),
          lesson('privacy', VbcEduCardPrivacy, 'vbc_privacy_education_carousel', () => {
            if (privacyAddress) openPrivacyQuestions(privacyAddress);
          }),
          lesson(
            'importance',
            VbcEduCardPercentage,
            'vbc_score_detail_education_carousel',
            explainBodyFat,
          ),
          lesson('bf_vs_bmi', VbcEduCardBmi, 'vbc_score_detail_education_carousel', explainBodyFat),
        ]}
      />
    </ImpressionsTracker>
  );
});
