import { type ReactNode, use } from 'react';
import { KeyboardAvoidingView, StyleSheet, View } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';

/**
 * Fills the window except for notch, home bar and keyboard. Touches beside its children go through.
 */
export function KeepClear({ children }: { children: ReactNode }) {
  const insets = use(SafeAreaInsetsContext);
  const margins = {
    marginTop: insets?.top,
    marginRight: insets?.right,
    marginBottom: insets?.bottom,
    marginLeft: insets?.left,
  };

  return (
    <KeyboardAvoidingView
      behavior="padding"
      // The space for the home bar may be under the keyboard.
      keyboardVerticalOffset={-(insets?.bottom ?? 0)}
      style={styles.area}
    >
      <View style={[styles.area, margins]}>{children}</View>
    </KeyboardAvoidingView>
  );
}

const styles = StyleSheet.create({
  area: { flex: 1, justifyContent: 'flex-end', pointerEvents: 'box-none' },
});
