import { isTextMessagesSettingEnabled, toggleTextMessagesSetting } from '#connectivity/settings';
import { useStoreSelector } from '#core/store';
import { RivuzeListItemToggle, SettingSection } from '#ui/lists';
import { RivuzeNavigationScrollingChildPage } from '#ui/pages';

import { MapStatus } from './status/MapStatus';
import { getString } from './strings';
import { useTextMessagesSetting } from './useTextMessagesSetting';

export default function TextMessagesPage() {
  const setting = useTextMessagesSetting();
  const band = useStoreSelector(({ common }) => common?.accessory.accessory);
  const isAway = useStoreSelector(
    ({ common }) => common?.accessory.accessoryStatus !== 'Connected',
  );

  // The switch on the page follows the band, so it moves back by itself if the band refuses.
  async function save() {
    await toggleTextMessagesSetting(setting, band);
    return true;
  }

  return (
    <RivuzeNavigationScrollingChildPage title={getString('settings_text_messages_title')}>
      <RivuzeListItemToggle
        name={getString('settings_text_messages_switch')}
        description={getString(
          isAway
            ? 'settings_text_messages_not_connected'
            : 'settings_text_messages_switch_description',
        )}
        value={isTextMessagesSettingEnabled(setting)}
        beforeValueChange={save}
        disabled={isAway}
        allowForceUpdates
      />
      <SettingSection title={getString('settings_text_messages_access_title')} usePadding>
        <MapStatus accessory={isAway ? null : band} />
      </SettingSection>
    </RivuzeNavigationScrollingChildPage>
  );
}
