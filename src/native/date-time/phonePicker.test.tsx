import { render } from '@testing-library/react';
import { expect, test, vi } from 'vitest';

import { simulatedPhone } from '#simulator/phone';

// With its ending, as tests take the browser's variant otherwise.
import { NativeDateTimePicker } from './NativeDateTimePicker.tsx';

interface LibraryProps {
  value?: Date;
  timeZoneName?: string;
  onDismiss?: () => void;
}

const library = vi.hoisted(() => ({ props: {} as LibraryProps }));
vi.mock('@react-native-community/datetimepicker', () => ({
  default(props: LibraryProps) {
    library.props = props;
    return null;
  },
}));

test.each([
  ['android', 1],
  ['ios', 0],
] as const)('on %s the end of an edit dismisses the picker %d times', (platform, times) => {
  simulatedPhone.platform.set(platform);
  const onDismiss = vi.fn();
  render(<NativeDateTimePicker mode="time" value="07:00" onPick={vi.fn()} onDismiss={onDismiss} />);
  library.props.onDismiss?.();
  expect(onDismiss).toHaveBeenCalledTimes(times);
});

test('wheels with days are in the zone of the phone, whose day iOS calls "Today"', () => {
  simulatedPhone.platform.set('ios');
  render(<NativeDateTimePicker mode="datetime" value="2025-06-13T23:30" onPick={vi.fn()} />);
  const zone = library.props.timeZoneName;
  const day = library.props.value?.toLocaleDateString('en-CA', { timeZone: zone });
  expect([day, zone]).toEqual(['2025-06-13', undefined]);
});
