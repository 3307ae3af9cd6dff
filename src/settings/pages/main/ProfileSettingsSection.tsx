import { navigate } from '#core/navigation';
import { usePerson } from '#platform/persons';
import { IcoProfileSettings } from '#ui/icons';
import { SettingSectionItem } from '#ui/lists';

import { getString } from './strings';

export function ProfileSettingsSection() {
  const [{ name }] = usePerson();

  return (
    <SettingSectionItem
      name={getString('settings_main_profile')}
      description={name ? getString('customer_name', { customerName: name }) : undefined}
      icon={IcoProfileSettings}
      onPress={() => navigate('ProfilePage')}
      testID="profileSettingsButton"
    />
  );
}
