/*
 * Shows the pages that explain how a band stays connected, and the one about night mode. The first
 * two connection pages open their successor themselves, while the third and the night mode page
 * end the workflow through the `onComplete` they are given. Texts come from the shared strings of
 * the band steps.
 */
import { StyleSheet } from 'react-native';

import { shouldShowAccessoryNotConnectedExperience } from '#connectivity/sync';
import { navigate } from '#core/navigation';
import { OobeNextButton, OOBEPageContainer } from '#onboarding/frame';
import { onboardingLocalization } from '#onboarding/progress';
import { useFeatureAware } from '#ui/second-generation';

import { getString } from '../strings';
import { ImageSection, ListContent } from './blocks';
import {
  connEduBannerRossel,
  connEduLastSync,
  connEduRossel,
  connEduSettings,
  eduNightModeOrvelVistel,
} from './pictures';

/**
 * For pages that end a path. The others need no callback, since they navigate by name.
 */
interface LastPageProps {
  onComplete: () => void;
}

function GotItButton({ onPress }: { onPress: () => void }) {
  return <OobeNextButton title={getString('oobe_connectivity_edu_button')} onPress={onPress} />;
}

/**
 * First of three pages. `InitialViewWithStatum` opens it by this page name, so a new name has to
 * change there and in the navigator as well.
 */
export function KeepConnectedEduPage() {
  return (
    <OOBEPageContainer
      title={getString('oobe_connectivity_edu_p1_title')}
      description={getString('oobe_connectivity_edu_p1_description')}
      renderFooter={() => <GotItButton onPress={() => navigate('UnpairEduPage')} />}
    >
      <ImageSection picture={connEduRossel} testID="ConnEduPage1RosselImg" />
    </OOBEPageContainer>
  );
}

export function UnpairEduPage() {
  return (
    <OOBEPageContainer
      title={getString('oobe_connectivity_edu_p2_title')}
      description={getString('oobe_connectivity_edu_p2_description')}
      renderFooter={() => <GotItButton onPress={() => navigate('BandDisConnectedEduPage')} />}
    >
      <ImageSection picture={connEduSettings} testID="ConnEduPage2Img" />
    </OOBEPageContainer>
  );
}

export function BandDisConnectedEduPage({ onComplete }: LastPageProps) {
  const treatment = useFeatureAware('UISyncAccessoryNotConnected');
  // Decides both the description and the picture, so that the two can't contradict each other.
  // When true, the text's key ends in `_banner` and the picture shows the exclamation mark;
  // otherwise the key ends in `_rossel` and the picture shows the clock.
  const hasBanner = shouldShowAccessoryNotConnectedExperience(treatment);

  return (
    <OOBEPageContainer
      title={getString('oobe_connectivity_edu_p3_title')}
      description={getString(
        `oobe_connectivity_edu_p3_description_${hasBanner ? 'banner' : 'rossel'}`,
      )}
      renderFooter={() => <GotItButton onPress={onComplete} />}
    >
      <ImageSection
        picture={hasBanner ? connEduBannerRossel : connEduLastSync}
        testID="ConnEduPage3RosselImg"
      />
    </OOBEPageContainer>
  );
}

export function NightModeEduPage({ onComplete }: LastPageProps) {
  // Comes from onboarding's common strings, not from those of the band steps, so this button says
  // something else than 'Got it'.
  const next = onboardingLocalization.getString('next');

  return (
    <OOBEPageContainer
      title={getString('oobe_night_mode_edu_page_title')}
      renderFooter={() => <OobeNextButton title={next} testID="okButton" onPress={onComplete} />}
    >
      <ListContent
        texts={[
          getString('oobe_night_mode_edu_page_content_1'),
          getString('oobe_night_mode_edu_page_content_2'),
        ]}
      />
      <ImageSection
        picture={eduNightModeOrvelVistel}
        testID="NightModeEduImg"
        pictureStyle={styles.largePicture}
      />
    </OOBEPageContainer>
  );
}

/**
 * Overrides the 70% width of the square in `ImageSection`. The height follows, as the aspect ratio
 * still holds.
 */
const styles = StyleSheet.create({ largePicture: { width: '95%' } });
