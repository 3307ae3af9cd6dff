import { Pressable, StyleSheet } from 'react-native';

import { extendsBaseProps } from '#ui/base';
import { IcoBackNav } from '#ui/icons';
import { commonStrings } from '#ui/strings';
import { disabledOpacity, rivuzeColorsV2, rivuzeSpacing, selectForMireoLite } from '#ui/tokens';

const COLOR = selectForMireoLite(rivuzeColorsV2.patchText1, rivuzeColorsV2.brand600);

interface RivuzeHeaderBackButtonProps {
  onPress?: () => void;
  /** The arrow's color, for a header that lies on a picture. */
  color?: string;
}

export function RivuzeHeaderBackButton({ onPress, color = COLOR }: RivuzeHeaderBackButtonProps) {
  return (
    <Pressable
      {...extendsBaseProps({
        accessibilityRole: 'button',
        accessibilityLabel: commonStrings.getString('header_navigation_back'),
        testID: 'back-button',
      })}
      onPress={() => onPress?.()}
      hitSlop={rivuzeSpacing.tiny}
      style={({ pressed }) => [styles.button, pressed && styles.pressed]}
    >
      <IcoBackNav color={color} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  // This makes the touch area larger, without moving the arrow.
  button: {
    marginHorizontal: -rivuzeSpacing.base,
    paddingHorizontal: rivuzeSpacing.base,
    marginVertical: -rivuzeSpacing.small,
    paddingVertical: rivuzeSpacing.small,
  },
  pressed: { opacity: disabledOpacity },
});
