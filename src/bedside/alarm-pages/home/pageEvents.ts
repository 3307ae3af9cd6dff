import { logInteraction, logSheetShown } from '#bedside/alarm-form';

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
  logPress('default-settings', 'DEFAULT SETTINGS', 'User clicks on Default settings button');
}

export function logCreateOpened(): void {
  logPress('add-alarm', 'ADD ALARM', 'User clicks on ADD ALARM');
  logSheetShown({
    eventDescription: 'New Alarms Modal visible',
    objectName: 'new-alarm-modal-open',
    objectValue: 'ADD ALARM',
  });
}

/** Logs that an alarm was opened, with its time: "7:05 AM". */
export function logEditOpened(time: string): void {
  logPress('edit-alarm', time, 'User selects alarm to edit');
  logSheetShown({
    eventDescription: 'Edit Alarms Modal visible',
    objectName: 'edit-alarm-modal-open',
    objectValue: 'EDIT ALARM',
  });
}
