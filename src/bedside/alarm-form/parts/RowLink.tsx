import { Pressable, StyleSheet } from 'react-native';

import { RivuzeText } from '#ui/text';
import { disabledOpacity, rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

interface RowLinkProps {
  text: string;
  /** The name of the action: the title of the sheet that it opens. */
  name: string;
  onPress: () => void;
}

/** A row's value as a link. It opens a sheet to choose another. */
export function RowLink({ text, name, onPress }: RowLinkProps) {
  return (
    <Pressable
      role="button"
      aria-label={`${name}, ${text}`}
      onPress={onPress}
      hitSlop={{ bottom: rivuzeSpacing.base, right: rivuzeSpacing.base }}
      style={({ pressed }) => [styles.link, pressed && styles.pressed]}
    >
      <RivuzeText style={styles.text}>{text}</RivuzeText>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  link: { alignSelf: 'flex-start', paddingVertical: rivuzeSpacing.tiny },
  pressed: { opacity: disabledOpacity },
  text: {
    ...rivuzeFontsV2.small,
    color: rivuzeColorsV2.lightBaseLink,
    textDecorationLine: 'underline',
  },
});
