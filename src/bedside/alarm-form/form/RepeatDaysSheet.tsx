import { EVENT_VALUE_OFF, EVENT_VALUE_ON } from '#bedside/alarms';
import type { AlarmRecurrence } from '#bedside/contract';
import { alarmLocalization } from '#bedside/strings';
import { RivuzeListItemToggle, RowList } from '#ui/lists';
import { RivuzeDefaultButton } from '#ui/second-generation';
import { RivuzeBottomSheet } from '#ui/sheets';

import { logInteraction } from '../parts/formEvents';
import { daysOf, repeatDays, switchDay } from './repeatDays';

const { getString } = alarmLocalization;

interface RepeatDaysSheetProps {
  isOpen: boolean;
  onClose: () => void;
  recurrence: AlarmRecurrence | undefined;
  onChange: (recurrence: AlarmRecurrence | undefined) => void;
  alarmOperationType: string;
}

/** The days on which the alarm rings. A touch takes effect at once. */
export function RepeatDaysSheet(props: RepeatDaysSheetProps) {
  const { recurrence, onChange, onClose, alarmOperationType } = props;
  const marked = daysOf(recurrence);

  return (
    <RivuzeBottomSheet
      visible={props.isOpen}
      onCloseTouch={onClose}
      title={getString('alarm_form_recurrence_by_day_modal_title')}
      contentContainerStyleOverride={{ padding: 0 }}
      footer={
        <RivuzeDefaultButton
          style="primary"
          title={getString('confirmation_button_text')}
          onPress={onClose}
        />
      }
    >
      <RowList>
        {repeatDays.map(({ code, label }) => {
          const isMarked = marked.includes(code);
          return (
            <RivuzeListItemToggle
              key={code}
              name={getString(label)}
              value={isMarked}
              allowForceUpdates
              onValueChange={() => {
                logInteraction({
                  eventDescription: 'User selects/unselects day',
                  objectName: `${alarmOperationType}-edit-repeat-select-day`,
                  objectType: 'TOGGLE',
                  objectValue: isMarked ? EVENT_VALUE_ON : EVENT_VALUE_OFF,
                  horizontalContainerName: getString(label),
                  eventAction: isMarked ? EVENT_VALUE_OFF : EVENT_VALUE_ON,
                  isSetting: '1',
                });
                onChange(switchDay(recurrence, code));
              }}
            />
          );
        })}
      </RowList>
    </RivuzeBottomSheet>
  );
}
