import { fireEvent, render, screen } from '@testing-library/react';
import { userEvent } from '@testing-library/user-event';
import { expect, test, vi } from 'vitest';

import { simulatedPhone } from '#simulator/phone';

import { NativeDateTimePicker } from './index';

function show() {
  const heard = { onPick: vi.fn(), onDismiss: vi.fn() };
  render(<NativeDateTimePicker mode="date" value="1990-04-12" maximum="2025-06-13" {...heard} />);
  return heard;
}

const type = (value: string) =>
  fireEvent.change(screen.getByLabelText('Date'), { target: { value } });
const button = (name: string) => screen.getByRole('button', { name });

test('on Android only "OK" picks, and only within the limits', async () => {
  const { onPick } = show();
  type('2030-01-01');
  fireEvent.click(button('OK'));
  type('2001-02-03');
  expect(onPick).not.toHaveBeenCalled();

  await userEvent.click(button('OK'));
  expect(onPick.mock.calls).toEqual([['2001-02-03']]);
});

test('on Android it can be cancelled', async () => {
  const { onDismiss } = show();
  await userEvent.click(button('Cancel'));
  expect(onDismiss).toHaveBeenCalledOnce();
});

test('on iOS every whole date within the limits is a pick', () => {
  simulatedPhone.platform.set('ios');
  const { onPick } = show();
  for (const value of ['', '2030-01-01', '2025-06-13']) type(value);
  expect(onPick.mock.calls).toEqual([['2025-06-13']]);
});
