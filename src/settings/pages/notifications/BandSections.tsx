import { mapDeviceType } from '#connectivity/devices';
import { useStoreSelector } from '#core/store';
import { RivuzeAccessoryCapabilityRestriction } from '#ui/devices';
import { SettingSection } from '#ui/lists';

import { MediaControlsRow, PhoneCallsRow, TextMessagesRow } from './bandRows';
import { describeBatteryNotifications } from './describeBatteryNotifications';
import { PhoneToggle } from './PhoneToggle';
import type { Precheck } from './Precheck';
import { getString } from './strings';
import { useOfferedNotifications } from './useOfferedNotifications';

interface SectionProps {
  precheck: Precheck;
}

function FeatureDiscoveryRow({ precheck }: SectionProps) {
  return (
    <PhoneToggle
      setting="featureDiscoveryNotificationEnabled"
      name={getString('notification_setting_feature_discovery')}
      description={getString('notification_description_feature_discovery')}
      precheck={precheck}
    />
  );
}

function ProductivitySection({ precheck }: SectionProps) {
  return (
    <SettingSection title={getString('notification_category_productivity')}>
      <RivuzeAccessoryCapabilityRestriction renderIfDeviceSupports="textMessageForwarding">
        <TextMessagesRow />
      </RivuzeAccessoryCapabilityRestriction>
      <RivuzeAccessoryCapabilityRestriction renderIfDeviceSupports="phoneCalls">
        <PhoneCallsRow />
      </RivuzeAccessoryCapabilityRestriction>
      <RivuzeAccessoryCapabilityRestriction renderIfDeviceSupports="mediaControls">
        <MediaControlsRow />
      </RivuzeAccessoryCapabilityRestriction>
      <FeatureDiscoveryRow precheck={precheck} />
    </SettingSection>
  );
}

function ActivitySection({ precheck }: SectionProps) {
  return (
    <SettingSection title={getString('notification_category_activity')}>
      <PhoneToggle
        setting="sedentaryTimeRemainingLowNotificationEnabled"
        name={getString('notification_setting_sedentary')}
        description={getString('notification_description_sedentary')}
        precheck={precheck}
      />
    </SettingSection>
  );
}

function BatterySection({ precheck, hasScreen }: SectionProps & { hasScreen: boolean }) {
  const texts = describeBatteryNotifications(hasScreen);
  return (
    <SettingSection title={getString('notification_category_battery')}>
      <PhoneToggle
        setting="lowBatteryNotificationEnabled"
        {...texts.batteryLow}
        precheck={precheck}
      />
      <PhoneToggle
        setting="batteryChargedNotificationEnabled"
        {...texts.batteryCharged}
        precheck={precheck}
      />
    </SettingSection>
  );
}

/**
 * The band's notifications. Without a band, it shows those of the band without a screen that don't
 * need one.
 */
export function BandSections({ precheck }: SectionProps) {
  const model = mapDeviceType(
    useStoreSelector(({ common }) => common?.accessory.deviceInformation?.deviceType),
  );
  const offered = useOfferedNotifications();

  const battery = offered.includes('lowBatteryNotificationEnabled') && (
    <BatterySection precheck={precheck} hasScreen={model === 'qzv'} />
  );
  const activity = offered.includes('sedentaryTimeRemainingLowNotificationEnabled') && (
    <ActivitySection precheck={precheck} />
  );

  switch (model) {
    case 'qzv':
      return (
        <>
          <ProductivitySection precheck={precheck} />
          {activity}
          {battery}
        </>
      );
    case 'rossel':
      return (
        <>
          {battery}
          <SettingSection title={getString('notification_category_feature_discovery')}>
            <FeatureDiscoveryRow precheck={precheck} />
          </SettingSection>
          {activity}
        </>
      );
    case 'unknown':
      return null;
  }
}
