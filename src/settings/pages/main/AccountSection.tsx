import { FederatedSection } from '#settings/framework';
import { SettingSection } from '#ui/lists';

import { MainMenu } from '../SettingsPageManifest';
import { ProfileSettingsSection } from './ProfileSettingsSection';
import { getString } from './strings';

export function AccountSection() {
  return (
    <SettingSection title={getString('settings_section_title_account')}>
      <ProfileSettingsSection />
      <FederatedSection slotId2SlotIdx={MainMenu.slotId2SlotIdx}>
        <MainMenu.Slot slotName="AccountSection" />
        <MainMenu.Slot slotName="OrvelAlarmsSection" />
        <MainMenu.Slot slotName="WellnessObjectivesSection" />
      </FederatedSection>
    </SettingSection>
  );
}
