import DateTimePicker from '@react-native-community/datetimepicker';
import { useCallback, useLayoutEffect, useRef } from 'react';

import { isAndroid } from '#native';

import type { NativeDateTimePickerProps } from './NativeDateTimePickerProps';
import { fromMoment, toMoment } from './wallClock';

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
    (_: unknown, moment: Date) => latest.current.onPick(fromMoment(moment, mode)),
    [mode],
  );
  const dismiss = useCallback(() => latest.current.onDismiss?.(), []);

  return (
    <DateTimePicker
      {...rest}
      mode={mode}
      display={display}
      timeZoneName={mode === 'datetime' ? undefined : 'UTC'}
      themeVariant="light"
      value={toMoment(value, mode)}
      minimumDate={minimum ? toMoment(minimum, mode) : undefined}
      maximumDate={maximum ? toMoment(maximum, mode) : undefined}
      onValueChange={pick}
      // On iOS, this would come when somebody stops typing a time, which a touch on the wheels starts.
      onDismiss={isAndroid() ? dismiss : undefined}
    />
  );
}
