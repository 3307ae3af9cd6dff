/*
 * Draws a grey button with centred text that changes its opacity while it is pressed.
 */
import { Pressable, StyleSheet } from 'react-native';

import { RivuzeText } from '#ui/text';
import { disabledOpacity, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

interface ConnectivityDebugButtonProps {
  text: string;
  onTap: () => void;
}

/** A button for developers' pages. Its plain look shows that the page isn't meant for customers. */
export function ConnectivityDebugButton({ text, onTap }: ConnectivityDebugButtonProps) {
  // The accessible name has a space for the first line break, so a label on two lines can be read
  // out and found as one. `onTap` is called without the press event, so a handler with optional
  // parameters doesn't receive it by mistake.
  return (
    <Pressable
      role="button"
      aria-label={text.replace('\n', ' ')}
      onPress={() => onTap()}
      hitSlop={rivuzeSpacing.tiny}
      style={({ pressed }) => [styles.button, pressed && styles.pressed]}
    >
      <RivuzeText style={styles.text}>{text}</RivuzeText>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  button: {
    justifyContent: 'center',
    minHeight: rivuzeSpacing.xl,
    borderRadius: rivuzeSpacing.tiny,
    backgroundColor: '#CCCCCC',
  },
  pressed: { opacity: disabledOpacity },
  text: { ...rivuzeFontsV2.small, color: 'black', textAlign: 'center' },
});
