import { useMemo } from 'react';

import { range } from '#platform/utilities';

import { ProfilePicker, type ProfilePickerProps } from './ProfilePicker';

/** A range of whole numbers. */
export interface Scale {
  first: number;
  /** The number after the last one that can be selected. */
  end: number;
  format(value: number): string;
  /** Describes a value for the screen reader. With this function, the picker is a spin button. */
  speak?(value: number): string;
}

interface NumberPickerProps extends ProfilePickerProps {
  title: string;
  prompt?: string;
  scale: Scale;
  value: number;
  onPick: (value: number) => void;
}

export function NumberPicker({ scale, value, onPick, ...props }: NumberPickerProps) {
  const shown = Math.round(value);
  // A value outside the range is added as an item. Otherwise, the picker would show its first item
  // instead.
  const stray = shown < scale.first || shown >= scale.end ? shown : undefined;

  const items = useMemo(() => {
    const numbers = range(scale.first, scale.end);
    if (stray !== undefined) numbers.splice(stray < scale.first ? 0 : numbers.length, 0, stray);
    return numbers.map((number) => ({ value: number, label: scale.format(number) }));
  }, [scale, stray]);

  return (
    <ProfilePicker
      {...props}
      {...(scale.speak && {
        accessibilityRole: 'spinbutton',
        accessibilityLabel: scale.speak(shown),
      })}
      items={items}
      selectedValue={shown}
      onValueChange={(picked) => onPick(picked)}
    />
  );
}
