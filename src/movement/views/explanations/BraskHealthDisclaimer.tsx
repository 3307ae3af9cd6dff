import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { RivuzeText } from '#ui/text';
import { fontsV2, rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { braskLocalization } from '../../strings';

const { getString } = braskLocalization;

/** A disclaimer for the end of a page. */
export const BraskHealthDisclaimer = (props: { containerStyle?: StyleProp<ViewStyle> }) => (
  <View style={[styles.container, props.containerStyle]}>
    <RivuzeText style={styles.text}>
      <RivuzeText style={styles.lead}>{getString('health_disclaimer_note')}</RivuzeText>
      {getString('health_disclaimer_paragraph')}
    </RivuzeText>
  </View>
);

const styles = StyleSheet.create({
  container: {
    paddingHorizontal: rivuzeSpacing.medium,
    paddingTop: rivuzeSpacing.large,
    paddingBottom: rivuzeSpacing.huge,
  },
  text: { ...rivuzeFontsV2.small, color: rivuzeColorsV2.secondaryText },
  lead: { fontFamily: fontsV2.orlen.bold },
});
