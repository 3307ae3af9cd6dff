import type { StyleProp, ViewStyle } from 'react-native';
import { Pressable, StyleSheet } from 'react-native';

import { back } from '#core/navigation';
import { IcoCancelBrand } from '#ui/icons';
import { rivuzeSpacing } from '#ui/tokens';

import { braskLocalization } from '../../strings';

export interface BraskCloseButtonProps {
  /** Goes back, unless told otherwise. */
  onPress?: () => void;
  /** The icon's colour, if it lies on a picture. */
  color?: string;
  style?: StyleProp<ViewStyle>;
}

/** Its place is the caller's business. */
export const BraskCloseButton = ({ onPress = back, color, style }: BraskCloseButtonProps) => (
  <Pressable
    accessibilityRole="button"
    accessibilityLabel={braskLocalization.getString('close_button_accessibility')}
    testID="cancelButton"
    hitSlop={rivuzeSpacing.base}
    style={[styles.button, style]}
    onPress={onPress}
  >
    <IcoCancelBrand color={color} />
  </Pressable>
);

const styles = StyleSheet.create({ button: { padding: rivuzeSpacing.small } });
