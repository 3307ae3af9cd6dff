import { Alert } from 'react-native';

import { sendAppDomainLogEvent } from '#platform/analytics';
import { recordError } from '#platform/metrics';
import type { ProfileItem } from '#platform/persons';

import { getString } from '../strings';

const FAILURE_EVENTS: Record<ProfileItem, { name: string; error: string }> = {
  Birthdate: {
    name: 'settings_profile_birthdate_update_failure',
    error: 'User profile modal failed to set user profile birthdate',
  },
  Sex: {
    name: 'settings_profile_sex_update_failure',
    error: 'User profile modal failed to set user profile sex',
  },
  Height: {
    name: 'settings_profile_height_update_failure',
    error: 'User profile modal failed to set user profile height',
  },
  Weight: {
    name: 'settings_profile_weight_update_failure',
    error: 'User profile modal failed to set user profile weight',
  },
  Ethnicity: {
    name: 'settings_profile_ethnicity_update_failure',
    error: 'User profile modal failed to set user profile ethnicity',
  },
  RosselWrist: {
    name: 'settings_profile_rossel_wrist_update_failure',
    error: 'User profile modal failed to set user profile rossel wrist',
  },
  Name: {
    name: 'settings_profile_name_update_failure',
    error: 'User profile modal failed to update user name.',
  },
};

/**
 * Says that an item couldn't be saved. The error isn't logged or shown, as it may contain private
 * values.
 */
export function handleUpdateProfileError(item: ProfileItem): void {
  const { name, error } = FAILURE_EVENTS[item];
  sendAppDomainLogEvent(name, { error });
  recordError(name, 'Error');

  Alert.alert(
    getString('settings_profile_update_alert_title'),
    getString('settings_profile_update_alert_message'),
    [{ text: getString('settings_profile_update_alert_ok'), style: 'default' }],
    { cancelable: true },
  );
}
