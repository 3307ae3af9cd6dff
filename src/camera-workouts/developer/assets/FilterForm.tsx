/*
 * Renders the search field and one picker for each filter of the test clips. It keeps no state:
 * the values come in through props, and changes go back through the two callbacks. The choices for
 * some filters are fixed here, while others are taken from the loaded clips by the caller.
 */
import { View } from 'react-native';

import { ExerciseTypeId } from '#camera-workouts/vocabulary';
import { RivuzeDeveloperTextField } from '#ui/pages';

import { DeveloperRows } from '../rows/DeveloperRows';
import { PickerRow } from '../rows/PickerRow';
import type { ChosenFilters, FilterLabel } from './testAssets';

/**
 * Choices are compared with a clip's field as exact strings. 'Any' is therefore a value like the
 * others, which matches clips whose instructor is 'Any', not all clips.
 */
const INSTRUCTORS = ['Lena', 'Tom', 'Any'];
const ANGLES = ['A', 'B', 'C', 'D', 'AB', 'CD', 'not_defined'];
/**
 * These must equal the two strings that the 'Content Selection' reader in `FILTERS` returns, or a
 * choice would match no clip.
 */
const SELECTIONS = ['with captions', 'without captions'];

interface FilterFormProps {
  text: string;
  chosen: ChosenFilters;
  /**
   * This list and the next two hold the values that occur in the whole collection, not just in the
   * narrowed one.
   */
  identifiers: readonly string[];
  videoTypes: readonly string[];
  contentChanges: readonly string[];
  onChangeText: (text: string) => void;
  /** Called when a filter is chosen. Undefined shows everything again. */
  onChoose: (value: string | undefined, label: FilterLabel) => void;
}

export function FilterForm(props: FilterFormProps) {
  // Sets the order on the page. Each label is also the key into `chosen`, and its type rejects a
  // label that has no reader in `FILTERS`.
  const pickers: readonly [FilterLabel, readonly string[]][] = [
    ['Exercise Type ID', Object.values(ExerciseTypeId)],
    ['Instructor', INSTRUCTORS],
    ['Video Type', props.videoTypes],
    ['Angle', ANGLES],
    ['Identifier', props.identifiers],
    ['Content changed On', props.contentChanges],
    ['Content Selection', SELECTIONS],
  ];
  // Each picker gets an extra undefined choice in front, which clears its filter.
  return (
    <View>
      <RivuzeDeveloperTextField
        label="Type File Name Or Content ID..."
        value={props.text}
        onChangeText={props.onChangeText}
      />
      <DeveloperRows>
        {pickers.map(([label, values]) => (
          <PickerRow
            key={label}
            label={label}
            value={props.chosen[label]}
            values={[undefined, ...values]}
            onChoose={(value) => props.onChoose(value, label)}
          />
        ))}
      </DeveloperRows>
    </View>
  );
}
