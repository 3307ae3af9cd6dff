/*
 * Shows three device slots of the SettingsMain page under one section title, on a scrolling page
 * with the accessory refresh control. The menu built from the manifest wraps the section, and its
 * own Slot component is what places each name.
 */
import { parseTypesafeSettingsMenuManifest } from '#settings/framework';
import { SettingSection } from '#ui/lists';
import { RivuzeAccessoryRefreshControl, RivuzeNavigationScrollingChildPage } from '#ui/pages';

/**
 * The names here are the ones the slots below use, though the page places the device placeholder
 * first.
 */
const Menu = parseTypesafeSettingsMenuManifest({
  SettingsMain: [
    'OrvelSettingsQzvWidget',
    'OrvelSettingsRosselWidget',
    'OrvelSettingsDevicePlaceholderWidget',
  ],
}).forPageId('SettingsMain');

/**
 * Shows the device slots of the main settings page by themselves, even when that page shows cards
 * instead.
 */
export default function AccessorySettingsPlacementDebugPage() {
  return (
    <RivuzeNavigationScrollingChildPage
      title="Settings"
      refreshControl={<RivuzeAccessoryRefreshControl />}
    >
      <Menu>
        <SettingSection title="Text Widget">
          <Menu.Slot slotName="OrvelSettingsDevicePlaceholderWidget" />
          <Menu.Slot slotName="OrvelSettingsQzvWidget" />
          <Menu.Slot slotName="OrvelSettingsRosselWidget" />
        </SettingSection>
      </Menu>
    </RivuzeNavigationScrollingChildPage>
  );
}
