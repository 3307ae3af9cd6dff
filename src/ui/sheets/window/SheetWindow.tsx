import { type ReactNode, useState } from 'react';
import { Modal, type ModalProps, StyleSheet, View } from 'react-native';

import { useIsPageFocused } from '#core/navigation';
import { createLine, LineContext, useTurn } from '#ui/layout';
import { ToastOutlet } from '#ui/toasts';

import { type SheetMotion, useSheetMotion } from './useSheetMotion';

interface SheetWindowProps {
  visible: boolean;
  accessibilityLabel?: string;
  /** The phone's back button, `Escape`, or the screen reader's gesture for leaving. */
  onRequestClose: () => void;
  children: (motion: SheetMotion) => ReactNode;
}

/** Without them iOS turns a page that lies in landscape upright. */
const ORIENTATIONS: ModalProps['supportedOrientations'] = ['portrait', 'landscape'];

/**
 * A window above everything. It waits for its turn, and stays until its content has slid out. When
 * a link leads from its page to another one, it goes, and comes back with its page.
 */
export function SheetWindow(props: SheetWindowProps) {
  const [isOnScreen, setIsOnScreen] = useState(false);
  const isPageInFront = useIsPageFocused();
  const visible = props.visible && isPageInFront;
  const hasTurn = useTurn(visible || isOnScreen);
  if (visible && hasTurn && !isOnScreen) setIsOnScreen(true);

  return isOnScreen ? (
    <OpenWindow {...props} visible={visible} onGone={() => setIsOnScreen(false)} />
  ) : null;
}

function OpenWindow(props: SheetWindowProps & { onGone: () => void }) {
  const motion = useSheetMotion(props.visible, props.onGone);
  const [innerLine] = useState(createLine);

  function requestClose() {
    if (props.visible) props.onRequestClose();
  }

  return (
    <Modal
      transparent
      statusBarTranslucent
      navigationBarTranslucent
      animationType="none"
      supportedOrientations={ORIENTATIONS}
      aria-label={props.accessibilityLabel}
      onRequestClose={requestClose}
    >
      <View style={styles.fill} onAccessibilityEscape={requestClose}>
        <LineContext value={innerLine}>{props.children(motion)}</LineContext>
        {/* Takes the second half of a double tap, which would run a button's action twice. */}
        {!props.visible && <View style={StyleSheet.absoluteFill} />}
        <ToastOutlet />
      </View>
    </Modal>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1, overflow: 'hidden' } });
