import { EVENT_VALUE_OFF, EVENT_VALUE_ON } from '#bedside/alarms';

import { logInteraction } from '../parts/formEvents';

/** Logs that the person has used the switch of this row. */
export const logToggle = (objectName: string, name: string, isOn: boolean): void =>
  logInteraction({
    eventDescription: `User toggles ${name}`,
    objectName,
    objectType: 'TOGGLE',
    objectValue: isOn ? EVENT_VALUE_OFF : EVENT_VALUE_ON,
    horizontalContainerName: name,
    eventAction: isOn ? EVENT_VALUE_ON : EVENT_VALUE_OFF,
    isSetting: '1',
  });
