import { StyleSheet, TextInput, type TextInputProps } from 'react-native';

import {
  cornerRadius,
  minTouchSize,
  rivuzeColorsV2,
  rivuzeFontsV2,
  rivuzeSpacing,
} from '#ui/tokens';

type DebugFieldProps = Pick<TextInputProps, 'value' | 'onChangeText' | 'onBlur'>;

/** For addresses, keys and times, which the keyboard must not correct. */
export const DebugField = ({ label, ...input }: DebugFieldProps & { label: string }) => (
  <TextInput
    {...input}
    aria-label={label}
    placeholder={label}
    placeholderTextColor={rivuzeColorsV2.core700}
    autoCapitalize="none"
    autoCorrect={false}
    style={styles.field}
  />
);

const styles = StyleSheet.create({
  field: {
    ...rivuzeFontsV2.base,
    minHeight: minTouchSize,
    padding: rivuzeSpacing.small,
    borderWidth: 1,
    borderColor: rivuzeColorsV2.core600,
    borderRadius: cornerRadius,
    color: rivuzeColorsV2.baseText,
  },
});
