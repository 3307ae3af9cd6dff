import { memo, type Ref } from 'react';
import {
  Pressable,
  type StyleProp,
  StyleSheet,
  View,
  type ViewInstance,
  type ViewStyle,
} from 'react-native';

import { extendsBaseProps } from '#ui/base';
import { IconArrowDown } from '#ui/icons';
import { RivuzeText } from '#ui/text';
import {
  capitals,
  disabledOpacity,
  materialStyleSheet,
  rivuzeColors,
  rivuzeFonts,
  rivuzeShadowsV2,
  rivuzeSpacing,
} from '#ui/tokens';

import { slopAboveAndBelow } from './measures';

interface RivuzeFilterButtonProps {
  title?: string;
  onPress?: () => void;
  /** Whether to show the caret. It's on by default. */
  displayCaret?: boolean;
  /** Whether the button keeps its color when pressed. Only false makes it fade. */
  disableHighlights?: boolean;
  disabled?: boolean;
  testID?: string;
  containerStyle?: StyleProp<ViewStyle>;
  ref?: Ref<ViewInstance>;
}

const HEIGHT = rivuzeSpacing.large;
const SLOP = slopAboveAndBelow(HEIGHT);
const CARET_SIZE = 20;
const CARET_BOX = 30;

/** A pill with the present choice, which opens the other options. */
export const RivuzeFilterButton = memo(function RivuzeFilterButton({
  title,
  onPress,
  displayCaret = true,
  disableHighlights = true,
  disabled = false,
  testID,
  containerStyle,
  ref,
}: RivuzeFilterButtonProps) {
  const text = title || '-';

  return (
    <Pressable
      ref={ref}
      {...extendsBaseProps({ accessibilityRole: 'button', accessibilityLabel: text, testID })}
      disabled={disabled}
      onPress={() => onPress?.()}
      hitSlop={SLOP}
      style={({ pressed }) => [
        styles.button,
        disabled && styles.disabled,
        containerStyle,
        pressed && !disableHighlights && styles.pressed,
      ]}
    >
      <RivuzeText numberOfLines={1} style={styles.title}>
        {text}
      </RivuzeText>
      <View style={displayCaret ? styles.caret : styles.gap}>
        {displayCaret && <IconArrowDown width={CARET_SIZE} />}
      </View>
    </Pressable>
  );
});

const styles = StyleSheet.create({
  button: {
    ...materialStyleSheet.button.buttonLight,
    ...rivuzeShadowsV2.shadow100,
    flexDirection: 'row',
    flexShrink: 1,
    alignItems: 'center',
    justifyContent: 'space-between',
    maxWidth: '100%',
    minHeight: HEIGHT,
    paddingLeft: rivuzeSpacing.base,
    paddingRight: rivuzeSpacing.small,
    borderWidth: 1,
    borderRadius: HEIGHT / 2,
  },
  disabled: { opacity: disabledOpacity },
  pressed: { opacity: 0.2 },
  title: {
    ...rivuzeFonts.base,
    flexShrink: 1,
    color: rivuzeColors.core700,
    ...capitals,
  },
  caret: { alignItems: 'center', justifyContent: 'center', width: CARET_BOX, height: CARET_BOX },
  gap: { width: rivuzeSpacing.small },
});
