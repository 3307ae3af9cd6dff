import { DateTime, FixedOffsetZone } from 'luxon';

import { isAndroid } from '#native';

import { SystemPicker, type SystemPickerBaseProps } from './SystemPicker';

interface RivuzeDatePickerProps extends SystemPickerBaseProps {
  /** Today, unless given. */
  selectedDate?: Date;
  minDate?: Date;
  maxDate?: Date;
  /** Android gives the day's midnight on the phone; iOS keeps the time of `selectedDate`. */
  onDateSelected: (date: Date) => void;
  /** Android only. */
  onDismiss?: (result: { action: 'dismissedAction' }) => void;
  /** iOS only: the zone in which dates are read. UTC unless given; Android takes the phone's. */
  timeZoneOffsetInMinutes?: number;
}

/** The system's own date picker: a dialog on Android, wheels in the page on iOS. */
export function RivuzeDatePicker({
  selectedDate,
  minDate,
  maxDate,
  onDateSelected,
  onDismiss,
  timeZoneOffsetInMinutes = 0,
  ...baseProps
}: RivuzeDatePickerProps) {
  const zone = isAndroid() ? undefined : FixedOffsetZone.instance(timeZoneOffsetInMinutes);

  function read(date: Date | undefined) {
    const time = date && DateTime.fromJSDate(date, { zone });
    return time?.isValid ? time : undefined;
  }

  const selected = read(selectedDate) ?? DateTime.now().setZone(zone);

  function pick(isoDate: string) {
    const midnight = DateTime.fromISO(isoDate, { zone });
    const { year, month, day } = midnight;
    onDateSelected((isAndroid() ? midnight : selected.set({ year, month, day })).toJSDate());
  }

  return (
    <SystemPicker
      {...baseProps}
      choice={{
        mode: 'date',
        value: selected.toISODate() ?? '',
        minimum: read(minDate)?.toISODate(),
        maximum: read(maxDate)?.toISODate(),
        onPick: pick,
        onDismiss: () => onDismiss?.({ action: 'dismissedAction' }),
      }}
    />
  );
}
