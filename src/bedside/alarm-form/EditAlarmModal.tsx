import { useState } from 'react';

import {
  getAlarmsFromStore,
  isAlarmOn,
  operationsOf,
  useAlarmsRegistration,
  type DeviceAlarm,
} from '#bedside/alarms';
import type { AlarmConfiguration } from '#bedside/contract';
import { alarmLocalization } from '#bedside/strings';
import { inCapitals } from '#ui/strings';

import { AlarmModalFrame, type AlarmModalProps, type SavingState } from './AlarmModalFrame';
import { takePlaceOf } from './conflicts';
import { AlarmFormContent } from './form/AlarmFormContent';
import { getShownTime, toDraft } from './form/AlarmFormInput';
import { showAlarmActionToast } from './showAlarmActionToast';

const { getString } = alarmLocalization;

interface EditAlarmModalProps extends AlarmModalProps {
  /** With the extensions that waited for it. */
  alarm: DeviceAlarm;
}

export function EditAlarmModal(props: EditAlarmModalProps) {
  return (
    <AlarmModalFrame {...props} title={inCapitals(getString('edit_alarm_modal_title'))}>
      {(saving) => <StoredAlarm key={props.alarm.alarmToken} {...props} {...saving} />}
    </AlarmModalFrame>
  );
}

function StoredAlarm({ alarm, ...props }: EditAlarmModalProps & SavingState) {
  const { endpoint, onCloseTouch } = props;
  const { alarmToken } = alarm;
  const registration = useAlarmsRegistration();
  const operations = operationsOf(registration);
  const [opened] = useState(() => ({ draft: toDraft(alarm), wasOn: isAlarmOn(alarm) }));

  async function save(configuration: AlarmConfiguration) {
    const saved = await operations.updateDeviceAlarmConfiguration(
      endpoint,
      alarmToken,
      configuration,
    );
    // A one-off alarm that has rung shows as off, though its status may say "ON". At its new time it
    // would ring. And one that has rung while the form was open wouldn't.
    if (isAlarmOn(saved) === opened.wasOn) return;
    await operations.updateDeviceAlarmStatus(endpoint, alarmToken, opened.wasOn);
  }

  function replace(conflicting: DeviceAlarm, configuration: AlarmConfiguration) {
    const newest = getAlarmsFromStore(registration, endpoint).find(
      (one) => one.alarmToken === alarmToken,
    );
    // It has rung while the form was open.
    if (newest?.status === 'OFF') {
      return takePlaceOf(registration, endpoint, conflicting, newest, configuration);
    }
    return operations.replaceWithUpdatedAlarmConfigThunk(
      endpoint,
      conflicting,
      alarmToken,
      configuration,
    );
  }

  return (
    <AlarmFormContent
      {...props}
      draft={opened.draft}
      edited={alarm}
      alarmOperationType="edit-alarm"
      submitTitle={inCapitals(getString('edit_alarm_modal_submit_button_title'))}
      submitEvent="update-old-alarm"
      spinnerText={inCapitals(getString('edit_alarm_spinner_text'))}
      save={save}
      replace={replace}
      onSaved={(dateTime) => {
        showAlarmActionToast('update', dateTime);
        onCloseTouch();
      }}
      onClose={onCloseTouch}
      deleteAlarm={async () => {
        await operations.deleteDeviceAlarm(endpoint, alarmToken);
        showAlarmActionToast('delete', getShownTime(alarm));
        onCloseTouch();
      }}
    />
  );
}
