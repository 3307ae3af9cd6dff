/*
 * Shows a colored bubble with a small pointer on its top edge, and removes it on a press anywhere
 * on it. The dismissal is kept in local state, so it lasts only while the component is mounted. A
 * caller that wants it to last longer has to record it in onDismiss.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { IcoCancel } from '#ui/icons';
import { RivuzeText } from '#ui/text';
import {
  cornerRadius,
  minTouchSize,
  rivuzeColorsV2,
  rivuzeFontsV2,
  rivuzeSpacing,
} from '#ui/tokens';

import { getString } from '../strings';

/**
 * The pointer is a square turned by 45 degrees and centered on the bubble's top edge, so its
 * corner rises about 8.5 above it. The top margin of 12 leaves room for that.
 */
const POINTER_SIZE = 12;

/** A tooltip below the card, which points at it and covers nothing. A press dismisses it. */
export function DeviceCardTooltip({ onDismiss }: { onDismiss?: () => void }) {
  const [isDismissed, setIsDismissed] = useState(false);
  if (isDismissed) return null;

  // Hides the bubble itself, so it goes away even when the caller passes no handler.
  function dismiss() {
    setIsDismissed(true);
    onDismiss?.();
  }

  return (
    <Pressable
      role="button"
      aria-label={getString('card_tooltip')}
      accessibilityHint={getString('a11y_card_tooltip_hint')}
      onPress={dismiss}
      style={styles.bubble}
    >
      <View style={styles.pointer} />
      <RivuzeText style={styles.text}>{getString('card_tooltip')}</RivuzeText>
      <IcoCancel width={rivuzeSpacing.base} color={rivuzeColorsV2.lightText} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  bubble: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: rivuzeSpacing.small,
    minHeight: minTouchSize,
    marginTop: POINTER_SIZE,
    paddingVertical: rivuzeSpacing.small,
    paddingHorizontal: rivuzeSpacing.insideGutter,
    borderRadius: cornerRadius,
    backgroundColor: rivuzeColorsV2.brand700,
  },
  pointer: {
    position: 'absolute',
    top: -POINTER_SIZE / 2,
    left: rivuzeSpacing.xxl,
    width: POINTER_SIZE,
    height: POINTER_SIZE,
    backgroundColor: rivuzeColorsV2.brand700,
    transform: [{ rotate: '45deg' }],
  },
  text: { ...rivuzeFontsV2.small, flex: 1, color: rivuzeColorsV2.lightText },
});
