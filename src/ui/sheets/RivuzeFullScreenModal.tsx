import type { ReactNode } from 'react';
import { Animated, StatusBar, StyleSheet, View } from 'react-native';

import { createTestIDProp } from '#ui/base';
import { RivuzeHeaderBarChild } from '#ui/headers';
import { rivuzeColorsV2, rivuzeSpacing } from '#ui/tokens';

import { CloseButton, CROSS_RIM } from './CloseButton';
import { KeepClear } from './window/KeepClear';
import { SheetWindow } from './window/SheetWindow';

interface RivuzeFullScreenModalProps {
  visible: boolean;
  title?: string;
  /**
   * Called for the close button or the phone's back button. Answer by hiding the modal. Without
   * this function, nothing closes it.
   */
  onCloseTouch?: () => void;
  /** Called for the phone's back button instead, by a modal in which one can go back a step. */
  onSystemBack?: () => void;
  testID?: string;
  /**
   * The content below the header, which doesn't scroll by itself. Its sheets have to be in here.
   */
  children?: ReactNode;
}

/** A separate page that slides up over the present one. */
export function RivuzeFullScreenModal({
  visible,
  title = '',
  onCloseTouch,
  onSystemBack = onCloseTouch,
  testID,
  children,
}: RivuzeFullScreenModalProps) {
  function close() {
    if (visible) onCloseTouch?.();
  }

  return (
    <SheetWindow
      visible={visible}
      accessibilityLabel={title || undefined}
      onRequestClose={() => onSystemBack?.()}
    >
      {(motion) => (
        <Animated.View {...createTestIDProp(testID)} style={[styles.page, motion.card]}>
          {/* The page below may be dark and have white status bar texts. */}
          <StatusBar barStyle="dark-content" />
          <KeepClear>
            <RivuzeHeaderBarChild
              title={title}
              // This empty view keeps the title centered.
              headerLeft={<View />}
              headerRight={onCloseTouch ? <CloseButton onPress={close} /> : <View />}
              style={styles.header}
            />
            <View style={styles.content}>{children}</View>
          </KeepClear>
        </Animated.View>
      )}
    </SheetWindow>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: rivuzeColorsV2.primaryBackground },
  header: { paddingHorizontal: rivuzeSpacing.outsideGutter - CROSS_RIM },
  content: { flex: 1 },
});
