import { Pressable, StyleSheet } from 'react-native';

import { IcoCancel } from '#ui/icons';
import { disabledOpacity, minTouchSize, rivuzeColorsV2, rivuzeSpacing } from '#ui/tokens';

import { getString } from './strings';

export const CROSS_SIZE = rivuzeSpacing.medium;

/** How far the button extends beyond its cross on every side. */
export const CROSS_RIM = (minTouchSize - CROSS_SIZE) / 2;

export function CloseButton({ onPress }: { onPress: () => void }) {
  return (
    <Pressable
      role="button"
      aria-label={getString('close')}
      onPress={onPress}
      style={({ pressed }) => [styles.button, pressed && styles.pressed]}
    >
      <IcoCancel width={CROSS_SIZE} height={CROSS_SIZE} color={rivuzeColorsV2.core800} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  button: { padding: CROSS_RIM, borderRadius: minTouchSize / 2 },
  pressed: { opacity: disabledOpacity },
});
