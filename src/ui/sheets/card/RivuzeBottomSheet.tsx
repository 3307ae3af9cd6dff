import { type Ref, useEffect, useImperativeHandle } from 'react';
import { Animated, Keyboard, Pressable, StyleSheet } from 'react-native';

import { KeepClear } from '../window/KeepClear';
import { SheetWindow } from '../window/SheetWindow';
import { sheetTiming } from '../window/useSheetMotion';
import { SheetCard, type SheetCardProps } from './SheetCard';

export interface RivuzeBottomSheetHandle {
  /** Closes the sheet like the close button, even if there is none. */
  handleClose: () => void;
}

export interface RivuzeBottomSheetProps extends SheetCardProps {
  visible: boolean;
  /**
   * Called for the close button, a touch beside the card, or the phone's back button. Answer by
   * hiding the sheet.
   */
  onCloseTouch?: () => void;
  /** Whether the sheet can be closed. Use false if it must be answered with its own buttons. */
  dismissible?: boolean;
  dismissKeyBoardOnClose?: boolean;
  /** The sheet's name for screen readers. By default, it's the title. */
  accessibilityLabel?: string;
  ref?: Ref<RivuzeBottomSheetHandle>;
}

/** A card that slides up over the darkened page. */
export function RivuzeBottomSheet({
  visible,
  onCloseTouch,
  dismissible = true,
  dismissKeyBoardOnClose = false,
  accessibilityLabel,
  ref,
  ...card
}: RivuzeBottomSheetProps) {
  function handleClose() {
    if (visible) onCloseTouch?.();
  }
  const dismiss = dismissible ? handleClose : undefined;

  useImperativeHandle(ref, () => ({ handleClose }));

  useEffect(
    () => (visible && dismissKeyBoardOnClose ? () => Keyboard.dismiss() : undefined),
    [visible, dismissKeyBoardOnClose],
  );

  return (
    <SheetWindow
      visible={visible}
      accessibilityLabel={
        accessibilityLabel ?? (typeof card.title === 'string' ? card.title : undefined)
      }
      onRequestClose={() => dismiss?.()}
    >
      {(motion) => (
        <>
          <Animated.View style={[styles.backdrop, motion.backdrop]}>
            {/*
             * This area is only for fingers, because keyboard and screen reader have the close
             * button.
             */}
            <Pressable
              testID="bottom-sheet-backdrop"
              accessible={false}
              tabIndex={-1}
              onPress={dismiss}
              style={styles.outside}
            />
          </Animated.View>
          <KeepClear>
            <SheetCard {...card} motion={motion} onClose={dismiss} />
          </KeepClear>
        </>
      )}
    </SheetWindow>
  );
}

RivuzeBottomSheet.animationDuration = sheetTiming.animationDuration;
RivuzeBottomSheet.animationDistance = sheetTiming.animationDistance;
RivuzeBottomSheet.closeButtonFadeOutDuration = sheetTiming.closeButtonFadeOutDuration;
RivuzeBottomSheet.childContentFadeOutDuration = sheetTiming.childContentFadeOutDuration;

/** This is `coreDark` at 90 %. */
const BACKDROP_COLOR = 'rgba(35, 47, 62, 0.9)';

const styles = StyleSheet.create({
  backdrop: { ...StyleSheet.absoluteFill, backgroundColor: BACKDROP_COLOR },
  outside: { flex: 1, cursor: 'auto', outlineStyle: 'solid', outlineWidth: 0 },
});
