/*
 * Draws a pressable row with an icon, a text and a caret, separated from what is above it by a
 * thin line. The text is also the label for screen readers, and the caller's handler decides what
 * opens.
 */
import { Pressable, StyleSheet } from 'react-native';

import { CaretIcon, type Picture } from '#ui/icons';
import { RivuzeText } from '#ui/text';
import { minTouchSize, rivuzeColorsV2, rivuzeSpacing } from '#ui/tokens';

export interface DeviceCardNavRow {
  icon: Picture;
  text: string;
  onPress: () => void;
}

/** A row at the bottom of the card that opens one of the device's pages. */
export function DeviceCardShortcut({ icon: Icon, text, onPress }: DeviceCardNavRow) {
  // The handler is wrapped so that it doesn't receive the press event. The row has a minimum
  // height instead of a fixed one, so larger text can stretch it without shrinking the touch area.
  return (
    <Pressable
      role="button"
      aria-label={text}
      onPress={() => onPress()}
      style={({ pressed }) => [styles.row, pressed && styles.pressed]}
    >
      <Icon width={rivuzeSpacing.medium} height={rivuzeSpacing.medium} />
      <RivuzeText style={styles.text}>{text}</RivuzeText>
      <CaretIcon />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: rivuzeSpacing.small,
    minHeight: minTouchSize,
    paddingVertical: rivuzeSpacing.small,
    paddingHorizontal: rivuzeSpacing.insideGutter,
    borderTopWidth: 1,
    borderTopColor: rivuzeColorsV2.core300,
  },
  pressed: { backgroundColor: rivuzeColorsV2.core100 },
  text: { flex: 1 },
});
