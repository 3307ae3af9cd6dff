import { Pressable, StyleSheet } from 'react-native';

import { IcoCancel } from '#ui/icons';
import { disabledOpacity, minTouchSize, rivuzeSpacing } from '#ui/tokens';

import { getString } from './strings';

interface DismissButtonProps {
  /** The title of the element that is dismissed. */
  title: string;
  onPress?: () => void;
}

const SIZE = rivuzeSpacing.base;
const RIM = (minTouchSize - SIZE) / 2;

/** A small close button. Its extra touch area takes no space in the layout. */
export function DismissButton({ title, onPress }: DismissButtonProps) {
  return (
    <Pressable
      role="button"
      aria-label={getString('dismiss', { title })}
      onPress={() => onPress?.()}
      style={({ pressed }) => [styles.button, pressed && styles.pressed]}
    >
      <IcoCancel width={SIZE} height={SIZE} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  button: { padding: RIM, margin: -RIM },
  pressed: { opacity: disabledOpacity },
});
