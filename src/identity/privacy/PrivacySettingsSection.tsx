import { ThirdPartyHealthDataModule } from '#connectivity/accessory';
import { navigate } from '#core/navigation';
import { useAsyncLoader } from '#platform/loading';
import { IcoAccountLinkingSettings, IcoHealthDataSettings, IcoSayra } from '#ui/icons';
import { SettingSection, SettingSectionItem } from '#ui/lists';

import { IcoThirdPartyHealthDataSettings } from './pictures';
import { getString } from './strings';

const askForHealthStore = () => ThirdPartyHealthDataModule.isOSFitnessDataModuleAvailable();

export default function PrivacySettingsSection() {
  const { value: hasHealthStore } = useAsyncLoader(askForHealthStore, false);

  return (
    <SettingSection title={getString('privacy_section_title')}>
      <SettingSectionItem
        name={getString('settings_health_data_title')}
        description={getString('settings_health_data_description')}
        icon={IcoHealthDataSettings}
        onPress={() => navigate('HealthDataPage')}
        testID="healthDataSettingsButton"
      />
      <SettingSectionItem
        name={getString('settings_sayra_privacy_title')}
        description={getString('settings_sayra_privacy_description')}
        icon={IcoSayra}
        onPress={() => navigate('SayraPrivacyPage')}
        testID="sayraSettingsButton"
      />
      <SettingSectionItem
        name={getString('settings_account_linking_title')}
        description={getString('settings_account_linking_description')}
        icon={IcoAccountLinkingSettings}
        onPress={() => navigate('ThirdPartyListPage')}
        testID="accountLinkingSettingsButton"
      />
      {hasHealthStore && (
        <SettingSectionItem
          name={getString('settings_health_store_title')}
          description={getString('settings_health_store_description')}
          icon={IcoThirdPartyHealthDataSettings}
          onPress={() => navigate('HealthKitPage')}
          testID="healthStoreSettingsButton"
        />
      )}
    </SettingSection>
  );
}
