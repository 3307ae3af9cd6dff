import { parseTypesafeSettingsMenuManifest } from '#settings/framework';

const DEMO_SLOTS = [
  'DemoBasicSlot',
  'DemoSettingsSectionSlot',
  'DemoNavSectionSlot',
  'DemoDeviceCardSlot',
  'DemoBehaviorsSlot',
  'DemoToggleSlot',
  'DemoBannerSlot',
  'DemoTriggerRefreshSlot',
  'DemoSelfServiceSlot',
] as const;

export type DemoSlot = (typeof DEMO_SLOTS)[number];

export const DemoMenu = parseTypesafeSettingsMenuManifest({
  SettingsDebugPage: DEMO_SLOTS,
}).forPageId('SettingsDebugPage');
