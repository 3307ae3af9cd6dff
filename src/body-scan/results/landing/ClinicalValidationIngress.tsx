import { Pressable, StyleSheet, View } from 'react-native';

import { navigate } from '#core/navigation';
import { extendsBaseProps } from '#ui/base';
import { RivuzeText } from '#ui/text';
import {
  fontsV2,
  rivuzeColorsV2,
  rivuzeFontsV2,
  rivuzeSpacing,
  selectForMireoLite,
} from '#ui/tokens';

import { ClinicalAccuracy } from '../../pictures';
import { vbcLocalization } from '../../strings';

/** A link to how precise a scan is. */
export function ClinicalValidationIngress() {
  const title = vbcLocalization('clinical_ingress_title');

  return (
    <Pressable
      {...extendsBaseProps({ accessibilityRole: 'button', accessibilityLabel: title })}
      onPress={() => navigate('ClinicalValidation')}
      style={({ pressed }) => [styles.card, pressed && styles.pressed]}
    >
      <View style={StyleSheet.absoluteFill}>
        <ClinicalAccuracy width="100%" height="100%" preserveAspectRatio="xMaxYMid meet" />
      </View>
      <View style={styles.words}>
        <RivuzeText style={styles.title}>{title}</RivuzeText>
        <RivuzeText style={rivuzeFontsV2.small}>
          {vbcLocalization('clinical_ingress_content')}
        </RivuzeText>
        <RivuzeText style={styles.link}>{vbcLocalization('clinical_ingress_cta')}</RivuzeText>
      </View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  card: {
    justifyContent: 'center',
    // Large letters make the card higher.
    minHeight: 149,
    overflow: 'hidden',
    backgroundColor: rivuzeColorsV2.brand000,
  },
  pressed: { backgroundColor: rivuzeColorsV2.core100 },
  words: {
    gap: rivuzeSpacing.small,
    width: '60%',
    paddingVertical: rivuzeSpacing.base,
    paddingLeft: rivuzeSpacing.outsideGutter,
  },
  title: {
    ...rivuzeFontsV2.large,
    fontFamily: fontsV2.orlen.bold,
    color: rivuzeColorsV2.brandText,
  },
  link: {
    ...rivuzeFontsV2.capsBase,
    color: selectForMireoLite(rivuzeColorsV2.lightBaseLink, rivuzeColorsV2.brand650),
  },
});
