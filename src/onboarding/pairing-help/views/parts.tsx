import { StyleSheet, View } from 'react-native';

import { OobeHelpButton } from '#onboarding/frame';
import { useSafeWindowDimensions } from '#ui/base';
import { QzvSettings, RosselSettings } from '#ui/icons';
import { RivuzeText } from '#ui/text';
import { fontsV2, rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { getString } from '../strings';
import { useSelectedBand } from '../useSelectedBand';

/** The outer ring's share of the window's width. */
const OUTER_RING = 0.68;

export function DeviceSpecificPairingDescription() {
  const { substitution } = useSelectedBand();

  return (
    <RivuzeText testID="pairingDescriptionText" style={styles.description}>
      {getString('oobe_pairing_description_1')}
      <RivuzeText testID="pairingDescriptionBoldText" style={styles.bold}>
        {getString('oobe_pairing_description_2')}
      </RivuzeText>
      {getString('oobe_pairing_description_3', substitution)}
    </RivuzeText>
  );
}

export function StatusLine({ children }: { children: string }) {
  return (
    <RivuzeText role="status" style={styles.status}>
      {children}
    </RivuzeText>
  );
}

export function HelpFooter({ onPress }: { onPress: () => void }) {
  return <OobeHelpButton testID="helpButton" onPress={onPress} style={styles.help} />;
}

/** A band inside the rings of its signal, while it's being searched for. */
export function SearchedBand() {
  const Band = useSelectedBand().deviceName === 'qzv' ? QzvSettings : RosselSettings;
  const size = useSafeWindowDimensions().width * OUTER_RING;

  return (
    <View style={[styles.rings, { width: size, height: size }]}>
      <View style={[styles.ring, styles.outerRing]} />
      <View style={[styles.ring, styles.innerRing]} />
      <View>
        <Band width={size * 0.7} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  description: {
    ...rivuzeFontsV2.base,
    marginTop: rivuzeSpacing.small,
    color: rivuzeColorsV2.core800,
  },
  bold: { fontFamily: fontsV2.orlen.bold, color: rivuzeColorsV2.core800 },
  status: { ...rivuzeFontsV2.capsMedium, color: rivuzeColorsV2.brandText, textAlign: 'center' },
  help: { alignSelf: 'center', marginTop: rivuzeSpacing.base },
  rings: { alignItems: 'center', justifyContent: 'center' },
  ring: { position: 'absolute', borderRadius: '50%', backgroundColor: rivuzeColorsV2.brand100 },
  outerRing: { inset: 0, opacity: 0.3 },
  innerRing: { inset: '10%', opacity: 0.45 },
});
