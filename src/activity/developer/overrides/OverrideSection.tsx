/*
 * Draws a named switch and, while it is on, a radio picker with the options for one override. The
 * switch is the only state here. The choice comes in through `selected` and goes out through
 * `onSelect`, so the parent must pass the new value back before the picker can mark it.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { RivuzeRadioPicker, RivuzeToggleSwitch, type RadioOption } from '#ui/buttons';
import { RivuzeText } from '#ui/text';
import { minTouchSize, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

export interface OverrideOption<Override> extends RadioOption<string> {
  /**
   * What `onSelect` gets when the option is chosen, while `value` is the text by which the present
   * option is found.
   */
  override: Override;
}

/**
 * The `value` equals the override's own type, so a section can pass `current.type` as `selected`
 * while nothing is overridden.
 */
export const NO_OVERRIDES = {
  name: 'No overrides',
  value: 'NoOverrides',
  testID: 'no-overrides',
  override: { type: 'NoOverrides' },
} as const;

interface OverrideSectionProps<Override> {
  name: string;
  /**
   * If none of them has the `selected` value, the picker gets undefined as its selection.
   */
  options: readonly OverrideOption<Override>[];
  /** The `value` of the present option. */
  selected: string;
  onSelect: (override: Override) => void;
}

/** A switch that shows the options. Turning it off only hides them: the override stays. */
export function OverrideSection<Override>(props: OverrideSectionProps<Override>) {
  const { name, options, selected, onSelect } = props;
  // Looks at `selected` on the first render alone: the switch starts on if there is an override,
  // and later choices don't move it.
  const [isOn, setIsOn] = useState(selected !== NO_OVERRIDES.value);

  return (
    <View role="group" aria-label={name}>
      <View style={styles.row}>
        <RivuzeText style={styles.name}>{name}</RivuzeText>
        <RivuzeToggleSwitch
          accessibilityLabel={name}
          allowForceUpdates
          value={isOn}
          onValueChange={setIsOn}
        />
      </View>
      {isOn && (
        <RivuzeRadioPicker
          options={options}
          selectedOption={options.find(({ value }) => value === selected)}
          onSelectionChange={({ override }) => onSelect(override)}
          containerStyle={styles.picker}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: rivuzeSpacing.base,
    minHeight: minTouchSize,
    marginVertical: rivuzeSpacing.tiny,
  },
  name: { ...rivuzeFontsV2.medium, flex: 1 },
  picker: { marginLeft: rivuzeSpacing.base },
});
