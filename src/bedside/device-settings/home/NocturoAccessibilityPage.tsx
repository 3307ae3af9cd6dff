import { SETTING_KEY_MAP, TAG } from '#bedside/device';
import { bedsideLocalization } from '#bedside/strings';
import { usePageParams } from '#core/navigation';
import { createLogger } from '#platform/utilities';
import { RivuzeListItemToggle } from '#ui/lists';
import { RivuzeNavigationScrollingChildPage } from '#ui/pages';

import { SettingsFailureSheet } from '../values/SettingsFailureSheet';
import { settingsOfDevice, useKnownSettings } from '../values/settingsOfDevice';

const { getString } = bedsideLocalization;
const { AUDIO_ACCESSIBILITY_TOGGLE } = SETTING_KEY_MAP;
const log = createLogger(TAG);

/** The setting that shows the voice assistant's speech as text. */
export default function NocturoAccessibilityPage() {
  const { deviceIdentifier } = usePageParams<'NocturoAccessibilityPage'>();
  const captions = useKnownSettings(deviceIdentifier).values[AUDIO_ACCESSIBILITY_TOGGLE];

  function toggle(isOn: boolean) {
    log.info('Pressed captions toggle');
    const { change } = settingsOfDevice(deviceIdentifier);
    void change(AUDIO_ACCESSIBILITY_TOGGLE, isOn ? 'ENABLED' : 'DISABLED');
  }

  return (
    <RivuzeNavigationScrollingChildPage title={getString('settings_page_accessibility_text')}>
      <RivuzeListItemToggle
        name={getString('settings_accessibility_page_captions_title')}
        description={getString('settings_accessibility_page_captions_description')}
        isFlexibleHeight
        value={captions === 'ENABLED'}
        onValueChange={toggle}
        allowForceUpdates
        disabled={captions === undefined}
      />
      <SettingsFailureSheet deviceAccountId={deviceIdentifier} />
    </RivuzeNavigationScrollingChildPage>
  );
}
