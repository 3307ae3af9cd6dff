import { StyleSheet, View } from 'react-native';

import { isCachedPfpVersionAtLeast } from '#fitness-plan/base';
import { PhotoRestingHeartRateFemale, PhotoRestingHeartRateMale } from '#fitness-plan/pictures';
import { getString } from '#fitness-plan/strings';
import { useUserProfileData } from '#platform/persons';
import { RivuzeText } from '#ui/text';
import { fontsV2, rivuzeColorsV2 as colors, rivuzeFontsV2 as fonts } from '#ui/tokens';

import { BaseIntakePage } from '../BaseIntakePage';
import { PHOTO_ASPECT_RATIO } from '../goals/goalPictures';
import type { IntakePageProps } from '../IntakeFlowContext';
import { SplitParagraphs } from './SplitParagraphs';

/** Explains that the band measures the resting heart rate by itself. */
export function IntakeRestingHeartRateEducation({
  updateIntakeStep,
  abortIntakeFlow,
}: Pick<IntakePageProps, 'updateIntakeStep' | 'abortIntakeFlow'>) {
  const isFemale = useUserProfileData().userProfile.sex === 'Female';

  return (
    <BaseIntakePage
      imageSrc={
        isFemale && isCachedPfpVersionAtLeast('BETA 3')
          ? PhotoRestingHeartRateFemale
          : PhotoRestingHeartRateMale
      }
      imageAspectRatio={PHOTO_ASPECT_RATIO}
      title={getString('intake_resting_heart_rate_education_title')}
      onClose={abortIntakeFlow}
      actionButtonTextKey="intake_resting_heart_rate_education_continue"
      onPressActionButton={() => updateIntakeStep({ step: 'RESTING_HEART_RATE_EDUCATION' })}
    >
      <View>
        <SplitParagraphs
          multiLineText={getString('intake_resting_heart_rate_education_first_paragraph')}
          style={styles.text}
        />
      </View>
      <RivuzeText style={[fonts.base, styles.text]}>
        {getString('intake_resting_heart_rate_education_second_paragraph_before_bold')}
        <RivuzeText style={styles.bold}>
          {getString('intake_resting_heart_rate_education_second_paragraph_bold')}
        </RivuzeText>
        {getString('intake_resting_heart_rate_education_second_paragraph_after_bold')}
      </RivuzeText>
    </BaseIntakePage>
  );
}

const styles = StyleSheet.create({
  text: { color: colors.core800 },
  bold: { fontFamily: fontsV2.orlen.bold },
});
