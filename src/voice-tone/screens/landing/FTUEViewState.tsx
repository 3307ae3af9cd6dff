import { StyleSheet, View } from 'react-native';

import { navigate } from '#core/navigation';
import { usePrivacyFaqUrl } from '#identity/privacy-faq';
import { VideoOrPicture } from '#onboarding/frame';
import { buildSettings } from '#platform/utilities';
import { RivuzeButtonTextStandard } from '#ui/buttons';
import type { OOBEVideo } from '#ui/devices';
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

/** What tone is, for who has no voice profile, and the way to one. */
export function FTUEViewState() {
  const privacyUrl = usePrivacyFaqUrl();
  return (
    <View testID="vbm-landing-page-first-run">
      <FTUEHero>
        <VideoOrPicture video={FILM} metricName="vbmFirstRun" picture={<VbmVoiceProfile />} />
      </FTUEHero>
      <View style={styles.button}>
        <RivuzeButtonTextStandard
          title={vbmL10n.getString('enrollment_interstitial_set_up')}
          testID="vbm-landing-page-set-up"
          onPress={() => navigate('VbmOobe')}
        />
      </View>
      <ToneInDailyLife />
      <PuzzledPeople colorTop={rivuzeColorsV2.coreWhite} colorBottom={rivuzeColorsV2.brand000} />
      <UnderstandingYourResults backgroundColor={styles.tint} />
      <ToneAndPrivacy
        onPress={() => navigateToLearnAboutPrivacyWithUrl(privacyUrl, 'vbm_ftue_privacy_press')}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  button: { paddingHorizontal: rivuzeSpacing.outsideGutter },
  tint: { backgroundColor: rivuzeColorsV2.brand000 },
});
