import { DateTime } from 'luxon';
import { StyleSheet } from 'react-native';

import { activityLocalization } from '#activity/strings';
import { NativeDateTimePicker } from '#native/date-time';
import { RivuzeDatePicker, RivuzeTimePicker } from '#ui/pickers';
import { RivuzeBottomSheet } from '#ui/sheets';

import type { SessionForm } from '../form/useSessionForm';
import { ActivityTypePicker } from './ActivityTypePicker';
import { TotalTimeWheels } from './TotalTimeWheels';
import { WheelSheet } from './WheelSheet';

const { getString } = activityLocalization;

const toWallClock = (time: DateTime) =>
  time.startOf('minute').toISO({ includeOffset: false, suppressSeconds: true }) ?? '';

/** The pickers and messages that the form's rows open. */
export function Pickers({ form }: { form: SessionForm }) {
  const { sheet, pick, closeSheet } = form;
  const { activityType, activityStartTime: start, activityTotalTime } = form.entries;

  function pickDay(date: Date) {
    const { year, month, day } = DateTime.fromJSDate(date);
    pick({ activityStartTime: start.set({ year, month, day }) });
  }

  return (
    <>
      <RivuzeBottomSheet
        visible={sheet === 'ActivityType'}
        title={getString('new_activity_type')}
        onCloseTouch={closeSheet}
        contentContainerStyleOverride={styles.list}
      >
        <ActivityTypePicker
          activitySelected={activityType}
          inErrorState={form.noActivitySelectedErrorVisible}
          onItemSelected={(type) => pick({ activityType: type })}
        />
      </RivuzeBottomSheet>

      <WheelSheet
        visible={sheet === 'ActivityTotalTime'}
        title={getString('new_activity_total_time')}
        value={activityTotalTime}
        onDone={(total) => pick({ activityTotalTime: total })}
        onClose={closeSheet}
      >
        {(total, setTotal) => <TotalTimeWheels total={total} onChange={setTotal} />}
      </WheelSheet>

      <WheelSheet
        visible={sheet === 'ActivityDateTimeIOS'}
        title={getString('new_activity_date_time')}
        value={start}
        onDone={(time) => pick({ activityStartTime: time })}
        onClose={closeSheet}
      >
        {(time, setTime) => (
          <NativeDateTimePicker
            mode="datetime"
            value={toWallClock(time)}
            maximum={toWallClock(DateTime.now())}
            onPick={(picked) => setTime(DateTime.fromISO(picked))}
          />
        )}
      </WheelSheet>

      {sheet === 'ActivityDate' && (
        <RivuzeDatePicker
          selectedDate={start.toJSDate()}
          maxDate={DateTime.now().toJSDate()}
          onDateSelected={pickDay}
          onDismiss={closeSheet}
        />
      )}
      {sheet === 'ActivityTime' && (
        <RivuzeTimePicker
          hour={start.hour}
          minute={start.minute}
          onTimeSelected={(time) => pick({ activityStartTime: start.set(time).startOf('minute') })}
          onDismiss={closeSheet}
        />
      )}
    </>
  );
}

const styles = StyleSheet.create({ list: { paddingTop: 0 } });
