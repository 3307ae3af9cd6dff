import { StyleSheet, View } from 'react-native';

import { Centered, OobeNextButton, OOBEPageContainer, VideoOrPicture } from '#onboarding/frame';
import { useSafeWindowDimensions } from '#ui/base';
import { RivuzeNumberedList } from '#ui/lists';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2 } from '#ui/tokens';

import { createAssetsHelper } from '../assets/createAssetsHelper';
import { getString } from '../strings';
import { useSelectedBand } from '../useSelectedBand';

const VIDEO_SHARE_OF_WINDOW = 0.8;

export function PairingTutorialView({ onFinish }: { onFinish: () => void }) {
  const assets = createAssetsHelper(useSelectedBand().deviceName);
  const width = useSafeWindowDimensions().width * VIDEO_SHARE_OF_WINDOW;
  const InCharger = assets.deviceInChargerImage.picture;

  return (
    <OOBEPageContainer
      title={assets.pairingTutorialPageTitle}
      renderFooter={() => <OobeNextButton onPress={onFinish} />}
    >
      <RivuzeNumberedList texts={assets.pairingTutorialBulletPoints} textStyle={styles.step} />
      <Centered>
        <View style={{ width }}>
          <VideoOrPicture
            video={assets.pairingTutorialDeviceAnimation}
            metricName="PairingTutorial"
            picture={<InCharger width={width} />}
          />
        </View>
        <RivuzeText style={styles.caption}>
          {getString('oobe_pairing_tutorial_battery_caption')}
        </RivuzeText>
      </Centered>
    </OOBEPageContainer>
  );
}

const styles = StyleSheet.create({
  step: { color: rivuzeColorsV2.brand700 },
  caption: { ...rivuzeFontsV2.tiny, color: rivuzeColorsV2.core700, textAlign: 'center' },
});
