import DateTimePicker from '@react-native-community/datetimepicker';
import { useCallback, useLayoutEffect, useRef } from 'react';

import type { NativeDateTimePickerProps } from './NativeDateTimePickerProps';
import { fromUtcMoment, toUtcMoment } from './wallClock';

export function NativeDateTimePicker({
  mode,
  value,
  minimum,
  maximum,
  onPick,
  onDismiss,
  display = 'spinner',
  ...rest
}: NativeDateTimePickerProps) {
  // Android's dialog starts over whenever it gets another handler.
  const latest = useRef({ onPick, onDismiss });
  useLayoutEffect(() => {
    latest.current = { onPick, onDismiss };
  });
  const pick = useCallback(
    (_: unknown, moment: Date) => latest.current.onPick(fromUtcMoment(moment, mode)),
    [mode],
  );
  const dismiss = useCallback(() => latest.current.onDismiss?.(), []);

  return (
    <DateTimePicker
      {...rest}
      mode={mode}
      display={display}
      timeZoneName="UTC"
      themeVariant="light"
      value={toUtcMoment(value, mode)}
      minimumDate={minimum ? toUtcMoment(minimum, mode) : undefined}
      maximumDate={maximum ? toUtcMoment(maximum, mode) : undefined}
      onValueChange={pick}
      onDismiss={dismiss}
    />
  );
}
