import { Pressable, StyleSheet } from 'react-native';

import { extendsBaseProps, RivuzeBaseComponent, type RivuzeBaseProps } from '#ui/base';
import { RivuzeText } from '#ui/text';
import { minTouchSize, rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { RivuzeRadioButton } from './RivuzeRadioButton';

export interface RadioOption<Value = unknown> {
  name: string;
  value: Value;
  testID?: string;
}

interface RivuzeRadioPickerProps<Option> extends Omit<RivuzeBaseProps, 'children'> {
  options: readonly Option[];
  /** The selected option, recognized by its `value`. */
  selectedOption?: Option | null;
  onSelectionChange?: (option: Option) => void;
}

/** A few options in rows, of which one can be chosen. */
export function RivuzeRadioPicker<Option extends RadioOption>({
  options,
  selectedOption,
  onSelectionChange,
  ...props
}: RivuzeRadioPickerProps<Option>) {
  return (
    <RivuzeBaseComponent accessibilityRole="radiogroup" {...props}>
      {options.map((option, index) => {
        const { name, value, testID } = option;
        const isSelected = selectedOption != null && selectedOption.value === value;

        return (
          <Pressable
            key={index}
            {...extendsBaseProps({ accessibilityRole: 'radio', accessibilityLabel: name, testID })}
            aria-checked={isSelected}
            onPress={() => !isSelected && onSelectionChange?.(option)}
            style={({ pressed }) => [styles.row, pressed && styles.pressed]}
          >
            <RivuzeRadioButton selected={isSelected} />
            <RivuzeText style={styles.name}>{name}</RivuzeText>
          </Pressable>
        );
      })}
    </RivuzeBaseComponent>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: rivuzeSpacing.base,
    minHeight: minTouchSize,
    paddingVertical: rivuzeSpacing.small,
  },
  pressed: { backgroundColor: rivuzeColorsV2.core100 },
  name: { ...rivuzeFontsV2.medium, flexShrink: 1 },
});
