import type { ColorValue, StyleProp, TextStyle, ViewStyle } from 'react-native';

import { IcoPlay } from '#ui/icons';
import { RivuzeDefaultButton } from '#ui/second-generation';
import { rivuzeColorsV2, rivuzeSpacing } from '#ui/tokens';

interface TouchableOpacityButtonProps {
  title?: string;
  onPress?: () => void;
  isVisible?: boolean;
  disabled?: boolean;
  /** Unless told otherwise it's what the page is for. */
  kind?: 'primary' | 'secondary';
  arrowVisible?: boolean;
  arrowFill?: ColorValue;
  buttonStyle?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  buttonContainerStyle?: StyleProp<ViewStyle>;
  testID?: string;
}

/** Draws nothing without a title or something to do. */
export function TouchableOpacityButton({
  title,
  onPress,
  isVisible = true,
  disabled = false,
  kind = 'primary',
  arrowVisible = false,
  arrowFill = rivuzeColorsV2.coreDark,
  ...props
}: TouchableOpacityButtonProps) {
  if (!isVisible || !title || !onPress) return null;

  return (
    <RivuzeDefaultButton
      title={title}
      style={kind}
      disabled={disabled}
      accessibilityHint="Button"
      testID={props.testID}
      onPress={onPress}
      rightIcon={
        arrowVisible && (
          <IcoPlay width={rivuzeSpacing.base} height={rivuzeSpacing.medium} color={arrowFill} />
        )
      }
      buttonBackgroundStyle={props.buttonStyle}
      textStyle={props.textStyle}
      containerStyle={props.buttonContainerStyle}
    />
  );
}
