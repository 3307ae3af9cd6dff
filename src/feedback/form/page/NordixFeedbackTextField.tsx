/*
 * Draws a label, an input and, while there is an error, a message beneath them. The text belongs
 * to the caller: typing goes out through handleTextChange, and the input shows whatever value
 * comes back. A press elsewhere in the area, such as on the label, focuses the input through its
 * ref.
 */
import { useRef } from 'react';
import { Pressable, StyleSheet, type TextInputInstance, type TextInputProps } from 'react-native';

import { RivuzeText, RivuzeTextInput } from '#ui/text';
import { cornerRadius, rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { FieldLabel } from './FieldLabel';

/**
 * This is a fixed height and not a minimum, so the input doesn't grow with its text.
 */
const MULTILINE_HEIGHT = 200;

interface NordixFeedbackTextFieldProps extends Pick<
  TextInputProps,
  'multiline' | 'autoCorrect' | 'autoCapitalize'
> {
  label: string;
  value: string;
  handleTextChange: (text: string) => void;
  /** The error, which is an empty text while the field is valid. */
  errorMessage: string;
  /**
   * The parts derive their IDs from this one by adding '-input-label', '-input' and
   * '-error-message'.
   */
  testID: string;
}

/**
 * The value isn't picked out here, so it reaches the input within inputProps.
 */
export function NordixFeedbackTextField({
  label,
  handleTextChange,
  errorMessage,
  testID,
  ...inputProps
}: NordixFeedbackTextFieldProps) {
  const input = useRef<TextInputInstance>(null);
  const isInvalid = errorMessage !== '';

  // inputProps is spread first, so the props written after it win.
  return (
    // This area is only for touch. Keyboards and screen readers use the input itself.
    <Pressable
      testID={testID}
      accessible={false}
      tabIndex={-1}
      onPress={() => input.current?.focus()}
      style={styles.field}
    >
      <FieldLabel text={label} testID={`${testID}-input-label`} />
      <RivuzeTextInput
        {...inputProps}
        ref={input}
        testID={`${testID}-input`}
        aria-label={label}
        keyboardType="default"
        autoComplete="off"
        onChangeText={handleTextChange}
        style={[
          styles.input,
          inputProps.multiline && styles.multiline,
          isInvalid && styles.invalid,
        ]}
      />
      {isInvalid && (
        <RivuzeText role="alert" testID={`${testID}-error-message`} style={styles.error}>
          {errorMessage}
        </RivuzeText>
      )}
    </Pressable>
  );
}

/**
 * The input lists invalid last, so its border colour replaces the usual one.
 */
const styles = StyleSheet.create({
  field: { gap: rivuzeSpacing.small, cursor: 'auto', outlineStyle: 'solid', outlineWidth: 0 },
  input: {
    ...rivuzeFontsV2.small,
    minHeight: rivuzeSpacing.xl,
    paddingHorizontal: rivuzeSpacing.insideGutter,
    paddingVertical: rivuzeSpacing.small,
    borderWidth: 1,
    borderRadius: cornerRadius,
    borderColor: rivuzeColorsV2.core400,
    outlineColor: rivuzeColorsV2.brand600,
    color: rivuzeColorsV2.baseText,
  },
  multiline: { height: MULTILINE_HEIGHT, textAlignVertical: 'top' },
  invalid: { borderColor: rivuzeColorsV2.tropical500, backgroundColor: rivuzeColorsV2.tropical100 },
  error: { ...rivuzeFontsV2.base, color: rivuzeColorsV2.tropical500 },
});
