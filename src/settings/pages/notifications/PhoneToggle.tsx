import { useStoreSelector } from '#core/store';
import { FeatureDiscovery } from '#feature-discovery';
import { useArePhoneNotificationsForbidden } from '#platform/notifications';
import { describeError } from '#platform/utilities';
import { settingTable, storeSettings, type SettingName } from '#settings/stored';
import { RivuzeListItemToggle } from '#ui/lists';
import { toastApi } from '#ui/toasts';

import { log } from './log';
import type { Precheck } from './Precheck';
import { getString } from './strings';

async function save(setting: SettingName, isOn: boolean): Promise<void> {
  try {
    await storeSettings({ [setting]: isOn });
    // Other domains follow the store by themselves.
    if (setting === 'featureDiscoveryNotificationEnabled') {
      void FeatureDiscovery.processNotificationsOnFeatureDiscoveryToggle(isOn);
    }
  } catch (error) {
    log.error(`${setting} wasn't stored: ${describeError(error)}`);
    toastApi.showToast({
      toastCategory: 'settings',
      toastID: 'notification_setting_not_saved',
      toastType: 'error',
      text: getString('notification_setting_not_saved'),
      error,
    });
  }
}

interface PhoneToggleProps {
  setting: SettingName;
  name: string;
  description?: string;
  precheck: Precheck;
}

/**
 * A switch for a notification of the phone. It shows the stored setting, but never "on" while the
 * phone shows no notifications: a press then asks for the permission.
 */
export function PhoneToggle({ setting, precheck, ...row }: PhoneToggleProps) {
  const isOn = useStoreSelector(
    ({ common }) => common?.notificationSettingsState[settingTable[setting].field],
  );
  const isHeldBack = useArePhoneNotificationsForbidden() && isOn;

  // This also waits until the setting is saved, as the switch would jump back until the store has
  // changed.
  async function change(turnsOn: boolean) {
    if (await precheck(turnsOn, () => void save(setting, true))) await save(setting, turnsOn);
    return false;
  }

  return (
    <RivuzeListItemToggle
      {...row}
      {...(isHeldBack && {
        description: getString('notification_setting_phone_permission_error'),
        descriptionState: 'Error',
      })}
      value={isOn && !isHeldBack}
      allowForceUpdates
      beforeValueChange={change}
    />
  );
}
