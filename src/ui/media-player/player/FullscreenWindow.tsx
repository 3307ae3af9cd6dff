import { type ReactNode, use } from 'react';
import { Modal, type ModalProps, StatusBar, StyleSheet, View } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';

import { useTurn } from '#ui/base';
import { ToastOutlet } from '#ui/toasts';

import { SCREEN_COLOR } from '../controls/look';

interface FullscreenWindowProps {
  accessibilityLabel: string;
  onRequestClose: () => void;
  children: ReactNode;
}

const ORIENTATIONS: ModalProps['supportedOrientations'] = ['portrait', 'landscape'];

export function FullscreenWindow(props: FullscreenWindowProps) {
  const insets = use(SafeAreaInsetsContext);
  const hasTurn = useTurn(true);
  const clearOfEdges = {
    paddingLeft: insets?.left,
    paddingRight: insets?.right,
    paddingBottom: insets?.bottom,
  };

  if (!hasTurn) return null;
  return (
    <Modal
      statusBarTranslucent
      navigationBarTranslucent
      animationType="none"
      supportedOrientations={ORIENTATIONS}
      aria-label={props.accessibilityLabel}
      onRequestClose={props.onRequestClose}
    >
      <StatusBar hidden />
      <View style={[styles.window, clearOfEdges]} onAccessibilityEscape={props.onRequestClose}>
        <View style={styles.fill}>{props.children}</View>
        <ToastOutlet />
      </View>
    </Modal>
  );
}

const styles = StyleSheet.create({
  window: { flex: 1, backgroundColor: SCREEN_COLOR },
  fill: { flex: 1 },
});
