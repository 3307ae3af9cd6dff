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
  /** Its background is what lies behind the status bar. */
  style?: StyleProp<ViewStyle>;
  testID?: string;
  children: ReactNode;
}

/**
 * Fills the screen, and holds its children between status bar, notch and keyboard. The home bar is
 * left to them, as content scrolls on beneath it.
 */
export function ScreenFrame({ style, testID, children }: ScreenFrameProps) {
  const { top, right, bottom, left } = usePageInsets();

  return (
    // On Android too, where a window drawn from edge to edge no longer shrinks by itself.
    <KeyboardAvoidingView
      behavior="padding"
      // What the children keep free for the home bar may lie under the keyboard.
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
  // A header that slides away ends at the status bar.
  inside: { flex: 1, overflow: 'hidden' },
});
