import type { OrvelDeviceName } from '#connectivity/devices';
import { useFeatureAware } from '#ui/second-generation';

import { getString, type StringKey } from './strings';

const OOBEOTADeviceSpecificContent = 'OOBEOTADeviceSpecificContent';
const OOBEDeviceResetContentTreatmentName = 'OOBESuggestFactoryResetViewDeviceSpecificContent';

function useVariant(feature: string): OrvelDeviceName {
  const treatment = useFeatureAware(feature);
  if (treatment === 'T1') return 'rossel';
  return treatment === 'T2' ? 'qzv' : 'unknown';
}

/** The band's model, which decides the texts. The gating service finds it from the linked band. */
export const useDeviceContentVariant = () => useVariant(OOBEOTADeviceSpecificContent);
export const useFactoryResetContentVariant = () => useVariant(OOBEDeviceResetContentTreatmentName);

/** Lists the advice for a model. An unknown one gets that for the band without a screen. */
function listByVariant(keys: Record<'rossel' | 'qzv', StringKey[]>) {
  return (variant: OrvelDeviceName) =>
    keys[variant === 'qzv' ? 'qzv' : 'rossel'].map((key) => getString(key));
}

export const getBulletTextsForSuggestRebootBottomSheet = listByVariant({
  rossel: [
    'oobe_ota_check_failure_suggest_reboot_rossel_bullet_0',
    'oobe_ota_check_failure_suggest_reboot_rossel_bullet_1',
    'oobe_ota_check_failure_suggest_reboot_rossel_bullet_2',
    'oobe_ota_check_failure_suggest_reboot_rossel_bullet_3',
  ],
  qzv: [
    'oobe_ota_check_failure_suggest_reboot_qzv_bullet_0',
    'oobe_ota_check_failure_suggest_reboot_qzv_bullet_1',
    'oobe_ota_check_failure_suggest_reboot_qzv_bullet_2',
  ],
});

export const getChargingRebootBottomSheet = listByVariant({
  rossel: [
    'oobe_charging_bottom_sheet_list_1',
    'oobe_charging_bottom_sheet_list_2',
    'oobe_charging_bottom_sheet_list_3',
    'oobe_charging_bottom_sheet_list_4_rossel',
  ],
  qzv: [
    'oobe_charging_bottom_sheet_list_1',
    'oobe_charging_bottom_sheet_list_2',
    'oobe_charging_bottom_sheet_list_3_qzv',
  ],
});

export const getFactoryResetSteps = listByVariant({
  rossel: [
    'oobe_factory_reset_rossel_bullet_0',
    'oobe_factory_reset_rossel_bullet_1',
    'oobe_factory_reset_last_bullet',
  ],
  qzv: [
    'oobe_factory_reset_qzv_bullet_0',
    'oobe_factory_reset_qzv_bullet_1',
    'oobe_factory_reset_last_bullet',
  ],
});
