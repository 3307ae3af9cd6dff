import { StyleSheet, TextInput, type TextInputProps } from 'react-native';

import {
  cornerRadius,
  minTouchSize,
  rivuzeColorsV2,
  rivuzeFontsV2,
  rivuzeSpacing,
} from '#ui/tokens';

interface RivuzeDeveloperTextFieldProps extends Pick<
  TextInputProps,
  'value' | 'onChangeText' | 'onFocus' | 'placeholder' | 'multiline' | 'inputMode'
> {
  /** The field's label. It also shows in the empty field, unless there is a placeholder. */
  label: string;
}

/** A field for a developer page's ids, keys and addresses, which the keyboard must not correct. */
export const RivuzeDeveloperTextField = ({ label, ...input }: RivuzeDeveloperTextFieldProps) => (
  <TextInput
    placeholder={label}
    {...input}
    aria-label={label}
    autoCapitalize="none"
    autoCorrect={false}
    placeholderTextColor={rivuzeColorsV2.core700}
    style={[styles.field, input.multiline && styles.long]}
  />
);

const styles = StyleSheet.create({
  field: {
    ...rivuzeFontsV2.base,
    color: rivuzeColorsV2.baseText,
    minHeight: minTouchSize,
    padding: rivuzeSpacing.small,
    borderWidth: 1,
    borderColor: rivuzeColorsV2.core600,
    borderRadius: cornerRadius,
  },
  long: { minHeight: 2 * rivuzeSpacing.xxl, textAlignVertical: 'top' },
});
