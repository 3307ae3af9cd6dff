import { navigate } from '#core/navigation';
import type { Picture } from '#ui/icons';

import { VbmHours, VbmMicrophoneSetup, VbmPrivacy, VbmToneCategories } from '../../pictures';
import type { VbmStringKey } from '../../strings';
import { navigateToBandGuide } from './navigateToBandGuide';
import { openPrivacyQuestions } from './privacy';

interface EducationLesson {
  visual: Picture;
  titleLoc: VbmStringKey;
  descriptionLoc: VbmStringKey;
  onPress: () => void;
  onPressTitle?: VbmStringKey;
  /** Whether the card only concerns people whose band has a microphone. */
  isAboutBand?: boolean;
}

/** The topics of the cards on the landing page and in the feed. */
export const educationLessons: readonly EducationLesson[] = [
  {
    visual: VbmHours,
    titleLoc: 'tone_education_schedule_title',
    descriptionLoc: 'tone_education_schedule_description',
    onPressTitle: 'tone_education_schedule_link',
    onPress: () => navigate('VBMBandBatteryPage'),
    isAboutBand: true,
  },
  {
    visual: VbmToneCategories,
    titleLoc: 'tone_education_results_title',
    descriptionLoc: 'tone_education_results_description',
    onPressTitle: 'tone_education_results_link',
    onPress: () => navigate('VBMScoreMetricDetailPage'),
  },
  {
    visual: VbmPrivacy,
    titleLoc: 'tone_education_privacy_title',
    descriptionLoc: 'tone_education_privacy_description',
    onPressTitle: 'tone_education_privacy_link',
    onPress: () => void openPrivacyQuestions('vbm_education_card_privacy_press'),
  },
  {
    visual: VbmMicrophoneSetup,
    titleLoc: 'tone_education_mute_title',
    descriptionLoc: 'tone_education_mute_description',
    onPressTitle: 'tone_education_mute_link',
    onPress: navigateToBandGuide,
    isAboutBand: true,
  },
];
