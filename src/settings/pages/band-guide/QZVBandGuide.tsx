import { StyleSheet, View } from 'react-native';

import { ScaleSvgToFillHorizontally } from '#ui/devices';
import { SettingSection } from '#ui/lists';
import { RivuzeText } from '#ui/text';
import { rivuzeSpacing } from '#ui/tokens';

import { GuideFrame } from './GuideFrame';
import { BackGesture, sampleScreens, ScrollGesture, TapGesture } from './pictures';
import { getString } from './strings';
import { TroubleshootingItem } from './TroubleshootingItem';

const GESTURES = [
  { drawing: TapGesture, text: 'band_guide_using_qzv_1' },
  { drawing: ScrollGesture, text: 'band_guide_using_qzv_2' },
  { drawing: BackGesture, text: 'band_guide_using_qzv_3' },
] as const;

const REMEDIES = ['sync', 'restart', 'factory_reset'] as const;

export default function QZVBandGuide() {
  const troubleshooting = REMEDIES.map((remedy) => (
    <TroubleshootingItem
      key={remedy}
      title={getString(`band_guide_troubleshooting_${remedy}_title_qzv`)}
      text={getString(`band_guide_troubleshooting_${remedy}_description_qzv`)}
      screens={sampleScreens[remedy]}
    />
  ));

  return (
    <GuideFrame model="qzv" troubleshooting={troubleshooting}>
      <SettingSection title={getString('band_guide_using_qzv_title')} usePadding>
        <View style={styles.gestures}>
          {GESTURES.map(({ drawing, text }) => (
            <View key={text} style={styles.gesture}>
              <View style={styles.drawing}>
                <ScaleSvgToFillHorizontally source={drawing} aspectRatio={1} />
              </View>
              <RivuzeText style={styles.text}>{getString(text)}</RivuzeText>
            </View>
          ))}
        </View>
      </SettingSection>
    </GuideFrame>
  );
}

const styles = StyleSheet.create({
  gestures: { gap: rivuzeSpacing.small },
  gesture: { flexDirection: 'row', alignItems: 'center', gap: rivuzeSpacing.base },
  drawing: { flex: 1 },
  text: { flex: 2 },
});
