import { createWorkflowNavigator } from '#onboarding/progress';

import {
  CombinedUtteranceError,
  CreateVoiceProfile,
  EnrollmentGenericError,
  EnrollmentPromptContainer,
} from '../pages';
import { useEnrollmentPage } from '../shared';
import { AccessibilityOnboardingPage } from './AccessibilityOnboardingPage';
import { BandGettingReadyPage } from './band/BandGettingReadyPage';
import { EnableBandMicrophone } from './band/EnableBandMicrophone';
import { EnrollmentDOUWarning } from './EnrollmentDOUWarning';
import { MicrophoneAccessRequired } from './MicrophoneAccessRequired';
import { VBMScheduleOOBEPageView } from './VBMScheduleOOBEPageView';

// Swiping back is off, because it would leave a page that listens.
const options = { gestureEnabled: false };

const Pages = createWorkflowNavigator({
  EnrollmentDOUWarning: { screen: EnrollmentDOUWarning, options },
  EnableBandMicrophone: { screen: EnableBandMicrophone, options },
  BandGettingReadyPage: { screen: BandGettingReadyPage, options },
  MicrophoneAccessRequired: { screen: MicrophoneAccessRequired, options },
  VBMAccessibilityOnboardingPage: { screen: AccessibilityOnboardingPage, options },
  CreateVoiceProfile: { screen: CreateVoiceProfile, options },
  EnrollmentPromptContainer: { screen: EnrollmentPromptContainer, options },
  VBMScheduleOOBE: { screen: VBMScheduleOOBEPageView, options },
  EnrollmentGenericError: { screen: EnrollmentGenericError, options },
  CombinedUtteranceError: { screen: CombinedUtteranceError, options },
});

export default function ToneMapEnrollmentFlow() {
  useEnrollmentPage();
  return <Pages />;
}
