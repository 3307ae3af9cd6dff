import { StyleSheet, TextInput } from 'react-native';

import {
  cornerRadius,
  minTouchSize,
  rivuzeColorsV2,
  rivuzeFontsV2,
  rivuzeSpacing,
} from '#ui/tokens';

interface PlainTextFieldProps {
  placeholder: string;
  value: string;
  onChangeText: (text: string) => void;
}

/** For names and keys: nothing is corrected. */
export const PlainTextField = (props: PlainTextFieldProps) => (
  <TextInput
    {...props}
    aria-label={props.placeholder}
    autoCapitalize="none"
    autoCorrect={false}
    placeholderTextColor={rivuzeColorsV2.core700}
    style={styles.field}
  />
);

const styles = StyleSheet.create({
  field: {
    ...rivuzeFontsV2.base,
    minHeight: minTouchSize,
    paddingHorizontal: rivuzeSpacing.base,
    borderWidth: 1,
    borderColor: rivuzeColorsV2.core500,
    borderRadius: cornerRadius,
    color: rivuzeColorsV2.baseText,
  },
});
