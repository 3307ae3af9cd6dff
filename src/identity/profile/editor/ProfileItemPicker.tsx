import { StyleSheet, View } from 'react-native';

import type { OrvelDeviceName } from '#connectivity/accessory';
import { TextInputWithErrorMessage } from '#identity/verification';
import type { ProfileChange, ProfileItem, UserProfile } from '#platform/persons';
import { RivuzeSeparatorView } from '#ui/layout';
import {
  RivuzeBandHandSelector,
  RivuzeBirthdatePicker,
  RivuzeEthnicityPicker,
  RivuzeGenderPicker,
  RivuzeHeightPicker,
  RivuzeWeightPicker,
} from '#ui/pickers';
import { rivuzeSpacing } from '#ui/tokens';

import { birthDateChanges, birthDateOf } from '../rules/birthDate';
import { getString } from '../strings';

interface ProfileItemPickerProps {
  item: ProfileItem;
  /** The profile, including changes that aren't saved yet. */
  profile: UserProfile;
  name: string;
  invalidNameMessage?: string;
  handSelectorDeviceType?: OrvelDeviceName;
  onChange: (...changes: ProfileChange[]) => void;
}

export function ProfileItemPicker({ item, profile, onChange, ...props }: ProfileItemPickerProps) {
  const pickers = {
    Name: (
      <TextInputWithErrorMessage
        testID="nameInputField"
        accessibilityLabel={getString('settings_profile_name')}
        placeholder={getString('profile_setup_creation_placeholder')}
        autoCapitalize="none"
        autoCorrect={false}
        value={props.name}
        isValid={props.invalidNameMessage === undefined}
        errorMessage={props.invalidNameMessage}
        handleTextChange={(value) => onChange({ type: 'name', value })}
      />
    ),
    Birthdate: (
      <RivuzeBirthdatePicker
        selectedBirthdate={birthDateOf(profile)?.toJSDate()}
        onBirthdatePicked={(date) => onChange(...birthDateChanges(date))}
      />
    ),
    Sex: (
      <RivuzeGenderPicker
        selectedGender={profile.sex}
        onGenderPicked={(value) => onChange({ type: 'sex', value })}
      />
    ),
    RosselWrist: (
      <View style={styles.wrist}>
        <RivuzeSeparatorView />
        <RivuzeBandHandSelector
          deviceType={props.handSelectorDeviceType}
          selectedHand={profile.rosselWrist}
          onSelect={(value) => onChange({ type: 'rosselWrist', value })}
        />
        <RivuzeSeparatorView />
      </View>
    ),
    Height: (
      <RivuzeHeightPicker
        unitType="imperial"
        selectedHeight={profile.height}
        onHeightPicked={(value) => onChange({ type: 'height', value })}
      />
    ),
    Weight: (
      <RivuzeWeightPicker
        unitType="imperial"
        selectedWeight={profile.weight}
        onWeightPicked={(value) => onChange({ type: 'weight', value })}
      />
    ),
    Ethnicity: (
      <RivuzeEthnicityPicker
        testID="ethnicityPicker"
        selectedEthnicity={profile.ethnicity}
        onSelectedEthnicity={(value) => onChange({ type: 'ethnicity', value })}
      />
    ),
  };
  return pickers[item];
}

const styles = StyleSheet.create({ wrist: { gap: rivuzeSpacing.base } });
