import { memo, type ReactNode } from 'react';
import {
  type AccessibilityState,
  ActivityIndicator,
  type ColorValue,
  Pressable,
  type StyleProp,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';

import { RivuzeText } from '#ui/text';
import { selectForMireoLite } from '#ui/tokens';

import { buttonColors } from './buttonColors';
import { type ButtonSize, buttonSizes, iconSpacing } from './buttonSizes';
import { type ButtonBaseProps, describeButton } from './describeButton';

export interface RivuzeDefaultButtonProps extends ButtonBaseProps {
  /** The button's size. By default, it's "large". */
  size?: ButtonSize;
  /** The button's style. By default, it's "secondary". */
  style?: 'primary' | 'secondary';
  title?: string;
  onPress?: () => void;
  /** Whether the button is disabled. This also hides it from the screen reader. */
  disabled?: boolean;
  /** Whether to show a spinner instead of the content, and ignore presses. */
  isLoading?: boolean;
  icon?: ReactNode;
  rightIcon?: ReactNode;
  /** Whether the button has fully round ends. In the lite look, every button does. */
  roundedBorders?: boolean;
  /** The text's color while the button is pressed. */
  textUnderlayColor?: ColorValue;
  /** The background color while the button is pressed. */
  backgroundUnderlayColor?: ColorValue;
  /** The background's style, which has no effect in the lite look. */
  buttonBackgroundStyle?: StyleProp<ViewStyle>;
  buttonForegroundStyle?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  accessibilityState?: AccessibilityState;
}

export const RivuzeDefaultButton = memo(function RivuzeDefaultButton(
  props: RivuzeDefaultButtonProps,
) {
  const { title, icon, rightIcon, disabled = false, isLoading = false } = props;
  const size = buttonSizes[props.size ?? 'large'];
  const colors = props.style === 'primary' ? buttonColors.primary : buttonColors.secondary;
  const corners = props.roundedBorders ? size.roundedCorners : size.corners;
  const {
    backgroundUnderlayColor = colors.pressedBackground,
    textUnderlayColor = colors.pressedCaption,
  } = props;

  const content = (pressed: boolean) => (
    <>
      {icon}
      {!!title && (
        <RivuzeText
          style={[
            size.caption,
            colors.caption,
            disabled && colors.disabledCaption,
            pressed && { color: textUnderlayColor },
            props.textStyle,
          ]}
        >
          {title}
        </RivuzeText>
      )}
      {rightIcon}
    </>
  );

  return (
    <View style={props.containerStyle}>
      <Pressable
        {...describeButton(props, { label: title, accessible: !disabled })}
        accessibilityState={props.accessibilityState}
        aria-busy={isLoading}
        disabled={disabled || isLoading}
        onPress={() => props.onPress?.()}
        hitSlop={size.hitSlop}
        style={({ pressed }) => [
          corners,
          disabled ? colors.disabledBackground : colors.background,
          selectForMireoLite(undefined, props.buttonBackgroundStyle),
          pressed && { backgroundColor: backgroundUnderlayColor },
        ]}
      >
        {({ pressed }) => (
          <View
            style={[
              size.content,
              corners,
              colors.content,
              !!icon && iconSpacing.before,
              !!rightIcon && iconSpacing.after,
              props.buttonForegroundStyle,
              pressed && colors.pressedContent,
            ]}
          >
            {isLoading ? <ActivityIndicator color={colors.caption.color} /> : content(pressed)}
          </View>
        )}
      </Pressable>
    </View>
  );
});
