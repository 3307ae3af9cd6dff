import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { NativePicker } from '#native/picker';
import { RivuzeBaseComponent, type RivuzeBaseProps } from '#ui/base';
import { RivuzeSmallImageButton } from '#ui/buttons';
import { backArrow, forwardArrow } from '#ui/icons';
import { rivuzeSpacing } from '#ui/tokens';

import { fieldText } from './fieldText';
import { getString } from './strings';

interface RivuzeTextPickerProps extends Pick<
  RivuzeBaseProps,
  'accessibilityLabel' | 'containerStyle' | 'testID'
> {
  options: readonly string[];
  initialOptionIndex?: number;
  onOptionChanged?: (index: number) => void;
  hideArrowButtons?: boolean;
}

/**
 * A picker for a list of texts, with two arrows that step through them. It stores the choice
 * itself.
 */
export function RivuzeTextPicker(props: RivuzeTextPickerProps) {
  const { options, initialOptionIndex = 0, onOptionChanged, hideArrowButtons = false } = props;
  const [chosen, setChosen] = useState(initialOptionIndex);
  const last = options.length - 1;
  const index = Math.max(0, Math.min(last, chosen));

  function choose(next: number) {
    setChosen(next);
    onOptionChanged?.(next);
  }

  return (
    <RivuzeBaseComponent testID={props.testID} containerStyle={[styles.row, props.containerStyle]}>
      {!hideArrowButtons && (
        <RivuzeSmallImageButton
          imageSource={backArrow}
          accessibilityLabel={getString('previous_choice')}
          disabled={index === 0}
          onPress={() => choose(index - 1)}
        />
      )}
      <NativePicker
        accessibilityLabel={props.accessibilityLabel ?? getString('choice')}
        items={options.map((label, value) => ({ label, value }))}
        selectedValue={index}
        enabled={options.length > 0}
        onValueChange={choose}
        style={styles.picker}
      />
      {!hideArrowButtons && (
        <RivuzeSmallImageButton
          imageSource={forwardArrow}
          accessibilityLabel={getString('next_choice')}
          disabled={index >= last}
          onPress={() => choose(index + 1)}
        />
      )}
    </RivuzeBaseComponent>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: rivuzeSpacing.base },
  picker: { ...fieldText, flex: 1, minWidth: 0 },
});
