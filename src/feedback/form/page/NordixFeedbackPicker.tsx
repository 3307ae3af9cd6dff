/*
 * Shows the current choice on a labelled button, which opens a sheet with the platform's picker.
 * The choice belongs to the caller: a change goes out through onSelectedValue and comes back as
 * selectedValue. The only state kept here is whether the sheet is open, so closing it neither
 * confirms nor undoes a choice.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { NativePicker } from '#native/picker';
import { IconArrowDown } from '#ui/icons';
import { RivuzeSelectableButton } from '#ui/second-generation';
import { RivuzeBottomSheet } from '#ui/sheets';
import { RivuzeText } from '#ui/text';
import { fontsV2, rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { getString } from '../strings';
import { FieldLabel } from './FieldLabel';

interface NordixFeedbackPickerProps<Value> {
  settingsTitle: string;
  settingsTitleTestId: string;
  selectableButtonTestId: string;
  /**
   * The values should differ, as the button takes the label of the first option that matches.
   */
  availableOptions: readonly { value: Value; label: string }[];
  /**
   * If this is undefined or not among the options, the button shows the select_an_option text.
   */
  selectedValue: Value | undefined;
  /**
   * This can be called several times before the sheet closes, and each call counts as a choice.
   */
  onSelectedValue: (value: Value) => void;
}

/**
 * A picker in a sheet. The sheet stays open after a choice, as a wheel passes other options on its
 * way.
 */
export function NordixFeedbackPicker<Value extends string>(
  props: NordixFeedbackPickerProps<Value>,
) {
  const { settingsTitle, availableOptions, selectedValue, onSelectedValue } = props;
  const [isOpen, setIsOpen] = useState(false);
  // With 'Bug' selected, for example, this finds the option whose label is 'Bug / Issue'.
  const selected = availableOptions.find(({ value }) => value === selectedValue);

  return (
    <View style={styles.field}>
      <FieldLabel text={settingsTitle} testID={props.settingsTitleTestId} />
      <RivuzeSelectableButton
        size="medium"
        title={selected?.label ?? getString('select_an_option')}
        rightIcon={<IconArrowDown width={rivuzeSpacing.base} height={rivuzeSpacing.base} />}
        testID={props.selectableButtonTestId}
        onPress={() => setIsOpen(true)}
        containerStyle={styles.button}
      />
      <RivuzeBottomSheet
        visible={isOpen}
        onCloseTouch={() => setIsOpen(false)}
        accessibilityLabel={settingsTitle}
      >
        <View style={styles.sheet}>
          <RivuzeText role="heading" style={styles.title}>
            {settingsTitle}
          </RivuzeText>
          <NativePicker
            accessibilityLabel={settingsTitle}
            prompt={settingsTitle}
            items={availableOptions}
            selectedValue={selectedValue}
            onValueChange={(value) => onSelectedValue(value)}
            style={rivuzeFontsV2.base}
          />
        </View>
      </RivuzeBottomSheet>
    </View>
  );
}

/**
 * The button is only as wide as its content, because flex-start stops it from stretching. In the
 * title, fontFamily stands after the spread, so that the bold face wins.
 */
const styles = StyleSheet.create({
  field: { gap: rivuzeSpacing.small },
  button: { alignSelf: 'flex-start' },
  sheet: { gap: rivuzeSpacing.base, margin: rivuzeSpacing.small, marginTop: 0 },
  title: { ...rivuzeFontsV2.large, fontFamily: fontsV2.orlen.bold, color: rivuzeColorsV2.coreDark },
});
