import { StyleSheet, View } from 'react-native';

import { RivuzeText } from '#ui/text';
import { fontsV2, rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { getString } from '../strings';

/** The number of further devices, over its parent's top right corner. */
export function MultiDeviceIndicator({ numberOfDevices }: { numberOfDevices: number }) {
  if (numberOfDevices < 2) return null;

  return (
    <View style={styles.badge}>
      <RivuzeText allowFontScaling={false} style={styles.count}>
        {getString('further_devices', { count: numberOfDevices - 1 })}
      </RivuzeText>
    </View>
  );
}

const styles = StyleSheet.create({
  badge: {
    position: 'absolute',
    top: 0,
    right: -(rivuzeSpacing.small + rivuzeSpacing.tiny),
    paddingHorizontal: rivuzeSpacing.tiny,
    borderRadius: rivuzeSpacing.base,
    borderWidth: rivuzeSpacing.micro,
    borderColor: rivuzeColorsV2.coreWhite,
    backgroundColor: rivuzeColorsV2.brand700,
  },
  count: { ...rivuzeFontsV2.tiny, fontFamily: fontsV2.orlen.bold, color: rivuzeColorsV2.lightText },
});
