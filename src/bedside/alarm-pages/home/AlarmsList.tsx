import { AlarmErrorModal } from '#bedside/alarm-form';
import { ErrorType, type Endpoint } from '#bedside/alarms';
import { RowList } from '#ui/lists';

import type { AlarmListItem } from './alarmListItems';
import { AlarmRow } from './AlarmRow';
import { useAlarmSwitch } from './useAlarmSwitch';

interface AlarmsListProps {
  endpoint: Endpoint;
  /** The rows in the order in which they are shown. */
  items: readonly AlarmListItem[];
  /** Called when a row was touched. */
  onSelect: (id: string) => void;
}

export function AlarmsList({ endpoint, items, onSelect }: AlarmsListProps) {
  const switches = useAlarmSwitch(endpoint);

  return (
    <>
      <RowList>
        {items.map((item) => (
          <AlarmRow
            key={item.id}
            item={item}
            isWaiting={switches.isWaiting(item.id)}
            onPress={() => onSelect(item.id)}
            onSwitch={(isOn) => switches.switchAlarm(item.originalAlarm, isOn)}
          />
        ))}
      </RowList>
      {switches.errorProperties && (
        <AlarmErrorModal
          isVisible={switches.isFailureShown}
          onCloseTouch={switches.closeFailure}
          alarmErrorProperties={switches.errorProperties}
          titleMap={{ [ErrorType.AlarmNotFound]: 'alarm_list_error_not_found_title' }}
          actionMap={{ [ErrorType.ScheduledTimeConflictWithReplace]: switches.replace }}
        />
      )}
    </>
  );
}
