import { StyleSheet, View } from 'react-native';

import { IcoInfo } from '#ui/icons';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { vbcLocalization } from '../../../strings';

export const WARNING_COLOR = rivuzeColorsV2.desert500;

/** Says why the body model has one plain tone. */
export function LowQualityTextureWarning() {
  return (
    <View style={styles.strip}>
      <IcoInfo color={WARNING_COLOR} />
      <RivuzeText style={styles.text}>
        {vbcLocalization('vbc_overflow_warning_low_quality_texture')}
      </RivuzeText>
    </View>
  );
}

const styles = StyleSheet.create({
  strip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: rivuzeSpacing.small,
    padding: rivuzeSpacing.base,
    backgroundColor: rivuzeColorsV2.desert100,
  },
  text: { ...rivuzeFontsV2.small, flex: 1 },
});
