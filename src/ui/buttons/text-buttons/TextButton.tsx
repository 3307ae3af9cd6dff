/*
 * Draws a pressable text button by layering styles: shared layout, the look of its kind, the
 * caller's styles, then those for the disabled and pressed states. Later layers win, so a look
 * sets defaults that the caller can override. Presses go through useDebouncedPress before they
 * reach the caller's handler.
 */
import type { ReactNode } from 'react';
import {
  type ColorValue,
  Pressable,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  type ViewStyle,
} from 'react-native';

import { extendsBaseProps } from '#ui/base';
import { RivuzeText } from '#ui/text';
import { rivuzeSpacing } from '#ui/tokens';

import { hasFixedHeight, slopAboveAndBelow } from '../measures';
import { useDebouncedPress } from '../useDebouncedPress';

export interface TextButtonProps {
  onPress?: () => void;
  /** Presses within that many milliseconds of the first count as one. */
  debounceDuration?: number;
  disabled?: boolean;
  testID?: string;
  accessibilityLabel?: string;
  accessibilityHint?: string;
  buttonStyle?: StyleProp<ViewStyle>;
  disabledButtonStyle?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  /**
   * The look has no disabled text style, so without this the text of a disabled button keeps its
   * normal style.
   */
  disabledTextStyle?: StyleProp<TextStyle>;
  /** The background color while the button is pressed. */
  backgroundUnderlayColor?: ColorValue;
  /** The text's color while the button is pressed. */
  textUnderlayColor?: ColorValue;
}

/** The look of a kind of button, before its caller's styles. */
export interface TextButtonLook {
  minHeight: number;
  button: ViewStyle;
  /**
   * Laid over the caller's `buttonStyle` too, so a background given here hides one set there.
   * `disabledButtonStyle` comes after it and can replace it.
   */
  disabledButton: ViewStyle;
  text: TextStyle;
  pressedBackground: ColorValue;
  pressedText: ColorValue;
}

/** The touch area for the lowest of the buttons. */
const SLOP = slopAboveAndBelow(rivuzeSpacing.xl);

export function TextButton({
  look,
  children,
  disabled = false,
  backgroundUnderlayColor = look.pressedBackground,
  textUnderlayColor = look.pressedText,
  ...props
}: TextButtonProps & { look: TextButtonLook; children?: ReactNode }) {
  const press = useDebouncedPress(props.onPress, props.debounceDuration);
  // A caller's fixed height turns off both the vertical padding and the minimum height, which
  // could otherwise push the button past that height. The value is then `false`, which style lists
  // ignore.
  const height = !hasFixedHeight(props.buttonStyle) && [
    styles.growing,
    { minHeight: look.minHeight },
  ];

  // `disabled`, `onPress` and `hitSlop` follow the spread so that they win over any values in it.
  // In the other order, the caller's own handler could replace the debounced one.
  return (
    <Pressable
      {...extendsBaseProps({ ...props, accessibilityRole: 'button' })}
      disabled={disabled}
      onPress={press}
      hitSlop={SLOP}
      style={({ pressed }) => [
        styles.button,
        height,
        look.button,
        props.buttonStyle,
        disabled && [look.disabledButton, props.disabledButtonStyle],
        pressed && { backgroundColor: backgroundUnderlayColor },
      ]}
    >
      {({ pressed }) => (
        <RivuzeText
          style={[
            styles.text,
            look.text,
            props.textStyle,
            disabled && props.disabledTextStyle,
            pressed && { color: textUnderlayColor },
          ]}
        >
          {children}
        </RivuzeText>
      )}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  button: {
    alignSelf: 'stretch',
    justifyContent: 'center',
    paddingHorizontal: rivuzeSpacing.base,
  },
  growing: { paddingVertical: rivuzeSpacing.small },
  text: { textAlign: 'center' },
});
