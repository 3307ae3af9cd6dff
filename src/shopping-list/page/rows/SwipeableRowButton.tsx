import { Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import type { Picture } from '#ui/icons';
import { RivuzeText } from '#ui/text';
import { disabledOpacity, rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { DEFAULT_SWIPE_BUTTON_WIDTH } from './SwipeableRow';
import type { Swipeable } from './useSwipeableState';

interface SwipeableRowButtonProps {
  onPress: () => void;
  text: string;
  icon: Picture;
  buttonWidth?: number;
  /** The end of the row that covers the button. */
  placement?: 'LEFT' | 'RIGHT';
  recenterAndSetActiveSwipeable: (row?: Swipeable) => void;
  testID?: string;
  style?: StyleProp<ViewStyle>;
}

/** A button under a swiped row. It closes the row before it does anything. */
export function SwipeableRowButton({
  onPress,
  text,
  icon: Icon,
  buttonWidth = DEFAULT_SWIPE_BUTTON_WIDTH,
  placement = 'RIGHT',
  recenterAndSetActiveSwipeable,
  testID,
  style,
}: SwipeableRowButtonProps) {
  function press() {
    recenterAndSetActiveSwipeable();
    onPress();
  }

  return (
    <Pressable
      testID={testID && `${testID}-button`}
      role="button"
      aria-label={text}
      onPress={press}
      style={({ pressed }) => [
        styles.button,
        placement === 'RIGHT' ? styles.atStart : styles.atEnd,
        style,
        pressed && styles.pressed,
      ]}
    >
      <View style={[styles.column, { width: buttonWidth }]}>
        <Icon width={rivuzeSpacing.medium} height={rivuzeSpacing.medium} />
        <RivuzeText style={styles.text}>{text}</RivuzeText>
      </View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  button: { flex: 1, justifyContent: 'center', backgroundColor: rivuzeColorsV2.brand600 },
  atStart: { alignItems: 'flex-start' },
  atEnd: { alignItems: 'flex-end' },
  pressed: { opacity: disabledOpacity },
  column: { alignItems: 'center', gap: rivuzeSpacing.micro },
  text: { ...rivuzeFontsV2.small, color: rivuzeColorsV2.coreWhite, textAlign: 'center' },
});
