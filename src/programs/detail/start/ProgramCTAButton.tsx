/*
 * Puts the primary button in a View that takes the caller's style, and passes the other props to
 * the button. The size comes after the spread, so it stays large.
 */
import { View, type StyleProp, type ViewStyle } from 'react-native';

import { RivuzePrimaryButton } from '#ui/second-generation';

interface ProgramCTAButtonProps {
  title: string;
  onPress: () => void;
  disabled?: boolean;
  isLoading?: boolean;
  buttonViewStyle?: StyleProp<ViewStyle>;
  testID?: string;
}

/** A program's main button. */
export const ProgramCTAButton = ({ buttonViewStyle, ...button }: ProgramCTAButtonProps) => (
  <View style={buttonViewStyle}>
    <RivuzePrimaryButton {...button} size="large" />
  </View>
);
