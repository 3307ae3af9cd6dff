import { useState } from 'react';

import {
  createDateTimeFromISOString,
  operationsOf,
  useAlarmsRegistration,
  useDeviceTimeZone,
  type Endpoint,
} from '#bedside/alarms';
import type { AlarmConfiguration } from '#bedside/contract';
import { alarmLocalization } from '#bedside/strings';
import { inCapitals } from '#ui/strings';

import { AlarmModalFrame, type AlarmModalProps, type SavingState } from './AlarmModalFrame';
import { AlarmFormContent } from './form/AlarmFormContent';
import type { AlarmDraft } from './form/AlarmFormInput';
import { showAlarmActionToast } from './showAlarmActionToast';

const { getString } = alarmLocalization;

interface CreateAlarmModalProps extends AlarmModalProps {
  /** The values with which the form starts. Its time is read on the device's clock. */
  initialInput: AlarmConfiguration;
  /** Saves the alarm. By default it's added to the store, but the set-up only remembers it. */
  createAlarm?: (endpoint: Endpoint, configuration: AlarmConfiguration) => Promise<unknown>;
  /** Called with what has to follow after the alarm is saved, for callers that save it later. */
  postpone?: (followUp: () => Promise<void>) => void;
  title?: string;
  /** Whether to show a toast after saving. It's on by default. */
  showToast?: boolean;
}

export function CreateAlarmModal(props: CreateAlarmModalProps) {
  const { title = inCapitals(getString('create_alarm_modal_title')) } = props;
  return (
    <AlarmModalFrame {...props} title={title}>
      {(saving) => <NewAlarm {...props} {...saving} />}
    </AlarmModalFrame>
  );
}

function useDraft(endpoint: Endpoint, configuration: AlarmConfiguration): AlarmDraft {
  const zone = useDeviceTimeZone(endpoint);
  const { scheduledTime, recurrence } = configuration.trigger;
  const [draft] = useState(() => ({
    configuration,
    schedule: { dateTime: createDateTimeFromISOString(scheduledTime, zone), recurrence },
  }));
  return draft;
}

function NewAlarm(props: CreateAlarmModalProps & SavingState) {
  const { endpoint, createAlarm, showToast = true, onCloseTouch } = props;
  const { createDeviceAlarm, replaceWithNewAlarm } = operationsOf(useAlarmsRegistration());
  const draft = useDraft(endpoint, props.initialInput);

  return (
    <AlarmFormContent
      {...props}
      draft={draft}
      alarmOperationType="create-alarm"
      submitTitle={inCapitals(getString('save_button_title'))}
      submitEvent="save-new-alarm"
      spinnerText={inCapitals(getString('create_alarm_spinner_text'))}
      save={(configuration) => (createAlarm ?? createDeviceAlarm)(endpoint, configuration)}
      replace={
        createAlarm
          ? undefined
          : (conflicting, configuration) =>
              replaceWithNewAlarm(endpoint, conflicting, configuration)
      }
      onSaved={(dateTime) => {
        if (showToast) showAlarmActionToast('create', dateTime);
        onCloseTouch();
      }}
      onClose={onCloseTouch}
    />
  );
}
