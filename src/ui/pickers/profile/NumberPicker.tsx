import { useMemo } from 'react';

import { range } from '#platform/utilities';

import { ProfilePicker, type ProfilePickerProps } from './ProfilePicker';

/** Whole numbers to choose from. */
export interface Scale {
  first: number;
  /** The first that isn't offered. */
  end: number;
  format(value: number): string;
  /** With it the picker is a spin button, named by what it shows. */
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
  // Were a value off the scale left out, the picker would show its first item in its place.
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
