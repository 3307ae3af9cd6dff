import { act, fireEvent, renderHook, screen, waitFor } from '@testing-library/react';
import { beforeEach, describe, expect, test, vi } from 'vitest';

import {
  commonInit,
  commonManifestStore,
  dispatch,
  getState,
  initializeStatumFromManifests,
} from '#core/store';
import { ONE_SECOND_MS } from '#platform/utilities';
import { simulatedPhone } from '#simulator/phone';

import {
  ConstantValueBehavior,
  CustomCallbackBehavior,
  registerSettingsWidgets,
  ToggleWidget,
  ToggleWidgetV2,
  type ToggleAction,
  type ToggleHandlers,
} from '../..';
import { localSlot, press, show } from '../../framework.fixtures';
import { useOptimisticSwitch } from './useOptimisticSwitch';

const { analytics, storage } = simulatedPhone;

function position() {
  const toggle = screen.getByRole('switch');
  const side = toggle.getAttribute('aria-checked') === 'true' ? 'on' : 'off';
  return toggle.getAttribute('aria-busy') === 'true' ? `${side}, spinning` : side;
}

beforeEach(() => {
  registerSettingsWidgets();
  initializeStatumFromManifests({ common: commonManifestStore });
  dispatch(commonInit());
});

describe('a toggle with actions', () => {
  const key = 'lowBatteryNotificationEnabled';
  const bedside = {
    type: 'StoreNocturoSettings',
    data: { key: 'Reminder', value: false },
  } as const;
  const attributes = { true: { setting_enabled: '1' }, false: { setting_enabled: '0' } };
  const toggleActions: ToggleAction[] = [
    { type: 'Analytics', data: { name: 'low_battery', attributes, metrics: {} } },
    { type: 'StoreSettings', key },
    bedside,
  ];
  const flip = () => press('Low battery', 'switch');

  function showUnder(page: ToggleHandlers) {
    const row = { key: 'k', name: 'Low battery', value: false, toggleActions };
    return show(
      <ToggleWidget.Context value={page}>
        {localSlot([ToggleWidget.createPlacement(row)])}
      </ToggleWidget.Context>,
    );
  }

  test('runs them with each new value, once its page has agreed', async () => {
    const storeNocturoSettings = vi.fn();
    const beforeValueChange = vi.fn(async () => true);
    await showUnder({ beforeValueChange, storeNocturoSettings });

    await flip();
    expect([position(), storage.get(key)]).toEqual(['on', 'true']);
    expect(getState().common?.notificationSettingsState.batteryLow).toBe(true);
    await flip();
    expect([position(), storage.get(key)]).toEqual(['off', 'false']);

    expect(beforeValueChange.mock.calls).toEqual([[true], [false]]);
    expect(storeNocturoSettings.mock.calls).toEqual([[bedside], [bedside]]);
    expect(analytics.events('low_battery')).toMatchObject([
      { attributes: attributes.true },
      { attributes: attributes.false },
    ]);
  });

  test.each<[string, ToggleHandlers]>([
    ['has no say', {}],
    ['refuses', { beforeValueChange: () => false }],
    ['refuses later', { beforeValueChange: async () => false }],
  ])('does nothing on a page that %s', async (_, page) => {
    await showUnder(page);
    await flip();
    expect([position(), storage.get(key), analytics.events()]).toEqual(['off', null, []]);
  });

  test("moves back when its setting couldn't be stored", async () => {
    const storeNocturoSettings = vi.fn();
    await showUnder({ beforeValueChange: () => true, storeNocturoSettings });
    storage.setFailing(true);

    fireEvent.click(screen.getByRole('switch'));
    expect(position()).toBe('on');
    await waitFor(() => expect(position()).toBe('off'));
    expect(storeNocturoSettings).not.toHaveBeenCalled();
  });
});

describe('a toggle with behaviours', () => {
  const delayed = (fails: boolean) =>
    CustomCallbackBehavior.createPayload('RivuzeSettingsShell', 'delayedPromise').take(
      ConstantValueBehavior.createPayload(fails),
    );
  const [succeeds, fails] = [delayed(false), delayed(true)];
  const toggle = (fields: object) =>
    localSlot([
      ToggleWidgetV2.createPlacement({
        key: 'k',
        name: 'Row',
        afterValueChange: succeeds,
        ...fields,
      }),
    ]);

  test.each([
    [{}, ['on', 'on', 'on']],
    [{ afterValueChange: fails }, ['on', 'off', 'off']],
    [{ onValueChange: succeeds }, ['off, spinning', 'on', 'on']],
    [{ onValueChange: fails }, ['off, spinning', 'off', 'off']],
    [{ onValueChange: succeeds, afterValueChange: fails }, ['off, spinning', 'on', 'off']],
    [{ disabled: true, onValueChange: succeeds }, ['off', 'off', 'off']],
  ])('follows its operations (%#): %j', async (fields, positions) => {
    await show(toggle(fields));
    vi.useFakeTimers();

    fireEvent.click(screen.getByRole('switch'));
    for (const expected of positions) {
      expect(position()).toBe(expected);
      await act(() => vi.advanceTimersByTimeAsync(ONE_SECOND_MS));
    }
  });

  test('keeps its value when the initial one changes', async () => {
    const { rerender } = await show(toggle({ initialValue: true }));
    rerender(toggle({ initialValue: false }));
    expect(position()).toBe('on');
  });
});

test('two quick changes that both fail end where they began', async () => {
  const { result } = renderHook(() => useOptimisticSwitch(false));
  const refuse = () => Promise.reject(new Error('Refused'));

  await act(() => Promise.all([true, false].map((isOn) => result.current.change(isOn, refuse))));

  expect(result.current.isOn).toBe(false);
});
