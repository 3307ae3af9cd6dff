import { act, fireEvent, screen } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';

import { simulatedPhone } from '#simulator/phone';
import { openPage, startApplication } from '#simulator/testing';

const { band, metrics } = simulatedPhone;
const MINUTE_MS = 60_000;

async function pass(ms: number, step = 1000) {
  for (let gone = 0; gone < ms; gone += step) {
    await act(() => vi.advanceTimersByTimeAsync(step));
    await act(() => vi.dynamicImportSettled());
  }
}

const causes = () => band.traces().map(({ cause }) => cause);

beforeEach(() => {
  simulatedPhone.reset({ paired: true });
  vi.useFakeTimers({ shouldAdvanceTime: true });
});

test.each([false, true])(
  'a goal that is changed during a silent sync reaches the band soon: %s',
  async (isSilentSyncUnderWay) => {
    await startApplication();
    await openPage('ActivityGoalsSettingsPage');
    await pass(20_000);
    fireEvent.click(await screen.findByRole('button', { name: /^Weekly goal, \d+ points/ }));
    fireEvent.change(await screen.findByTestId('PickerComponent'), { target: { value: '600' } });
    await pass(1000);
    const before = causes().length;
    while (isSilentSyncUnderWay && causes().length === before) await pass(100, 100);

    fireEvent.click(screen.getByRole('button', { name: 'Save' }));
    const start = Date.now();
    const isDone = () => metrics.values('uiResyncTotalDuration', 'SuccessRate').length > 0;
    while (!isDone() && Date.now() < start + 5 * MINUTE_MS) await pass(1000);
    const seconds = (Date.now() - start) / 1000;
    expect(seconds).toBeLessThan(30);
  },
);
