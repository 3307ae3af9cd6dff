import { act, render, screen, waitFor } from '@testing-library/react';
import { userEvent } from '@testing-library/user-event';
import { expect, test, vi } from 'vitest';

import { simulatedPhone } from '#simulator/phone';
import { RivuzeRadioPicker, RivuzeToggleSwitch } from '#ui/buttons';

const isOn = () => screen.getByRole('switch').getAttribute('aria-checked') === 'true';
const flip = () => userEvent.click(screen.getByRole('switch'), { pointerEventsCheck: 0 });

function lateAnswer() {
  let give: (answer: boolean) => void = () => {};
  return {
    ask: vi.fn(() => new Promise<boolean>((resolve) => (give = resolve))),
    give: (answer: boolean) => act(async () => give(answer)),
  };
}

function fail(): never {
  throw new Error('No band');
}

test('a switch is flipped by finger and keyboard, and found by its name', async () => {
  const onValueChange = vi.fn();
  render(<RivuzeToggleSwitch accessibilityLabel="Calls" onValueChange={onValueChange} />);

  await userEvent.click(screen.getByRole('switch', { name: 'Calls' }));
  await userEvent.keyboard(' ');
  await userEvent.keyboard('{Enter}');
  expect(onValueChange.mock.calls).toEqual([[true], [false], [true]]);
  expect(isOn()).toBe(true);
});

test.each([
  { answer: 'yes', ask: () => true, moves: true, errors: 0 },
  { answer: 'nothing', ask: () => undefined, moves: true, errors: 0 },
  { answer: 'nothing, later', ask: async () => undefined, moves: true, errors: 0 },
  { answer: 'no', ask: () => false, moves: false, errors: 0 },
  { answer: 'an error', ask: fail, moves: false, errors: 1 },
  { answer: 'an error, later', ask: async () => fail(), moves: false, errors: 1 },
])('the answer is $answer: moves $moves', async ({ ask, moves, errors }) => {
  const onValueChange = vi.fn();
  render(<RivuzeToggleSwitch beforeValueChange={ask} onValueChange={onValueChange} />);

  await flip();
  await waitFor(() => expect(screen.getByRole('switch').getAttribute('aria-busy')).toBe('false'));
  expect(isOn()).toBe(moves);
  expect(onValueChange.mock.calls).toEqual(moves ? [[true]] : []);
  expect(simulatedPhone.log.messages({ tag: 'RivuzeToggleSwitch' })).toHaveLength(errors);
});

test('it waits deaf for a late answer, and moves back when that is no', async () => {
  const { ask, give } = lateAnswer();
  render(<RivuzeToggleSwitch beforeValueChange={ask} />);

  await flip();
  await flip();
  expect(isOn()).toBe(true);
  expect(ask.mock.calls).toEqual([[true]]);

  await give(false);
  expect(isOn()).toBe(false);
  await flip();
  expect(ask).toHaveBeenCalledTimes(2);
});

test('a late yes reaches the newest handler', async () => {
  const { ask, give } = lateAnswer();
  const [old, newest] = [vi.fn(), vi.fn()];
  const { rerender } = render(<RivuzeToggleSwitch beforeValueChange={ask} onValueChange={old} />);

  await flip();
  rerender(<RivuzeToggleSwitch beforeValueChange={ask} onValueChange={newest} />);
  await give(true);
  expect(old).not.toHaveBeenCalled();
  expect(newest.mock.calls).toEqual([[true]]);
});

test.each([{ disabled: true }, { loading: true }])('with %o it takes no press', async (props) => {
  render(<RivuzeToggleSwitch {...props} />);
  await flip();
  expect(isOn()).toBe(false);
});

test('it follows a new value, and with forced updates nothing else', async () => {
  const onValueChange = vi.fn();
  const { rerender } = render(<RivuzeToggleSwitch value={false} />);
  rerender(<RivuzeToggleSwitch value />);
  expect(isOn()).toBe(true);

  rerender(<RivuzeToggleSwitch value allowForceUpdates onValueChange={onValueChange} />);
  await flip();
  await flip();
  expect(isOn()).toBe(true);
  expect(onValueChange.mock.calls).toEqual([[false], [false]]);
});

test('a radio picker marks the option of the same value, and reports another', async () => {
  const onSelectionChange = vi.fn();
  const right = { name: 'Right', value: 1 };
  render(
    <RivuzeRadioPicker
      options={[{ name: 'Left', value: 0 }, right]}
      selectedOption={{ name: 'Left', value: 0 }}
      onSelectionChange={onSelectionChange}
    />,
  );

  const marks = screen.getAllByTestId('rivuze-radio-button');
  expect(marks.map((mark) => mark.childElementCount)).toEqual([1, 0]);

  await userEvent.click(screen.getByRole('radio', { name: 'Left', checked: true }));
  await userEvent.tab();
  await userEvent.keyboard(' ');
  expect(onSelectionChange.mock.calls).toEqual([[right]]);
});
