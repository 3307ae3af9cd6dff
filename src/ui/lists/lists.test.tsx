import { fireEvent, render, screen } from '@testing-library/react';
import { expect, test, vi } from 'vitest';

import { IcoBluetooth } from '#ui/icons';
import {
  type BiometricRow,
  BulletPointsWithIndices,
  RivuzeBiometricList,
  RivuzeHealthDataMetricList,
  RivuzeHealthDataSessionAggregateList,
  RivuzeHealthDataSessionList,
  RivuzeListItem,
  RivuzeListItemToggle,
  RivuzeNotificationToggleCard,
  SettingSection,
  SettingSectionItem,
} from '#ui/lists';

const press = (name: string, role = 'button') => fireEvent.click(screen.getByRole(role, { name }));
const namesOf = (role: string) =>
  screen.queryAllByRole(role).map((one) => one.getAttribute('aria-label'));
const isOn = () => screen.getByRole('switch').getAttribute('aria-checked') === 'true';

test('a row is a button only with a handler, and its right button is one of its own', () => {
  const [open, forget] = [vi.fn(), vi.fn()];
  render(
    <>
      <RivuzeListItem name="Version" description="1.0" />
      <RivuzeListItem
        name="Home"
        onPress={open}
        rightButton={{ title: 'Forget', onPress: forget }}
      />
      <RivuzeListItem name="Office" onPress={open} rightButton={{ title: 'Join' }} />
    </>,
  );
  expect(namesOf('group')).toEqual(['Version, 1.0']);

  ['Home', 'Forget', 'Join'].forEach((name) => press(name));
  expect(open.mock.calls).toEqual([[], []]);
  expect(forget).toHaveBeenCalledOnce();
});

test('a settings row says its tag only while that is on; an empty title draws no header', () => {
  const row = { description: 'On', icon: IcoBluetooth, tagText: 'NEW', onPress: () => {} };
  render(
    <SettingSection title="">
      <SettingSectionItem {...row} name="Sharing" isTagEnabled />
      <SettingSectionItem {...row} name="Alarms" />
    </SettingSection>,
  );

  expect(namesOf('button')).toEqual(['Sharing, New, On', 'Alarms, On']);
  expect(screen.queryByRole('heading')).toBeNull();
});

test.each([
  { props: {}, ends: true, changes: [[true]] },
  { props: { beforeValueChange: () => false }, ends: false, changes: [] },
  { props: { allowForceUpdates: true }, ends: false, changes: [[true]] },
  { props: { disabled: true }, ends: false, changes: [] },
])('a toggle row with $props', ({ props, ends, changes }) => {
  const [onValueChange, onPressDescription] = [vi.fn(), vi.fn()];
  const handlers = { onValueChange, onPressDescription };
  render(<RivuzeListItemToggle name="Calls" description="Allow" {...handlers} {...props} />);
  press('Calls', 'switch');
  press('Allow', 'link');

  expect(isOn()).toBe(ends);
  expect(onValueChange.mock.calls).toEqual(changes);
  expect(onPressDescription).toHaveBeenCalledOnce();
});

test('the toggle card reports the wish and stays off; only a dismissible one has a cross', () => {
  const [onValueChange, onDismiss] = [vi.fn(), vi.fn()];
  const card = { title: 'Bedtime', message: 'Remind me', onValueChange, onDismiss };
  const { rerender } = render(<RivuzeNotificationToggleCard {...card} />);
  press('Bedtime', 'switch');
  press('Dismiss Bedtime');

  expect(onValueChange.mock.calls).toEqual([[true]]);
  expect(isOn()).toBe(false);
  expect(onDismiss).toHaveBeenCalledOnce();

  rerender(<RivuzeNotificationToggleCard {...card} dismissible={false} />);
  expect(namesOf('button')).toEqual([]);
});

const biometrics = (row: Partial<BiometricRow>, testID?: string) => (
  <RivuzeBiometricList
    headerTitle="Stages"
    testID={testID}
    itemProps={[{ title: 'Deep', biometricDataPairs: [{ value: '58', unit: 'min' }], ...row }]}
  />
);

test('a biometric list with equal rows is not drawn again, yet a press runs the newest', () => {
  const [yesterday, today] = [vi.fn(), vi.fn()];
  const { rerender } = render(biometrics({ onPress: yesterday }, 'first draw'));
  rerender(biometrics({ onPress: today }, 'second draw'));
  press('Deep, 58 min');

  expect(screen.queryByTestId('second draw')).toBeNull();
  expect(today).toHaveBeenCalledOnce();
  expect(yesterday).not.toHaveBeenCalled();
});

test('a biometric row follows its figures, and becomes a button when it gets a handler', () => {
  const { rerender } = render(biometrics({}));
  const row = {
    titleSuffix: 'avg',
    titleSuffixAccessibilityLabel: 'average',
    biometricDataPairs: [{ value: '--' }],
    secondBiometricDataPairs: [{ value: '12', unit: '%' }],
  };
  rerender(biometrics(row));
  expect(namesOf('group')).toEqual(['Deep, average, No data, 12 %']);

  rerender(biometrics({ ...row, onPress: () => {} }));
  expect(namesOf('button')).toHaveLength(1);
});

test('a metric without a value reads as missing', () => {
  render(<RivuzeHealthDataMetricList metrics={[{ id: 'a', title: 'Steps', value: '' }]} />);

  expect(screen.getByRole('group', { name: 'Steps, No data' }).textContent).toBe('Steps--');
  expect(screen.queryByRole('heading')).toBeNull();
});

test('sessions and their totals give their id back', () => {
  const onPress = vi.fn();
  render(
    <>
      <RivuzeHealthDataSessionList
        sessions={[{ id: 'one', onPress, sessionName: 'Run', sessionTimestamp: '7:30' }]}
      />
      <RivuzeHealthDataSessionAggregateList
        grandTotal={{ id: 'all', onPress, sessionCount: 3 }}
        sessionTotals={[
          { id: 'swims', onPress, sessionName: 'Swim', sessionCount: 0, sessionTimeTotal: '0 min' },
        ]}
      />
    </>,
  );
  ['7:30, Run', '3, All workouts', '0, Swim, 0 min'].forEach((name) => press(name));

  expect(onPress.mock.calls).toEqual([['one'], ['all'], ['swims']]);
});

test('steps are numbered from one', () => {
  render(<BulletPointsWithIndices bulletPoints={['Charge', 'Wear']} />);

  const steps = screen.getAllByRole('listitem').map((step) => step.textContent);
  expect(steps).toEqual(['1Charge', '2Wear']);
});
