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
  /** "large" unless told otherwise. */
  size?: ButtonSize;
  /** "secondary" unless told otherwise. */
  style?: 'primary' | 'secondary';
  title?: string;
  onPress?: () => void;
  /** Hides it from the screen reader too. */
  disabled?: boolean;
  /** A spinner in place of the content, and no press. */
  isLoading?: boolean;
  icon?: ReactNode;
  rightIcon?: ReactNode;
  /** A pill, as every button of the lite look is. */
  roundedBorders?: boolean;
  /** The caption's colour while it is pressed. */
  textUnderlayColor?: ColorValue;
  /** The background while it is pressed. */
  backgroundUnderlayColor?: ColorValue;
  /** Not in the lite look. */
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
