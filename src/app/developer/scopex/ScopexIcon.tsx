/*
 * Draws a round button with a question mark, whose touch area reaches beyond the visible disc.
 */
import { Pressable, StyleSheet } from 'react-native';

import { RivuzeText } from '#ui/text';
import { minTouchSize, rivuzeColorsV2 } from '#ui/tokens';

/**
 * Width and height of the disc. What it lacks to minTouchSize is split between two opposite sides:
 * a minimum of 48 would give a hitSlop of 4.
 */
const SIZE = 40;

export function ScopexIcon({ onPress }: { onPress: () => void }) {
  return (
    <Pressable
      role="button"
      aria-label="Look inside"
      hitSlop={(minTouchSize - SIZE) / 2}
      onPress={onPress}
      style={styles.disc}
    >
      <RivuzeText style={styles.mark}>?</RivuzeText>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  disc: {
    width: SIZE,
    height: SIZE,
    borderRadius: SIZE / 2,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: rivuzeColorsV2.core400,
  },
  mark: { fontSize: 22, color: rivuzeColorsV2.ocean400 },
});
