import { useEffect, useState } from 'react';

import { ThirdPartyHealthDataModule } from '#connectivity/accessory';
import { navigate } from '#core/navigation';
import { describeError, Log } from '#platform/utilities';
import { IcoAccountLinkingSettings, IcoHealthDataSettings, IcoSayra } from '#ui/icons';
import { SettingSection, SettingSectionItem } from '#ui/lists';

import { IcoThirdPartyHealthDataSettings } from './pictures';
import { getString } from './strings';

function useHasHealthStore(): boolean {
  const [hasHealthStore, setHasHealthStore] = useState(false);
  useEffect(() => {
    ThirdPartyHealthDataModule.isOSFitnessDataModuleAvailable().then(
      setHasHealthStore,
      (error: unknown) => Log.warn('Privacy', `No word of a health store: ${describeError(error)}`),
    );
  }, []);
  return hasHealthStore;
}

export default function PrivacySettingsSection() {
  const hasHealthStore = useHasHealthStore();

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
