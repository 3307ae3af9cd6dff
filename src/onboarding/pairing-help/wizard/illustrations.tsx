import { Pressable, ScrollView, StyleSheet, View } from 'react-native';

import { ScaleToFillHorizontally } from '#ui/devices';
import type { Picture } from '#ui/icons';
import { RivuzeText } from '#ui/text';
import {
  cornerRadius,
  rivuzeColorsV2,
  rivuzeFontsV2,
  rivuzeShadowsV2,
  rivuzeSpacing,
} from '#ui/tokens';

import {
  OobeTroublePairingClockKolvar,
  OobeTroublePairingConnectingKolvar,
} from '../assets/bandPictures';
import type { PairingHelpAssets } from '../assets/PairingAssets';
import { getString } from '../strings';
import type { AnswerActions } from './parts';

const IN_CHARGER_ASPECT_RATIO = 1.0885608856;
const STEP_ASPECT_RATIO = 1.2380952381;
/** The slides' width. Even on the narrowest phone, a part of the next slide shows. */
const SLIDE_WIDTH = 184;

export interface WithAssets {
  assets: PairingHelpAssets;
}

export function DeviceInChargerImage({ assets }: WithAssets) {
  const { picture: InCharger, testID } = assets.deviceInChargerImage;
  if (assets.deviceName !== 'qzv') return <InCharger testID={testID} style={styles.centered} />;

  return (
    <View style={styles.inset}>
      <ScaleToFillHorizontally aspectRatio={IN_CHARGER_ASPECT_RATIO}>
        <InCharger testID={testID} width="100%" height="100%" />
      </ScaleToFillHorizontally>
    </View>
  );
}

export function ChargerStepsCarousel({ assets }: WithAssets) {
  return (
    <ScrollView
      horizontal
      scrollsToTop={false}
      showsHorizontalScrollIndicator={false}
      snapToInterval={SLIDE_WIDTH + rivuzeSpacing.base}
      decelerationRate="fast"
      style={styles.carousel}
      contentContainerStyle={styles.slides}
    >
      {assets.ensureInChargerViewStepsImage.map(({ picture: Step, testID }) =>
        assets.deviceName === 'qzv' ? (
          <View key={testID} style={[styles.frame, styles.slide]}>
            <ScaleToFillHorizontally aspectRatio={STEP_ASPECT_RATIO}>
              <Step testID={testID} width="100%" height="100%" />
            </ScaleToFillHorizontally>
          </View>
        ) : (
          <Step key={testID} testID={testID} width={SLIDE_WIDTH} />
        ),
      )}
    </ScrollView>
  );
}

function ScreenAnswer(props: { picture: Picture; label: string; onPress: () => void }) {
  const { picture: Screen, label, onPress } = props;

  return (
    <Pressable
      role="button"
      aria-label={label}
      onPress={onPress}
      style={({ pressed }) => [styles.frame, styles.answer, pressed && styles.pressed]}
    >
      <Screen />
      <RivuzeText style={styles.label}>{label}</RivuzeText>
    </Pressable>
  );
}

/** Asks what the band's screen shows. If it's the clock, the band has been paired before. */
export function WhichScreen({ onYes, onNo }: AnswerActions) {
  return (
    <View style={styles.answers}>
      <ScreenAnswer
        picture={OobeTroublePairingConnectingKolvar}
        label={getString('oobe_pairing_tutorial_screen_connecting')}
        onPress={onNo}
      />
      <ScreenAnswer
        picture={OobeTroublePairingClockKolvar}
        label={getString('oobe_pairing_tutorial_screen_clock')}
        onPress={onYes}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  centered: { alignSelf: 'center' },
  inset: { paddingHorizontal: rivuzeSpacing.medium },
  // The carousel reaches the edges of the sheet.
  carousel: { marginHorizontal: -rivuzeSpacing.medium },
  slides: {
    gap: rivuzeSpacing.base,
    paddingHorizontal: rivuzeSpacing.medium,
    paddingVertical: rivuzeSpacing.small,
  },
  slide: { width: SLIDE_WIDTH },
  frame: {
    ...rivuzeShadowsV2.shadow200,
    padding: rivuzeSpacing.small,
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: rivuzeColorsV2.core400,
    borderRadius: cornerRadius,
    backgroundColor: rivuzeColorsV2.coreWhite,
  },
  answers: { flexDirection: 'row', gap: rivuzeSpacing.base },
  answer: {
    flex: 1,
    alignItems: 'center',
    gap: rivuzeSpacing.small,
    paddingVertical: rivuzeSpacing.base,
  },
  pressed: { backgroundColor: rivuzeColorsV2.core100 },
  label: { ...rivuzeFontsV2.h6, color: rivuzeColorsV2.brand600, textAlign: 'center' },
});
