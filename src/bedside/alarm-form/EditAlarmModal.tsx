import { useState } from 'react';

import {
  findAlarm,
  isAlarmOn,
  operationsOf,
  useAlarmsRegistration,
  type DeviceAlarm,
} from '#bedside/alarms';
import type { AlarmConfiguration } from '#bedside/contract';
import { alarmLocalization } from '#bedside/strings';
import { inCapitals } from '#ui/strings';

import { AlarmModalFrame, type AlarmModalProps, type SavingState } from './AlarmModalFrame';
import { AlarmFormContent } from './form/AlarmFormContent';
import { getShownTime, toDraft } from './form/AlarmFormInput';
import { showAlarmActionToast } from './showAlarmActionToast';

const { getString } = alarmLocalization;

interface EditAlarmModalProps extends AlarmModalProps {
  /** The alarm with the extensions that waited for it on the phone. */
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
  const [draft] = useState(() => toDraft(alarm));
  const findNewest = () => findAlarm(registration, endpoint, alarmToken) ?? alarm;

  async function readNewest() {
    await operations.getDeviceAlarms(endpoint);
    return toDraft(findNewest());
  }

  async function save(configuration: AlarmConfiguration, isToRing: boolean) {
    const isOn = isToRing || isAlarmOn(findNewest());
    const saved = await operations.updateDeviceAlarmConfiguration(
      endpoint,
      alarmToken,
      configuration,
    );
    // An alarm that had rung before shows as off, though its status may say "ON". It stays off.
    if (isAlarmOn(saved) === isOn) return;
    await operations.updateDeviceAlarmStatus(endpoint, alarmToken, isOn);
  }

  return (
    <AlarmFormContent
      {...props}
      draft={draft}
      edited={alarm}
      readNewest={readNewest}
      alarmOperationType="edit-alarm"
      submitTitle={inCapitals(getString('edit_alarm_modal_submit_button_title'))}
      submitEvent="update-old-alarm"
      spinnerText={inCapitals(getString('edit_alarm_spinner_text'))}
      save={save}
      replace={(conflicting, configuration) =>
        operations.replaceWithUpdatedAlarmConfigThunk(
          endpoint,
          conflicting,
          alarmToken,
          configuration,
        )
      }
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
