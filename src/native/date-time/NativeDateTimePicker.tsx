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
  // The handlers are kept in a ref, as Android's dialog starts again whenever it gets a new one.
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
