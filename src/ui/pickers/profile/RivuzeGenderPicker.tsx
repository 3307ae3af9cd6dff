/*
 * Offers the two sexes in a ProfilePicker and shows the default while none is selected.
 */
import { Sex } from '#platform/health-data';
import { platformLocalization } from '#ui/strings';

import { ProfilePicker, type ProfilePickerProps } from './ProfilePicker';

export const defaultGender: Sex = Sex.Female;

interface RivuzeGenderPickerProps extends ProfilePickerProps {
  selectedGender?: Sex | '' | null;
  /**
   * The index is the position in `ITEMS`: 0 for Female and 1 for Male.
   */
  onGenderPicked: (sex: Sex, index: number) => void;
}

/**
 * The enum's value serves as the label too, so changing it changes the shown text.
 */
const ITEMS = [Sex.Female, Sex.Male].map((value) => ({ value, label: value }));

export function RivuzeGenderPicker({
  selectedGender,
  onGenderPicked,
  ...props
}: RivuzeGenderPickerProps) {
  return (
    <ProfilePicker
      {...props}
      title={platformLocalization.getString('settings_profile_sex')}
      items={ITEMS}
      selectedValue={selectedGender || defaultGender}
      onValueChange={onGenderPicked}
    />
  );
}
