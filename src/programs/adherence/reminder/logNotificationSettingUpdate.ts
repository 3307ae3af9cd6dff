import { labDomainDynamicLogEvent } from '#programs/base';

export function logNotificationSettingUpdate(
  isEnabled: boolean,
  hour: number,
  minute: number,
  contentId: string,
  contentVersionId: string,
): void {
  const value = isEnabled ? 'ON' : 'OFF';
  const both = {
    objectName: 'labs_update_adherence_reminder_settings',
    objectValue: value,
    objectType: 'TOGGLE',
    horizontalContainerName: 'Program reminder',
    verticalContainerName: 'SETUP',
    contentId,
    contentVersionId,
  };
  void labDomainDynamicLogEvent('IMPRESSION', {
    ...both,
    isPressable: '1',
    isVisible: '1',
    adherenceReminderEnabled: String(isEnabled),
    hourSetting: String(hour),
    minuteSetting: String(minute),
  });
  void labDomainDynamicLogEvent('INTERACTION', { ...both, eventAction: value, isSetting: '1' });
}
