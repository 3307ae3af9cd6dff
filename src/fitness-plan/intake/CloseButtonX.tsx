import { Pressable, StyleSheet, View } from 'react-native';

import { getString } from '#fitness-plan/strings';
import { IcoCancel } from '#ui/icons';
import { usePageInsets } from '#ui/pages';
import { minTouchSize, rivuzeColorsV2 as colors, rivuzeSpacing as spacing } from '#ui/tokens';

const ICON_SIZE = 24;
/** The area that takes touches is larger than the icon. */
const MARGIN = (minTouchSize - ICON_SIZE) / 2;

interface CloseButtonXProps {
  onClose: () => void;
  /** Whether the cross is dark, for a light ground. */
  isDark?: boolean;
}

/** The cross in the upper right corner of a page without a header. */
export function CloseButtonX({ onClose, isDark = false }: CloseButtonXProps) {
  const { top } = usePageInsets();
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={getString('accessibility_modal_close')}
      onPress={onClose}
      style={[styles.button, { top: top + spacing.small - MARGIN }]}
    >
      <View style={isDark && styles.lightGround}>
        <IcoCancel width={ICON_SIZE} color={isDark ? colors.brand800 : colors.coreWhite} />
      </View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  button: {
    position: 'absolute',
    zIndex: 1,
    right: spacing.medium - MARGIN,
    width: minTouchSize,
    height: minTouchSize,
    alignItems: 'center',
    justifyContent: 'center',
  },
  // The cross has its own ground, as scrolling may bring something dark under it.
  lightGround: {
    padding: spacing.tiny,
    borderRadius: minTouchSize / 2,
    backgroundColor: colors.coreWhite,
  },
});
