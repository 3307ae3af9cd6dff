import { useRef } from 'react';
import {
  Pressable,
  type StyleProp,
  StyleSheet,
  type TextInputInstance,
  type TextInputProps,
  type ViewStyle,
} from 'react-native';

import { getString } from '#shopping-list/strings';
import { RivuzeTextInput } from '#ui/text';
import {
  cornerRadius,
  fontsV2,
  minTouchSize,
  rivuzeColorsV2,
  rivuzeFontsV2,
  rivuzeSpacing,
} from '#ui/tokens';

interface ItemTextInputProps extends Omit<TextInputProps, 'onChangeText' | 'style'> {
  handleTextChange: (text: string) => void;
  containerStyle?: StyleProp<ViewStyle>;
}

/** An item is a single line, even if several were pasted. */
const asOneLine = (text: string) => text.replace(/\s*[\r\n]+\s*/g, ' ');

/** A text field of up to two lines, in which longer texts scroll. Return ends the entry. */
export function ItemTextInput({
  handleTextChange,
  containerStyle,
  testID,
  ...field
}: ItemTextInputProps) {
  const input = useRef<TextInputInstance>(null);

  return (
    // A larger target for fingers. Keyboards and screen readers use the input itself.
    <Pressable
      accessible={false}
      tabIndex={-1}
      onPress={() => input.current?.focus()}
      style={[styles.frame, containerStyle]}
    >
      <RivuzeTextInput
        aria-label={getString('grocery_list_item_name_accessibility_label')}
        keyboardType="default"
        multiline
        scrollEnabled
        returnKeyType="done"
        submitBehavior="submit"
        {...field}
        ref={input}
        testID={testID && `${testID}-input`}
        onChangeText={(text) => handleTextChange(asOneLine(text))}
        style={styles.input}
      />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  frame: {
    alignSelf: 'stretch',
    justifyContent: 'center',
    minHeight: minTouchSize + rivuzeSpacing.small,
    paddingHorizontal: rivuzeSpacing.base,
    paddingVertical: rivuzeSpacing.small,
    borderWidth: 1,
    borderRadius: cornerRadius,
    borderColor: rivuzeColorsV2.core600,
    cursor: 'auto',
  },
  input: {
    maxHeight: 62,
    padding: 0,
    outlineStyle: 'solid',
    outlineWidth: 0,
    fontFamily: fontsV2.orlen.regular,
    fontSize: rivuzeFontsV2.medium.fontSize,
    color: rivuzeColorsV2.baseText,
  },
});
