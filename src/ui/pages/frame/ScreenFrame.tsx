import type { ReactNode } from 'react';
import {
  KeyboardAvoidingView,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';

import { TouchArea } from '#ui/layout';

import { usePageInsets } from './usePageInsets';

interface ScreenFrameProps {
  /** The frame's style. Its background also shows behind the status bar. */
  style?: StyleProp<ViewStyle>;
  testID?: string;
  children: ReactNode;
}

/**
 * Fills the screen, and keeps its children between status bar, notch and keyboard. They have to
 * avoid the home bar themselves, because content can scroll beneath it.
 */
export function ScreenFrame({ style, testID, children }: ScreenFrameProps) {
  const { top, right, bottom, left } = usePageInsets();

  return (
    // This is needed on Android too, where a window that is drawn from edge to edge no longer
    // shrinks by itself.
    <KeyboardAvoidingView
      behavior="padding"
      // The space that the children leave free for the home bar may be under the keyboard.
      keyboardVerticalOffset={-bottom}
      testID={testID}
      style={[styles.screen, style]}
    >
      <View style={[styles.inside, { marginTop: top, marginRight: right, marginLeft: left }]}>
        <TouchArea>{children}</TouchArea>
      </View>
    </KeyboardAvoidingView>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  // This cuts off a sliding header at the status bar.
  inside: { flex: 1, overflow: 'hidden' },
});
