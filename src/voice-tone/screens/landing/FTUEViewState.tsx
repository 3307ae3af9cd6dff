import { StyleSheet, View } from 'react-native';

import { navigate } from '#core/navigation';
import { usePrivacyFaqUrl } from '#identity/privacy-faq';
import { VideoOrPicture } from '#onboarding/frame';
import { buildSettings } from '#platform/utilities';
import { getAspectRatio, type OOBEVideo } from '#ui/devices';
import { FirstView, PictureSpace } from '#ui/pages';
import { RivuzePrimaryButton } from '#ui/second-generation';
import { rivuzeColorsV2, rivuzeSpacing } from '#ui/tokens';

import { FTUEHero } from '../../enrollment/shared';
import { VbmVoiceProfile } from '../../pictures';
import { vbmL10n } from '../../strings';
import {
  navigateToLearnAboutPrivacyWithUrl,
  PuzzledPeople,
  ToneAndPrivacy,
  ToneInDailyLife,
  UnderstandingYourResults,
} from '../education';

const FILM: OOBEVideo = {
  get key() {
    return buildSettings.get('mediaMetadataAssetVbmFirstRun');
  },
  width: 1280,
  height: 720,
};

/** Explains tone to people without a voice profile, and invites them to create one. */
export function FTUEViewState() {
  const privacyUrl = usePrivacyFaqUrl();
  return (
    <View testID="vbm-landing-page-first-run">
      <FirstView>
        <FTUEHero>
          <PictureSpace height={FILM_HEIGHT}>
            <View style={styles.film}>
              <VideoOrPicture
                video={FILM}
                metricName="vbmFirstRun"
                picture={<VbmVoiceProfile width="100%" height="100%" />}
              />
            </View>
          </PictureSpace>
        </FTUEHero>
        <RivuzePrimaryButton
          title={vbmL10n.getString('enrollment_interstitial_set_up')}
          testID="vbm-landing-page-set-up"
          containerStyle={styles.button}
          onPress={() => navigate('VbmOobe')}
        />
      </FirstView>
      <ToneInDailyLife />
      <PuzzledPeople colorTop={rivuzeColorsV2.coreWhite} colorBottom={rivuzeColorsV2.brand000} />
      <UnderstandingYourResults backgroundColor={styles.tint} />
      <ToneAndPrivacy
        onPress={() => navigateToLearnAboutPrivacyWithUrl(privacyUrl, 'vbm_ftue_privacy_press')}
      />
    </View>
  );
}

/** This height makes the film as wide as the pictures of all first visits. */
const FILM_HEIGHT = 135;

const styles = StyleSheet.create({
  film: { height: '100%', aspectRatio: getAspectRatio(FILM) },
  button: { margin: rivuzeSpacing.outsideGutter, marginTop: 0 },
  tint: { backgroundColor: rivuzeColorsV2.brand000 },
});
