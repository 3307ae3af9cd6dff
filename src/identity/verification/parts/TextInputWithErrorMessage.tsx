import { type Ref, useRef, useState } from 'react';
import {
  Pressable,
  StyleSheet,
  type TextInputInstance,
  type TextInputProps,
  View,
  type ViewInstance,
} from 'react-native';

import { LiveRegion, RivuzeText, RivuzeTextInput } from '#ui/text';
import {
  cornerRadius,
  fontsV2,
  minTouchSize,
  rivuzeColorsV2,
  rivuzeFontsV2,
  rivuzeSpacing,
} from '#ui/tokens';

interface TextInputWithErrorMessageProps extends Omit<TextInputProps, 'onChangeText'> {
  isValid: boolean;
  handleTextChange: (text: string) => void;
  /** The error, which shows while the text isn't valid. */
  errorMessage?: string | null;
  /**
   * The label, which is also the field's name for screen readers. Without one, set an
   * `accessibilityLabel`.
   */
  label?: string;
  /** A ref to the message, to move the screen reader's focus there. */
  errorMessageRef?: Ref<ViewInstance>;
}

/** A text field with space for one line of error below it. */
export function TextInputWithErrorMessage({
  isValid,
  handleTextChange,
  errorMessage,
  label,
  errorMessageRef,
  testID,
  ...input
}: TextInputWithErrorMessageProps) {
  const field = useRef<TextInputInstance>(null);
  const [isFocused, setIsFocused] = useState(false);
  const idOf = (part: string) => testID && `${testID}-${part}`;

  return (
    <View>
      {/* This area is only for touch. Keyboards and screen readers use the field itself. */}
      <Pressable accessible={false} tabIndex={-1} onPress={() => field.current?.focus()}>
        {!!label && (
          <RivuzeText testID={idOf('input-label')} style={styles.label}>
            {label}
          </RivuzeText>
        )}
        <RivuzeTextInput
          keyboardType="default"
          placeholderTextColor={rivuzeColorsV2.secondaryText}
          {...input}
          ref={field}
          testID={idOf('input')}
          accessibilityLabel={input.accessibilityLabel ?? label ?? input.placeholder}
          onChangeText={(text) => handleTextChange(text)}
          onFocus={(event) => {
            setIsFocused(true);
            input.onFocus?.(event);
          }}
          onBlur={(event) => {
            setIsFocused(false);
            input.onBlur?.(event);
          }}
          style={[
            styles.input,
            isFocused && styles.focused,
            input.editable === false && styles.readOnly,
            !isValid && styles.invalid,
            input.style,
          ]}
        />
      </Pressable>
      <View style={styles.errorPlace}>
        {!isValid && !!errorMessage && (
          <LiveRegion
            ref={errorMessageRef}
            accessible
            role="alert"
            aria-live="polite"
            aria-label={errorMessage}
            testID={idOf('error-message')}
          >
            <RivuzeText style={styles.error}>{errorMessage}</RivuzeText>
          </LiveRegion>
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  label: {
    ...rivuzeFontsV2.capsSmall,
    marginBottom: rivuzeSpacing.small,
    color: rivuzeColorsV2.core800,
  },
  // There's no line height, as iOS wouldn't center the text with one.
  input: {
    minHeight: minTouchSize + rivuzeSpacing.small,
    paddingHorizontal: rivuzeSpacing.base,
    borderWidth: 1,
    borderRadius: cornerRadius,
    borderColor: rivuzeColorsV2.core600,
    outlineStyle: 'solid',
    outlineWidth: 0,
    backgroundColor: rivuzeColorsV2.coreWhite,
    fontFamily: fontsV2.orlen.regular,
    fontSize: rivuzeFontsV2.medium.fontSize,
    color: rivuzeColorsV2.baseText,
  },
  focused: {
    borderColor: rivuzeColorsV2.brand600,
    outlineColor: rivuzeColorsV2.brand600,
    outlineWidth: 1,
  },
  readOnly: { backgroundColor: rivuzeColorsV2.core100, color: rivuzeColorsV2.core800 },
  invalid: {
    borderColor: rivuzeColorsV2.error,
    outlineColor: rivuzeColorsV2.error,
    backgroundColor: rivuzeColorsV2.tropical000,
  },
  errorPlace: { minHeight: rivuzeFontsV2.small.lineHeight, marginVertical: rivuzeSpacing.small },
  error: { ...rivuzeFontsV2.small, color: rivuzeColorsV2.error },
});
