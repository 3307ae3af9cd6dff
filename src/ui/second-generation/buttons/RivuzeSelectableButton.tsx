import type { ReactNode } from 'react';
import {
  type ColorValue,
  Pressable,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';

import { RivuzeText } from '#ui/text';
import {
  capitals,
  disabledOpacity,
  rivuzeColorsV2 as colors,
  rivuzeShadowsV2,
  selectStyleForMireoLite,
} from '#ui/tokens';

import { type ButtonSize, buttonSizes, iconSpacing } from './buttonSizes';
import { type ButtonBaseProps, describeButton } from './describeButton';

interface RivuzeSelectableButtonProps extends ButtonBaseProps {
  title?: string;
  selected?: boolean;
  disabled?: boolean;
  /** The button's size. By default, it's "medium". */
  size?: ButtonSize;
  icon?: ReactNode;
  rightIcon?: ReactNode;
  onPress?: () => void;
  /**
   * The background color while the button is pressed, in the lite look. In the regular one it
   * fades.
   */
  backgroundUnderlayColor?: ColorValue;
  selectedBackgroundUnderlayColor?: ColorValue;
  buttonBackgroundStyle?: StyleProp<ViewStyle>;
  selectedButtonBackgroundStyle?: StyleProp<ViewStyle>;
  buttonForegroundStyle?: StyleProp<ViewStyle>;
  selectedButtonForegroundStyle?: StyleProp<ViewStyle>;
  /** The maximum number of lines. By default, there is no limit. */
  numberOfLines?: number;
  textStyle?: StyleProp<TextStyle>;
  selectedTextStyle?: StyleProp<TextStyle>;
}

/**
 * The accessibility props for the selection. A phone's reader says "selected", but browsers only
 * support that for tabs and options.
 */
function describeSelection(selected: boolean | undefined) {
  return { accessibilityState: { selected }, 'aria-pressed': selected };
}

/** A button that can stay selected, such as a filter or an answer. */
export function RivuzeSelectableButton(props: RivuzeSelectableButtonProps) {
  const { title, icon, rightIcon, selected, disabled = false } = props;
  const size = buttonSizes[props.size ?? 'medium'];
  const underlay = selected
    ? (props.selectedBackgroundUnderlayColor ?? colors.coreDark)
    : (props.backgroundUnderlayColor ?? colors.core300);

  return (
    <View style={props.containerStyle}>
      <Pressable
        {...describeButton(props, { label: title })}
        {...describeSelection(selected)}
        disabled={disabled}
        onPress={() => props.onPress?.()}
        hitSlop={size.hitSlop}
        style={({ pressed }) => [
          styles.background,
          !disabled && styles.raised,
          size.corners,
          selected && styles.selectedBackground,
          disabled && styles.faded,
          props.buttonBackgroundStyle,
          selected && props.selectedButtonBackgroundStyle,
          pressed && selectStyleForMireoLite({ backgroundColor: underlay }, styles.faded),
        ]}
      >
        {({ pressed }) => (
          <View
            style={[
              size.content,
              size.corners,
              styles.content,
              !!icon && iconSpacing.before,
              !!rightIcon && iconSpacing.after,
              selected && styles.selectedContent,
              props.buttonForegroundStyle,
              selected && props.selectedButtonForegroundStyle,
            ]}
          >
            {icon}
            {!!title && (
              <RivuzeText
                numberOfLines={props.numberOfLines}
                style={[
                  size.caption,
                  styles.caption,
                  pressed && styles.pressedCaption,
                  selected && styles.selectedCaption,
                  props.textStyle,
                  selected && props.selectedTextStyle,
                ]}
              >
                {title}
              </RivuzeText>
            )}
            {rightIcon}
          </View>
        )}
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  faded: { opacity: disabledOpacity },
  raised: selectStyleForMireoLite({}, rivuzeShadowsV2.shadow100),
  background: selectStyleForMireoLite(
    { backgroundColor: colors.core200 },
    { backgroundColor: colors.coreWhite },
  ),
  selectedBackground: { backgroundColor: colors.brand700 },
  content: selectStyleForMireoLite({}, { borderWidth: 1, borderColor: colors.core300 }),
  selectedContent: { borderColor: colors.coreNull },
  caption: {
    ...capitals,
    color: colors.brandText,
  },
  pressedCaption: selectStyleForMireoLite({ color: colors.core600 }, {}),
  selectedCaption: { color: colors.coreWhite },
});
