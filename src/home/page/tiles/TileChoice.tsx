import type { PropsWithChildren } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { IcoDoneWhite } from '#ui/icons';
import { cornerRadius, disabledOpacity, rivuzeColorsV2, rivuzeSpacing } from '#ui/tokens';

const MARK_SIZE = 20;
const TICK = { width: 14, height: 14 };

interface TileChoiceProps extends PropsWithChildren {
  checked: boolean;
  disabled: boolean;
  onPress: () => void;
}

/** A tile as a check box. Presses don't reach the tile itself, which would open its domain. */
export function TileChoice({ checked, disabled, onPress, children }: TileChoiceProps) {
  return (
    <Pressable
      role="checkbox"
      aria-checked={checked}
      disabled={disabled}
      onPress={onPress}
      style={({ pressed }) => [styles.choice, (disabled || pressed) && styles.faded]}
    >
      <View style={styles.tile}>{children}</View>
      <View style={[styles.frame, checked && styles.checkedFrame]}>
        <View style={[styles.mark, checked && styles.checkedMark]}>
          {checked && <IcoDoneWhite {...TICK} />}
        </View>
      </View>
    </Pressable>
  );
}

const chosenColor = rivuzeColorsV2.lightBaseLink;

const styles = StyleSheet.create({
  choice: { flexGrow: 1 },
  faded: { opacity: disabledOpacity },
  tile: { flexGrow: 1, pointerEvents: 'none' },
  frame: {
    ...StyleSheet.absoluteFill,
    alignItems: 'flex-end',
    padding: rivuzeSpacing.tiny,
    borderWidth: rivuzeSpacing.micro,
    borderColor: rivuzeColorsV2.core300,
    borderRadius: cornerRadius,
  },
  checkedFrame: { borderColor: chosenColor },
  mark: {
    width: MARK_SIZE,
    height: MARK_SIZE,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: rivuzeColorsV2.core600,
    borderRadius: MARK_SIZE / 2,
  },
  checkedMark: { borderColor: chosenColor, backgroundColor: chosenColor },
});
