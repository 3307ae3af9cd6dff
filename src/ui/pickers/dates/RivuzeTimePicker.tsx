import { SystemPicker, type SystemPickerBaseProps } from './SystemPicker';

/** A time on a clock, without a day or a zone. */
export interface TimeOfDay {
  /** The hour, from 0 to 23. */
  hour: number;
  minute: number;
}

interface RivuzeTimePickerProps extends TimeOfDay, SystemPickerBaseProps {
  onTimeSelected: (time: TimeOfDay) => void;
  /** Called when the dialog is closed. Android only. */
  onDismiss?: () => void;
}

const twoDigits = (value: number) => String(value).padStart(2, '0');

/** The system's own time picker: a dialog on Android, wheels in the page on iOS. */
export function RivuzeTimePicker({
  hour,
  minute,
  onTimeSelected,
  onDismiss,
  ...baseProps
}: RivuzeTimePickerProps) {
  return (
    <SystemPicker
      {...baseProps}
      choice={{
        mode: 'time',
        value: `${twoDigits(hour)}:${twoDigits(minute)}`,
        onPick: (time) =>
          onTimeSelected({ hour: Number(time.slice(0, 2)), minute: Number(time.slice(3, 5)) }),
        onDismiss,
      }}
    />
  );
}
