import { useState } from 'react';

import { formatToDateStringFormat, getCurrentDateTime, toPickerDate } from '#bedside/alarms';
import { alarmLocalization } from '#bedside/strings';
import { IcoCalendar } from '#ui/icons';
import { RowLine } from '#ui/lists';
import { RivuzeDatePicker } from '#ui/pickers';
import { rivuzeColorsV2 } from '#ui/tokens';

import { FormRow } from '../parts/FormRow';
import { RowLink } from '../parts/RowLink';
import { closeDialog, PickerSheet } from './PickerSheet';
import type { AlarmForm } from './useAlarmForm';
import { MOST_DAYS_AHEAD } from './validation';

const { getString } = alarmLocalization;

/** The row for the day of an alarm that rings once. */
export function DateRow({ form }: { form: AlarmForm }) {
  const [isOpen, setIsOpen] = useState(false);
  const title = getString('alarm_form_select_date_modal_title');
  const { dateTime } = form.input;
  const today = getCurrentDateTime(dateTime.zone);
  const close = () => setIsOpen(false);

  return (
    <>
      <FormRow
        icon={<IcoCalendar color={rivuzeColorsV2.brand700} />}
        title={getString('alarm_form_date_title')}
        description={
          <RowLink
            name={title}
            text={formatToDateStringFormat(dateTime)}
            onPress={() => setIsOpen(true)}
          />
        }
      />
      <RowLine />
      <PickerSheet isOpen={isOpen} onClose={close} title={title}>
        <RivuzeDatePicker
          accessibilityLabel={title}
          selectedDate={toPickerDate(dateTime)}
          minDate={toPickerDate(today)}
          maxDate={toPickerDate(today.plus({ days: MOST_DAYS_AHEAD }))}
          onDateSelected={(date) => {
            form.pickDay(date);
            closeDialog(close);
          }}
          onDismiss={close}
        />
      </PickerSheet>
    </>
  );
}
