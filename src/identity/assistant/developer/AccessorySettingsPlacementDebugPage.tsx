import { parseTypesafeSettingsMenuManifest } from '#settings/framework';
import { SettingSection } from '#ui/lists';
import { RivuzeAccessoryRefreshControl, RivuzeNavigationScrollingChildPage } from '#ui/pages';

const Menu = parseTypesafeSettingsMenuManifest({
  SettingsMain: [
    'OrvelSettingsQzvWidget',
    'OrvelSettingsRosselWidget',
    'OrvelSettingsDevicePlaceholderWidget',
  ],
}).forPageId('SettingsMain');

/** The main settings page's device slots by themselves, also where that page shows cards. */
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
