/*
 * Wraps the native text input with a fixed look and fixed typing behaviour, while the caller holds
 * the text through value and onChangeText.
 */
import { StyleSheet, TextInput, type TextInputProps } from 'react-native';

import { cornerRadius, rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

type TextFieldProps = Pick<TextInputProps, 'value' | 'onChangeText' | 'placeholder' | 'editable'>;

/** For ids and addresses: they are long, and the keyboard must not correct them. */
export function TextField({ label, ...input }: TextFieldProps & { label: string }) {
  // The caller's props are spread first, so they can't override the settings below them.
  return (
    <TextInput
      {...input}
      aria-label={label}
      multiline
      autoCapitalize="none"
      autoCorrect={false}
      placeholderTextColor={rivuzeColorsV2.core700}
      style={styles.field}
    />
  );
}

/**
 * Android centres multiline text vertically by default, hence textAlignVertical.
 */
const styles = StyleSheet.create({
  field: {
    ...rivuzeFontsV2.base,
    color: rivuzeColorsV2.baseText,
    minHeight: 2 * rivuzeSpacing.xxl,
    padding: rivuzeSpacing.small,
    textAlignVertical: 'top',
    borderWidth: 1,
    borderColor: rivuzeColorsV2.core600,
    borderRadius: cornerRadius,
  },
});
