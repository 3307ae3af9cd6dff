import { StyleSheet, View } from 'react-native';

import { Centered, OobeNextButton, OOBEPageContainer, VideoOrPicture } from '#onboarding/frame';
import { useSafeWindowDimensions } from '#ui/base';
import { getAspectRatio } from '#ui/devices';
import { RivuzeNumberedList } from '#ui/lists';
import { PictureSpace } from '#ui/pages';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2 } from '#ui/tokens';

import { createAssetsHelper } from '../assets/createAssetsHelper';
import { getString } from '../strings';
import { useSelectedBand } from '../useSelectedBand';

/** The film's width, as a share of the window's. */
const FILM_WIDTH = 0.8;

export function PairingTutorialView({ onFinish }: { onFinish: () => void }) {
  const assets = createAssetsHelper(useSelectedBand().deviceName);
  const { width } = useSafeWindowDimensions();
  const video = assets.pairingTutorialDeviceAnimation;
  const InCharger = assets.deviceInChargerImage.picture;

  return (
    <OOBEPageContainer
      title={assets.pairingTutorialPageTitle}
      renderFooter={() => <OobeNextButton onPress={onFinish} />}
    >
      <RivuzeNumberedList texts={assets.pairingTutorialBulletPoints} textStyle={styles.step} />
      <Centered>
        <PictureSpace height={(width * FILM_WIDTH) / getAspectRatio(video)}>
          <View style={[styles.illustration, { aspectRatio: getAspectRatio(video) }]}>
            <VideoOrPicture
              video={video}
              metricName="PairingTutorial"
              picture={<InCharger width="100%" height="100%" />}
            />
          </View>
        </PictureSpace>
        <RivuzeText style={styles.caption}>
          {getString('oobe_pairing_tutorial_battery_caption')}
        </RivuzeText>
      </Centered>
    </OOBEPageContainer>
  );
}

const styles = StyleSheet.create({
  illustration: { height: '100%' },
  step: { color: rivuzeColorsV2.brand700 },
  caption: { ...rivuzeFontsV2.tiny, color: rivuzeColorsV2.core700, textAlign: 'center' },
});
