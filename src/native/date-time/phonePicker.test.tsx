import { render } from '@testing-library/react';
import { DateTime } from 'luxon';
import { expect, test, vi } from 'vitest';

import { simulatedPhone } from '#simulator/phone';

// The full file name imports the phone's version. Otherwise tests use the browser's.
import { NativeDateTimePicker } from './NativeDateTimePicker.tsx';

interface LibraryProps {
  value: Date;
  timeZoneName?: string;
  onValueChange: (event: unknown, date: Date) => void;
  onDismiss?: () => void;
}

const library = vi.hoisted(() => ({ props: undefined as LibraryProps | undefined }));
vi.mock('@react-native-community/datetimepicker', () => ({
  default(props: LibraryProps) {
    library.props = props;
    return null;
  },
}));

const { clock, platform } = simulatedPhone;

test.each([
  ['android', 1],
  ['ios', 0],
] as const)('on %s the end of an edit dismisses the picker %d times', (system, times) => {
  platform.set(system);
  const onDismiss = vi.fn();
  render(<NativeDateTimePicker mode="time" value="07:00" onPick={vi.fn()} onDismiss={onDismiss} />);
  library.props?.onDismiss?.();
  expect(onDismiss).toHaveBeenCalledTimes(times);
});

test.each([
  ['date', '2025-03-09', 'today'],
  ['datetime', '2025-03-09T21:30', 'today'],
  // This night skips it.
  ['time', '02:30', undefined],
] as const)('the %s %s is shown as what it is, and comes back so', (mode, value, day) => {
  clock.setTimeZone('America/New_York');
  clock.set('2025-03-09T21:30');
  const onPick = vi.fn();
  render(<NativeDateTimePicker {...{ mode, value, onPick }} />);

  const { props } = library;
  if (!props) throw new Error('There is no picker.');
  const zone = props.timeZoneName;
  const shown = DateTime.fromJSDate(props.value, { zone });
  const isToday = shown.hasSame(DateTime.now().setZone(zone), 'day');
  expect([shown.toISO()?.includes(value), isToday]).toEqual([true, day === 'today']);

  props.onValueChange({}, props.value);
  expect(onPick.mock.calls).toEqual([[value]]);
});
