import Repeat from 'lucide-react-native/icons/repeat';
import { useState } from 'react';

import { alarmRecurrenceToString } from '#bedside/alarms';
import { alarmLocalization } from '#bedside/strings';
import { RivuzeToggleSwitch } from '#ui/buttons';
import { wrapSvgWithColor } from '#ui/icons';
import { RowLine } from '#ui/lists';
import { rivuzeColorsV2 } from '#ui/tokens';

import { logSheetShown } from '../parts/formEvents';
import { FormRow } from '../parts/FormRow';
import { RowLink } from '../parts/RowLink';
import { logToggle } from './logToggle';
import { RepeatDaysSheet } from './RepeatDaysSheet';
import type { AlarmForm } from './useAlarmForm';

const { getString } = alarmLocalization;

const IconRepeat = wrapSvgWithColor(Repeat, rivuzeColorsV2.brand700);

const title = getString('alarm_form_recurrence_title');

interface RepeatRowProps {
  form: AlarmForm;
  alarmOperationType: string;
}

/** The row that shows whether the alarm repeats, and on which days. */
export function RepeatRow({ form, alarmOperationType }: RepeatRowProps) {
  const [isOpen, setIsOpen] = useState(false);
  const { recurrence } = form.input;
  const schedule = alarmRecurrenceToString(recurrence);

  function open() {
    logSheetShown({
      eventDescription: 'Alarm Repeat Modal shown',
      objectName: `${alarmOperationType}-edit-repeat-modal-open`,
      objectValue: title,
    });
    setIsOpen(true);
  }

  return (
    <>
      <FormRow
        icon={<IconRepeat />}
        title={title}
        description={
          !!schedule && (
            <RowLink
              name={getString('alarm_form_recurrence_by_day_modal_title')}
              text={schedule}
              onPress={open}
            />
          )
        }
      >
        <RivuzeToggleSwitch
          accessibilityLabel={title}
          value={recurrence !== undefined}
          allowForceUpdates
          onValueChange={(isOn) => {
            logToggle(`${alarmOperationType}-repeat-toggle`, title, isOn);
            // The switch turns on after a day is selected.
            if (isOn && !form.canRepeatAsBefore) open();
            else form.switchRepeating(isOn);
          }}
        />
      </FormRow>
      <RowLine />
      <RepeatDaysSheet
        isOpen={isOpen}
        onClose={() => setIsOpen(false)}
        recurrence={recurrence}
        onChange={form.repeat}
        alarmOperationType={alarmOperationType}
      />
    </>
  );
}
