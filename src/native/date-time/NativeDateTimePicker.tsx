import DateTimePicker from '@react-native-community/datetimepicker';
import { useCallback, useLayoutEffect, useRef } from 'react';

import { isAndroid } from '#native';

import type { NativeDateTimePickerProps } from './NativeDateTimePickerProps';
import { fromMoment, toMoment, zoneOf } from './wallClock';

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
      timeZoneName={zoneOf(mode)}
      themeVariant="light"
      value={toMoment(value, mode)}
      minimumDate={minimum ? toMoment(minimum, mode) : undefined}
      maximumDate={maximum ? toMoment(maximum, mode) : undefined}
      onValueChange={pick}
      // iOS also calls this when people have typed a time, which a tap on the wheels lets them do.
      onDismiss={isAndroid() ? dismiss : undefined}
    />
  );
}
