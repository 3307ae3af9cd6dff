/*
 * Drives the date and time pickers on a simulated phone and finds their input by its spoken label.
 * The Android test follows one dialog through redraws, an answer and a second opening. The iOS
 * tests set the platform before they render, because the choice between dialog and wheels is made
 * while drawing, and they expect a change to be reported without a press on OK.
 */
import { fireEvent, render, screen } from '@testing-library/react';
import { userEvent } from '@testing-library/user-event';
import { expect, test, vi } from 'vitest';

import { simulatedPhone } from '#simulator/phone';

import { RivuzeDatePicker, RivuzeTimePicker } from '../index';

/**
 * Gives null when no input has the label, which is how the tests see that the dialog is closed.
 */
const field = (label = 'Date') => screen.queryByLabelText<HTMLInputElement>(label);
const press = (name: string) => userEvent.click(screen.getByRole('button', { name }));

function enter(value: string, label = 'Date') {
  fireEvent.change(screen.getByLabelText(label), { target: { value } });
}

test("Android asks once each time it is told to, and answers with the phone's midnight", async () => {
  const handlers = { onDateSelected: vi.fn(), onDismiss: vi.fn() };
  const draw = (shouldRenderPicker: boolean, date: string) => (
    <RivuzeDatePicker
      {...handlers}
      shouldRenderPicker={shouldRenderPicker}
      selectedDate={new Date(date)}
    />
  );
  const { rerender } = render(draw(false, '2025-06-12T22:30Z'));
  expect(field()).toBeNull();

  rerender(draw(true, '2025-06-12T22:30Z'));
  expect(field()?.value).toBe('2025-06-13');
  enter('2025-07-01');
  // The new date must not reach the open dialog. The answer is still July 1, which begins at 22:00
  // UTC on June 30 on a phone that is two hours ahead.
  rerender(draw(true, '2025-01-01T12:00Z'));
  await press('OK');
  expect(handlers.onDateSelected.mock.calls).toEqual([[new Date('2025-06-30T22:00Z')]]);

  // The flag has stayed true since the answer, so the dialog stays closed. It has to become false
  // first, as below.
  rerender(draw(true, '2025-07-01T12:00Z'));
  expect(field()).toBeNull();

  rerender(draw(false, '2025-07-01T12:00Z'));
  rerender(draw(true, '2025-07-01T12:00Z'));
  await press('Cancel');
  expect(handlers.onDismiss.mock.calls).toEqual([[{ action: 'dismissedAction' }]]);
  expect(handlers.onDateSelected).toHaveBeenCalledOnce();
});

// With the offset 120, 22:30 UTC is already 00:30 on June 13. The time of day is kept, so picking
// June 20 means 00:30 there, which is 22:30 UTC on June 19.
test.each([
  [undefined, '2025-06-12', '2025-06-20T22:30Z'],
  [120, '2025-06-13', '2025-06-19T22:30Z'],
])('iOS reads dates at the offset %s, and keeps to the limits', (offset, shown, picked) => {
  simulatedPhone.platform.set('ios');
  const onDateSelected = vi.fn();
  render(
    <RivuzeDatePicker
      selectedDate={new Date('2025-06-12T22:30Z')}
      maxDate={new Date('2025-06-25T12:00Z')}
      timeZoneOffsetInMinutes={offset}
      onDateSelected={onDateSelected}
    />,
  );
  expect(field()?.value).toBe(shown);

  // June 26 is past the limit, so only the next entry is reported.
  enter('2025-06-26');
  enter('2025-06-20');
  expect(onDateSelected.mock.calls).toEqual([[new Date(picked)]]);
});

test('a time that this day skips can be picked all the same', () => {
  simulatedPhone.platform.set('ios');
  simulatedPhone.clock.set('2025-03-30T12:00');
  const onTimeSelected = vi.fn();
  render(<RivuzeTimePicker hour={7} minute={5} onTimeSelected={onTimeSelected} />);
  expect(field('Time')?.value).toBe('07:05');

  // No day takes part in the answer: the text is cut into 2 and 30, so a clock change can't move
  // it.
  enter('02:30', 'Time');
  expect(onTimeSelected.mock.calls).toEqual([[{ hour: 2, minute: 30 }]]);
});
