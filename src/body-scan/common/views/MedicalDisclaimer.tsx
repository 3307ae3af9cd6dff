import { StyleSheet, View } from 'react-native';

import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { vbcLocalization } from '../../strings';

/** A disclaimer for the end of each page that explains a metric. */
export function MedicalDisclaimer() {
  return (
    <View style={styles.foot}>
      <View style={styles.rule} />
      <RivuzeText style={styles.text}>{vbcLocalization('medical_footer')}</RivuzeText>
    </View>
  );
}

const styles = StyleSheet.create({
  foot: { gap: rivuzeSpacing.base, margin: rivuzeSpacing.outsideGutter },
  rule: { height: rivuzeSpacing.micro, backgroundColor: rivuzeColorsV2.core300 },
  text: { ...rivuzeFontsV2.small, color: rivuzeColorsV2.secondaryText },
});
