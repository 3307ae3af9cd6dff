import {
  getNocturoPositionReminderSettingValue,
  isOrvelSolvy,
  nocturoNotificationSettingsCountBehaviorSubject as counts,
  TAG,
  togglePositionReminder,
  turnOffPositionReminder,
} from '#bedside/device';
import { bedsideLocalization } from '#bedside/strings';
import { NativeNotifications } from '#platform/notifications';
import { createLogger, describeError } from '#platform/utilities';
import {
  SettingHeaderWidget,
  ToggleWidget,
  type StoreNocturoSettingsAction,
} from '#settings/framework';

const SETTING = 'NocturoPositionReminder';

const { getString } = bedsideLocalization;
const log = createLogger(TAG);

/** Stores the change of one of the bedside device's notification toggles. */
export async function storeNocturoSettings({ data }: StoreNocturoSettingsAction): Promise<void> {
  if (data.key !== SETTING) return;
  try {
    await togglePositionReminder();
  } finally {
    counts.next();
  }
}

async function turnOff(): Promise<void> {
  try {
    await turnOffPositionReminder();
    counts.next();
  } catch (error) {
    log.error(`The position reminder stays on: ${describeError(error)}`);
  }
}

/** The device's section in the notification settings. */
export async function deviceStatusPlacementCallback() {
  // If people allow notifications later, an old reminder must not come back.
  const status = await NativeNotifications.getNotificationAuthorizationStatus();
  if (status === 'Denied') void turnOff();
  if (!(await isOrvelSolvy())) return [];

  // This waits for changes that are under way.
  const value = await getNocturoPositionReminderSettingValue();
  return [
    SettingHeaderWidget.createPlacement({
      key: 'DeviceStatusKey',
      title: getString('device_status_section_title'),
    }),
    ToggleWidget.createPlacement({
      key: 'positionReminderNotificationSettingKey',
      name: getString('position_reminder_notification_setting_title'),
      description: getString('position_reminder_notification_setting_description'),
      value,
      toggleActions: [{ type: 'StoreNocturoSettings', data: { key: SETTING, value } }],
    }),
  ];
}
