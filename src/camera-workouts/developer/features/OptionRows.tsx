import { useState } from 'react';

import { RivuzeListItem, RivuzeListItemToggle } from '#ui/lists';

import { DeveloperRows } from '../rows/DeveloperRows';
import { DeveloperSheet } from '../rows/DeveloperSheet';
import { PickerRow } from '../rows/PickerRow';
import { WORKOUT_MAP, type DeveloperOption } from './options';
import { useOption } from './useOption';

export function ToggleRow({ option }: { option: DeveloperOption<boolean> }) {
  const [value, change] = useOption(option);
  return <RivuzeListItemToggle name={option.label} value={value} onValueChange={change} />;
}

interface OptionPickerRowProps<Value> {
  option: DeveloperOption<Value>;
  values: readonly Value[];
}

export function OptionPickerRow<Value extends string | number | undefined>({
  option,
  values,
}: OptionPickerRowProps<Value>) {
  const [value, change] = useOption(option);
  return <PickerRow label={option.label} value={value} values={values} onChoose={change} />;
}

/** A row that opens a list with a switch for each exercise. */
export function WorkoutMapRow() {
  const [map, change] = useOption(WORKOUT_MAP);
  const [isOpen, setIsOpen] = useState(false);
  const { label } = WORKOUT_MAP;
  return (
    <>
      <RivuzeListItem name={label} onPress={() => setIsOpen(true)} />
      <DeveloperSheet visible={isOpen} label={label} onClose={() => setIsOpen(false)}>
        <DeveloperRows>
          {[...map].map(([name, isIncluded]) => (
            <RivuzeListItemToggle
              key={name}
              name={name}
              value={isIncluded}
              onValueChange={(isOn) => change(new Map(map).set(name, isOn))}
            />
          ))}
        </DeveloperRows>
      </DeveloperSheet>
    </>
  );
}
