import { Pressable, StyleSheet } from 'react-native';

import { extendsBaseProps } from '#ui/base';
import { capitalizeOnlyFirstLetter } from '#ui/strings';
import { RivuzeText } from '#ui/text';
import {
  capitals,
  fonts,
  rivuzeColorsV2,
  rivuzeFontsV2,
  rivuzeSpacing,
  selectLocaleStringForMireoLite,
  selectNumberForMireoLite,
  selectStyleForMireoLite,
} from '#ui/tokens';

interface RivuzeFooterProps {
  title: string;
  onPress?: () => void;
  testID?: string;
}

/** The link at the end of a list, over the full width. */
export function RivuzeFooter({ title, onPress, testID }: RivuzeFooterProps) {
  return (
    <Pressable
      {...extendsBaseProps({ accessibilityRole: 'button', accessibilityLabel: title, testID })}
      onPress={() => onPress?.()}
      style={styles.footer}
    >
      <RivuzeText style={styles.title}>
        {selectLocaleStringForMireoLite(capitalizeOnlyFirstLetter(title), title)}
      </RivuzeText>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  footer: {
    width: '100%',
    paddingHorizontal: rivuzeSpacing.outsideGutter,
    paddingVertical: selectNumberForMireoLite(rivuzeSpacing.medium, 28),
    backgroundColor: rivuzeColorsV2.core100,
  },
  title: {
    ...selectStyleForMireoLite(rivuzeFontsV2.h5, {
      fontFamily: fonts.orlen.bold,
      fontSize: 15,
      lineHeight: 16,
      letterSpacing: 1.2,
      color: rivuzeColorsV2.brand600,
      ...capitals,
    }),
    textAlign: 'center',
  },
});
