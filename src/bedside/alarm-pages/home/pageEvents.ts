import { logInteraction, logSheetShown } from '#bedside/alarm-form';
import { alarmLocalization } from '#bedside/strings';
import { capitalizeOnlyFirstLetter } from '#ui/strings';

const { getString } = alarmLocalization;

const logPress = (objectName: string, objectValue: string, eventDescription: string) =>
  logInteraction({
    eventDescription,
    objectName,
    objectType: 'BUTTON',
    objectValue,
    horizontalContainerName: objectValue,
    eventAction: 'TAP',
    isSetting: '0',
  });

export function logDefaultSettings(): void {
  const label = getString('alarms_home_page_button_settings');
  const description = `User clicks on ${capitalizeOnlyFirstLetter(label)} button`;
  logPress('default-settings', label, description);
}

export function logCreateOpened(): void {
  const label = getString('alarms_home_page_button_add_alarm');
  logPress('add-alarm', label, `User clicks on ${label}`);
  logSheetShown({
    eventDescription: 'New Alarms Modal visible',
    objectName: 'new-alarm-modal-open',
    objectValue: getString('create_alarm_modal_title'),
  });
}

/** With the alarm's time: "7:05 AM". */
export function logEditOpened(time: string): void {
  logPress('edit-alarm', time, 'User selects alarm to edit');
  logSheetShown({
    eventDescription: 'Edit Alarms Modal visible',
    objectName: 'edit-alarm-modal-open',
    objectValue: getString('edit_alarm_modal_title'),
  });
}
