import type { ColorValue, StyleProp, TextStyle, ViewStyle } from 'react-native';

import { IcoPlay } from '#ui/icons';
import { RivuzeDefaultButton } from '#ui/second-generation';
import { rivuzeColorsV2, rivuzeSpacing } from '#ui/tokens';

interface TouchableOpacityButtonProps {
  title?: string;
  onPress?: () => void;
  isVisible?: boolean;
  disabled?: boolean;
  /** By default the button is primary. */
  kind?: 'primary' | 'secondary';
  arrowVisible?: boolean;
  arrowFill?: ColorValue;
  buttonStyle?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  buttonContainerStyle?: StyleProp<ViewStyle>;
  testID?: string;
}

/** A button. Without a title or an action, it renders nothing. */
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
      buttonForegroundStyle={props.buttonStyle}
      textStyle={props.textStyle}
      containerStyle={props.buttonContainerStyle}
    />
  );
}
