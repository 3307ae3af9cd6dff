/*
 * Offers the birth years before the present one as a NumberPicker and reports the picked year.
 */
import { platformLocalization } from '#ui/strings';

import { getString } from '../strings';
import { currentYear, defaultYear, firstBirthYear } from './birthYears';
import { NumberPicker, type Scale } from './NumberPicker';

interface RivuzeBirthYearPickerProps {
  selectedBirthYear?: number | null;
  onBirthYearPicked: (year: number) => void;
  showHeaderText?: boolean;
}

/**
 * The end is excluded: if the present year is 2025, the items run from 1895 to 2024, which is 130
 * years.
 */
const YEARS: Scale = { first: firstBirthYear, end: currentYear, format: String };

export function RivuzeBirthYearPicker(props: RivuzeBirthYearPickerProps) {
  // A year of 0 counts as none, like null.
  return (
    <NumberPicker
      title={platformLocalization.getString('settings_profile_birth_year')}
      prompt={getString('birth_year_prompt')}
      showHeaderText={props.showHeaderText}
      scale={YEARS}
      value={props.selectedBirthYear || defaultYear}
      onPick={props.onBirthYearPicked}
    />
  );
}
