import type { StyleProp, ViewStyle } from 'react-native';
import { Pressable, StyleSheet } from 'react-native';

import { back } from '#core/navigation';
import { IcoCancelBrand } from '#ui/icons';
import { rivuzeSpacing } from '#ui/tokens';

import { braskLocalization } from '../../strings';

export interface BraskCloseButtonProps {
  /** By default, the cross goes back. */
  onPress?: () => void;
  /** The icon's color, for a cross over a picture. */
  color?: string;
  style?: StyleProp<ViewStyle>;
}

/** A cross that closes a page. The caller decides its place. */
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
