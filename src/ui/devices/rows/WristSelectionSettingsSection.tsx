import { useUserProfileData } from '#platform/persons';
import { IcoHandLeftSettings, IcoHandRightSettings } from '#ui/icons';
import { platformLocalization } from '#ui/strings';

import { iconSize, SettingsCardRow } from './SettingsCardRow';

/** The setting for the wrist. It's hidden while the profile has none. */
export function WristSelectionSettingsSection() {
  const { rosselWrist } = useUserProfileData().userProfile;
  if (!rosselWrist) return null;

  const { getString } = platformLocalization;
  const isLeft = rosselWrist === 'Left';
  const Hand = isLeft ? IcoHandLeftSettings : IcoHandRightSettings;

  return (
    <SettingsCardRow
      icon={<Hand {...iconSize} />}
      title={getString('settings_card_wrist_selection_title')}
    >
      {getString(`settings_card_wrist_selection_label_${isLeft ? 'left' : 'right'}`)}
    </SettingsCardRow>
  );
}
