import { Pressable, StyleSheet } from 'react-native';

import { IcoCancel } from '#ui/icons';
import { disabledOpacity, minTouchSize, rivuzeSpacing } from '#ui/tokens';

import { getString } from './strings';

interface DismissButtonProps {
  /** Of what goes away. */
  title: string;
  onPress?: () => void;
}

const SIZE = rivuzeSpacing.base;
const RIM = (minTouchSize - SIZE) / 2;

/** A small cross. What the finger needs around it takes no room in the layout. */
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
