import { StyleSheet, View } from 'react-native';

import { NativePicker } from '#native/picker';
import { RivuzeSectionHeaderEmphasized } from '#ui/headers';
import { rivuzeSpacing } from '#ui/tokens';

interface Choice<Override> {
  label: string;
  override: Override;
}

interface DebugChoiceProps<Override> {
  title: string;
  choices: readonly Choice<Override>[];
  current: Override;
  onChoose: (override: Override) => void;
  testID?: string;
}

/** A choice between overrides. The current one shows as the first choice that says the same. */
export function DebugChoice<Override extends object>(props: DebugChoiceProps<Override>) {
  const { title, choices, current, onChoose } = props;
  const selected = choices.findIndex(({ override }) => {
    const fields = new Map(Object.entries(override));
    return Object.entries(current).every(([name, value]) => fields.get(name) === value);
  });

  return (
    <>
      <RivuzeSectionHeaderEmphasized title={title} />
      <View style={styles.picker}>
        <NativePicker
          testID={props.testID}
          accessibilityLabel={title}
          items={choices.map(({ label }, value) => ({ label, value }))}
          selectedValue={selected}
          onValueChange={(index) => {
            const choice = choices[index];
            if (choice) onChoose(choice.override);
          }}
        />
      </View>
    </>
  );
}

const styles = StyleSheet.create({ picker: { padding: rivuzeSpacing.outsideGutter } });
