/*
 * Lays out a titled row of the form, with one or more controls that each show a value above a
 * line, next to an arrow. The row keeps no values itself: it shows the texts it's given and passes
 * a press to the option's callback. An error marks all the controls of the row and appears below
 * them as an alert.
 */
import { Pressable, StyleSheet, View } from 'react-native';

import { extendsBaseProps } from '#ui/base';
import { IconArrowDown } from '#ui/icons';
import { RivuzeText } from '#ui/text';
import { minTouchSize, rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

export interface ActivityOption {
  /**
   * Also the React key, so it must be unique within the row.
   */
  testID: string;
  /**
   * The current value. Screen readers hear it after the name, as in "Date, Today".
   */
  text: string;
  /** The name for screen readers, if the row's title isn't enough. */
  name?: string;
  onPress: () => void;
}

interface ActivityOptionRowProps {
  title: string;
  /** The row's controls: one, or two side by side. */
  options: ActivityOption[];
  /**
   * An empty text counts as no error. The checks use !! because React Native doesn't accept a bare
   * string inside a View, even an empty one.
   */
  error?: string;
}

export function ActivityOptionRow({ title, options, error }: ActivityOptionRowProps) {
  return (
    <View>
      <RivuzeText style={styles.title}>{title}</RivuzeText>
      <View style={styles.options}>
        {options.map(({ testID, text, name = title, onPress }) => (
          <Pressable
            key={testID}
            {...extendsBaseProps({
              accessibilityRole: 'button',
              accessibilityLabel: `${name}, ${text}`,
              testID,
            })}
            onPress={onPress}
            style={({ pressed }) => [
              styles.option,
              !!error && styles.lineInError,
              pressed && styles.pressed,
            ]}
          >
            <RivuzeText style={[styles.text, !!error && styles.inError]}>{text}</RivuzeText>
            <IconArrowDown color={rivuzeColorsV2.brand600} />
          </Pressable>
        ))}
      </View>
      {!!error && (
        <RivuzeText role="alert" style={[styles.error, styles.inError]}>
          {error}
        </RivuzeText>
      )}
    </View>
  );
}

/**
 * The error styles come later in the style arrays than the normal ones, since the last color wins.
 * Two options share the spare width of the row, and can shrink if their texts are long.
 */
const styles = StyleSheet.create({
  title: { ...rivuzeFontsV2.capsSmall, color: rivuzeColorsV2.brandText },
  options: { flexDirection: 'row', gap: rivuzeSpacing.base },
  option: {
    flexGrow: 1,
    flexShrink: 1,
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: minTouchSize,
    paddingVertical: rivuzeSpacing.small,
    borderBottomWidth: 1,
    borderBottomColor: rivuzeColorsV2.core400,
  },
  pressed: { backgroundColor: rivuzeColorsV2.core100 },
  text: { ...rivuzeFontsV2.large, flexGrow: 1, flexShrink: 1, color: rivuzeColorsV2.coreDark },
  error: { ...rivuzeFontsV2.small, marginTop: rivuzeSpacing.small },
  inError: { color: rivuzeColorsV2.tropical500 },
  lineInError: { borderBottomColor: rivuzeColorsV2.tropical500 },
});
