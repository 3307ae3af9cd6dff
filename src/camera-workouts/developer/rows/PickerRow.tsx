import { useState } from 'react';

import { NativePicker } from '#native/picker';
import { RivuzeListItem } from '#ui/lists';

import { DeveloperSheet } from './DeveloperSheet';

type Choice = string | number | undefined;

interface PickerRowProps<Value extends Choice> {
  label: string;
  value: Value;
  values: readonly Value[];
  onChoose: (value: Value) => void;
}

const toText = (value: Choice) => String(value ?? null);

/** A row that shows the chosen value, and opens the list of values when pressed. */
export function PickerRow<Value extends Choice>({
  label,
  value,
  values,
  onChoose,
}: PickerRowProps<Value>) {
  const [isOpen, setIsOpen] = useState(false);
  return (
    <>
      <RivuzeListItem name={label} description={toText(value)} onPress={() => setIsOpen(true)} />
      <DeveloperSheet visible={isOpen} label={label} onClose={() => setIsOpen(false)}>
        <NativePicker
          accessibilityLabel={label}
          items={values.map((item, index) => ({ label: toText(item), value: index }))}
          selectedValue={values.indexOf(value)}
          onValueChange={(_, index) => {
            // A loop is used because undefined can be a valid value.
            for (const chosen of values.slice(index, index + 1)) onChoose(chosen);
          }}
        />
      </DeveloperSheet>
    </>
  );
}
