/*
 * Lists the ethnicities under their localized names and reports the stable value of the picked
 * one. One table serves both the picker and the lookup of a single name, so the two show the same
 * text.
 */
import type { Ethnicity } from '#platform/health-data';
import { platformLocalization } from '#ui/strings';

import { ProfilePicker, type ProfilePickerProps } from './ProfilePicker';

export const defaultEthnicity: Ethnicity = 'Other';

interface RivuzeEthnicityPickerProps extends ProfilePickerProps {
  /**
   * An empty string or null shows the default, but the default isn't reported until the person
   * picks something.
   */
  selectedEthnicity?: Ethnicity | '' | null;
  onSelectedEthnicity: (ethnicity: Ethnicity) => void;
}

const { getString } = platformLocalization;

/**
 * The items appear in this order. An entry's value is what callers store and receive, and its key
 * only finds the text.
 */
const CHOICES = [
  { value: 'Asian', key: 'rivuze_ethnicity_asian' },
  { value: 'BlackAfrican', key: 'rivuze_ethnicity_black_african' },
  { value: 'Hispanic', key: 'rivuze_ethnicity_hispanic' },
  { value: 'MiddleEasternNorthAfrican', key: 'rivuze_ethnicity_middle_eastern_north_african' },
  { value: 'AmericasNative', key: 'rivuze_ethnicity_americas_native' },
  { value: 'PacificIslander', key: 'rivuze_ethnicity_pacific_islander' },
  { value: 'White', key: 'rivuze_ethnicity_white' },
  { value: 'Other', key: 'rivuze_ethnicity_other' },
] as const;

/**
 * Accepts any text and compares it with the values exactly. Unknown, empty or null input gives
 * undefined, not the default's name.
 */
export function getLocalizedEthnicity(ethnicity: string | null | undefined): string | undefined {
  const choice = CHOICES.find(({ value }) => value === ethnicity);
  return choice && getString(choice.key);
}

export function RivuzeEthnicityPicker({
  selectedEthnicity,
  onSelectedEthnicity,
  ...props
}: RivuzeEthnicityPickerProps) {
  return (
    <ProfilePicker
      {...props}
      title={getString('settings_profile_ethnicity')}
      headerTestID="ethnicity-picker-text-header"
      items={CHOICES.map(({ value, key }) => ({ value, label: getString(key) }))}
      selectedValue={selectedEthnicity || defaultEthnicity}
      onValueChange={(ethnicity) => onSelectedEthnicity(ethnicity)}
    />
  );
}
