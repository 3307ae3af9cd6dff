import { DateTime } from 'luxon';
import { Pressable } from 'react-native';

import { navigate } from '#core/navigation';
import { CompletePrivacySetupTooltip } from '#identity/verification';
import { Sex } from '#platform/health-data';
import type { PcaVerificationType, ProfileItem, UserProfile } from '#platform/persons';
import { RivuzeListItem, RowList } from '#ui/lists';
import { getLocalizedEthnicity } from '#ui/pickers';
import {
  commonStrings,
  formatKilogramsForWeight,
  formatMetersForHeight,
  platformLocalization,
} from '#ui/strings';

import { birthDateOf } from '../rules/birthDate';
import { getString } from '../strings';

interface ProfileRowsProps {
  /** Whether nothing of the profile is known yet. */
  isLoading: boolean;
  profile: UserProfile;
  personName?: string;
  verification: { isLoading: boolean; verificationType?: PcaVerificationType };
  hasBand: boolean;
  onEdit: (item: ProfileItem) => void;
}

const SEX_KEYS = {
  [Sex.Female]: 'profile_creation_selection_sex_female',
  [Sex.Male]: 'profile_creation_selection_sex_male',
} as const;

const WRIST_KEYS = {
  Left: 'settings_card_wrist_selection_label_left',
  Right: 'settings_card_wrist_selection_label_right',
} as const;

const openVerificationInfo = () => navigate('VerificationInfoPage');

/** While a text loads, a blank line keeps the rows below in place. */
const BLANK_LINE = '\u00A0';

function describeVerification({ isLoading, verificationType }: ProfileRowsProps['verification']) {
  if (isLoading) return BLANK_LINE;
  return verificationType === 'PCA_PIN_OPT_OUT' || verificationType === 'PCA_PIN_VERIFIED'
    ? getString('settings_profile_verification_info_second_title_pin')
    : getString('settings_profile_verification_info_second_title');
}

export function ProfileRows(props: ProfileRowsProps) {
  const { isLoading, profile, personName, verification, hasBand, onEdit } = props;
  const { sex, height, weight, ethnicity, rosselWrist } = profile;
  const missing = isLoading ? BLANK_LINE : commonStrings.getString('rivuze_null_data_value');

  return (
    <RowList>
      <RivuzeListItem
        testID="settings_profile_cell_name"
        name={getString('settings_profile_name')}
        description={personName ?? missing}
        onPress={() => onEdit('Name')}
      />
      <RivuzeListItem
        testID="settings_profile_cell_verification"
        name={getString('settings_profile_verification_info')}
        description={describeVerification(verification)}
        onPress={openVerificationInfo}
        rightButton={
          // The warning replaces the row's arrow, which people press too.
          <Pressable accessible={false} focusable={false} onPress={openVerificationInfo}>
            <CompletePrivacySetupTooltip />
          </Pressable>
        }
      />
      <RivuzeListItem
        testID="settings_profile_cell_birthday"
        name={getString('settings_profile_birthday')}
        description={birthDateOf(profile)?.toLocaleString(DateTime.DATE_FULL) ?? missing}
        onPress={() => onEdit('Birthdate')}
      />
      <RivuzeListItem
        testID="settings_profile_cell_sex"
        name={getString('settings_profile_sex')}
        description={sex ? getString(SEX_KEYS[sex]) : missing}
        onPress={() => onEdit('Sex')}
      />
      <RivuzeListItem
        testID="settings_profile_cell_height"
        name={getString('settings_profile_height')}
        description={height ? formatMetersForHeight(height, 'imperial') : missing}
        onPress={() => onEdit('Height')}
      />
      <RivuzeListItem
        testID="settings_profile_cell_weight"
        name={getString('settings_profile_weight')}
        description={weight ? formatKilogramsForWeight(weight, 'imperial') : missing}
        onPress={() => onEdit('Weight')}
      />
      <RivuzeListItem
        testID="settings_profile_cell_ethnicity"
        name={getString('settings_profile_ethnicity')}
        description={getLocalizedEthnicity(ethnicity) ?? missing}
        onPress={() => onEdit('Ethnicity')}
      />
      {hasBand && (
        <RivuzeListItem
          testID="settings_profile_cell_wrist"
          name={getString('settings_profile_wrist_preference')}
          description={
            rosselWrist ? platformLocalization.getString(WRIST_KEYS[rosselWrist]) : missing
          }
          onPress={() => onEdit('RosselWrist')}
        />
      )}
      <RivuzeListItem
        testID="settings_profile_cell_voice_id"
        name={getString('settings_profile_voice_id')}
        onPress={() => navigate('VBMReEnrollmentPage')}
      />
    </RowList>
  );
}
