import { DateTime, FixedOffsetZone } from 'luxon';

import { isAndroid } from '#native';

import { SystemPicker, type SystemPickerBaseProps } from './SystemPicker';

interface RivuzeDatePickerProps extends SystemPickerBaseProps {
  /** The selected date. By default, it's today. */
  selectedDate?: Date;
  minDate?: Date;
  maxDate?: Date;
  /**
   * Called with the chosen date. Android returns the day's midnight on the phone, while iOS keeps
   * the time of `selectedDate`.
   */
  onDateSelected: (date: Date) => void;
  /** Called when the dialog is closed. Android only. */
  onDismiss?: (result: { action: 'dismissedAction' }) => void;
  /** The zone in which dates are read. iOS only, with UTC by default; Android uses the phone's. */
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
