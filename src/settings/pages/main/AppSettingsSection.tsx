import { useIsCustomActivityWeeklyScoreGoalsEnabled } from '#activity';
import { navigate } from '#core/navigation';
import { RivuzeAccessoryCapabilityRestriction } from '#ui/devices';
import { IcoNotificationsSettings, IcoToneSettings } from '#ui/icons';
import { SettingSection, SettingSectionItem } from '#ui/lists';

import { getString as getNotificationsString } from '../notifications/strings';
import { useNotificationCounts } from '../notifications/useNotificationCounts';
import { ActivityGoalsRow, HeartRateBroadcastRow } from './manifestPieces';
import { getString } from './strings';

export function AppSettingsSection() {
  const hasActivityGoals = useIsCustomActivityWeeklyScoreGoalsEnabled();
  const counts = useNotificationCounts();

  return (
    <SettingSection title={getString('settings_section_title_app_settings')}>
      <SettingSectionItem
        name={getNotificationsString('notifications_setting_text')}
        description={getNotificationsString('notifications_description_text', counts)}
        icon={IcoNotificationsSettings}
        onPress={() => navigate('NotificationsPage')}
        testID="notificationsSettingsButton"
      />
      <RivuzeAccessoryCapabilityRestriction renderIfDeviceSupports="toneAnalysis">
        <SettingSectionItem
          name={getString('settings_tone')}
          description={getString('settings_tone_description')}
          icon={IcoToneSettings}
          onPress={() => navigate('VBMBandBatteryPage')}
          testID="toneSettingsButton"
        />
      </RivuzeAccessoryCapabilityRestriction>
      {hasActivityGoals && <ActivityGoalsRow />}
      <HeartRateBroadcastRow />
    </SettingSection>
  );
}
